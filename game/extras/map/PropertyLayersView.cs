/*
 * Shows a row for each layer name, with an eye and a lock toggle, below a first row that switches
 * a whole column. New builds the view with that first row. SetView fills the rows and may be
 * called again with other names: missing rows are copied, leftover ones hidden. A changed toggle
 * goes through its listener to Tell, which passes the layer's name and new state to the callback
 * given to SetView.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

/// <summary>A list of layers that can be hidden and locked one by one, or all at once in the first row.</summary>
public sealed class PropertyLayersView : Component
{
    private const float RowHeight = 40;
    private const string All = "ALL", Unused = "Item", EyeName = "ToggleEye", LockName = "ToggleLock", TextName = "TextName";

    private IReadOnlyList<string> names = [];
    private Action<string, bool>? onEyeChanged, onLockChanged;

    /// <summary>Holds the rows; a new one is a copy of the last.</summary>
    public required RectTransform items { get; init; }

    public Toggle? toggleEyeAll { get; private set; }
    public Toggle? toggleLockAll { get; private set; }

    /// <summary>A list with its first row.</summary>
    public static SceneObject New(RectTransform place, out PropertyLayersView view)
    {
        var items = new RectTransform { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = Vector2.Zero, AnchoredPosition = new(0, -RowHeight / 2) };
        view = new() { items = items };
        return new("Layers", place)
        {
            new Image { Sprite = Resources.Picture("kit/row") },
            new SceneObject("Rows", items) { new Column { Align = Alignment.UpperCenter }, NewRow(place.Width) },
            view,
        };
    }

    /// <summary>
    /// The flags go by the places of the names, so both lists need at least as many entries. The
    /// callbacks are null during the fill, so toggles set here report nothing to the caller.
    /// </summary>
    public void SetView(
        IReadOnlyList<string> names,
        IReadOnlyList<bool> eyes,
        IReadOnlyList<bool> locks,
        Action<string, bool> onEyeChanged,
        Action<string, bool> onLockChanged)
    {
        (this.onEyeChanged, this.onLockChanged, this.names) = (null, null, names);
        for (var i = 0; i <= names.Count; i++)
        {
            var row = Row(i);
            row.Active = true;
            row.Name = i == 0 ? All : names[i - 1];
            row.Find(TextName)!.Get<Label>()!.Text = row.Name;
            // The first row is checked when all layers are, which also holds for an empty list.
            ToggleOf(row, EyeName).IsChecked = i == 0 ? eyes.All(static on => on) : eyes[i - 1];
            ToggleOf(row, LockName).IsChecked = i == 0 ? locks.All(static on => on) : locks[i - 1];
        }
        (toggleEyeAll, toggleLockAll) = (ToggleOf(Row(0), EyeName), ToggleOf(Row(0), LockName));
        // Leftover rows stay for a later call. They are the tail of the list, so Tell can stop at
        // the first inactive row.
        for (var i = names.Count + 1; i < items.ChildCount; i++) (items.Children[i].Owner.Name, items.Children[i].Owner.Active) = (Unused, false);
        // Three names make four rows, 160 high; the view gets 200, which leaves 20 above the rows
        // and 20 below.
        var height = RowHeight * (names.Count + 1);
        items.SizeDelta = items.SizeDelta.WithY(height);
        ((RectTransform)Transform).SizeDelta = ((RectTransform)Transform).SizeDelta.WithY(height + RowHeight);
        (this.onEyeChanged, this.onLockChanged) = (onEyeChanged, onLockChanged);
    }

    public void OnToggleEyeValueChanged(Toggle toggle) => Tell(toggle, toggle == toggleEyeAll, EyeName, onEyeChanged);
    public void OnToggleLockValueChanged(Toggle toggle) => Tell(toggle, toggle == toggleLockAll, LockName, onLockChanged);

    protected override void OnDestroyed() => (names, onEyeChanged, onLockChanged) = ([], null, null);

    private static SceneObject NewRow(float width) => new(Unused, new RectTransform { Size = new(width, RowHeight) })
    {
        new SceneObject(TextName, new RectTransform().Fill(24, 0, 120, 0)) { TextLook.Small.NewLabel("", Alignment.MiddleLeft) },
        NewToggle(EyeName, -64, "kit/glyph-check"),
        NewToggle(LockName, -18, "kit/glyph-minus"),
    };

    private static SceneObject NewToggle(string name, float x, [Names<Sprite>] string sign)
    {
        var mark = new Icon("On", sign, new RectTransform().Fill(4, 4, 4, 4)) { Image = { Color = Palette.Plum } };
        return new(name, Pinned(Alignment.MiddleRight, x, 0, 34, 34))
        {
            new Image { Sprite = Resources.Picture("kit/strip") },
            new Toggle { OnMark = mark },
            new TouchFeel(),
            mark,
        };
    }

    private static Toggle ToggleOf(SceneObject row, string name) => row.Find(name)!.Get<Toggle>()!;

    /// <summary>The row of a place, made when it is missing.</summary>
    private SceneObject Row(int place)
    {
        // This adds one row at most, so places must be asked for in rising order, and the first
        // row must already exist.
        if (place == items.ChildCount) Templates.Copy(items.Children[place - 1].Owner, items);
        var row = items.Children[place].Owner;
        var (eye, locked) = (ToggleOf(row, EyeName), ToggleOf(row, LockName));
        // Rows are reused by later calls; without this check a listener would be added again and
        // report a change twice.
        if (eye.Changed.Count == 0) eye.Changed.Add(_ => OnToggleEyeValueChanged(eye));
        if (locked.Changed.Count == 0) locked.Changed.Add(_ => OnToggleLockValueChanged(locked));
        return row;
    }

    private void Tell(Toggle toggle, bool isAll, string name, Action<string, bool>? changed)
    {
        if (changed is null) return;
        if (!isAll)
        {
            // The first row has no name, so the row at place 3 is names[2]. The toggle must stay a
            // direct child of its row.
            changed(names[toggle.Transform.Parent!.SiblingIndex - 1], toggle.IsChecked);
            return;
        }
        // The first row reports nothing itself: it sets the toggles of the shown rows, whose own
        // listeners report by name.
        for (var i = 1; i < items.ChildCount && items.Children[i].Owner.Active; i++) ToggleOf(items.Children[i].Owner, name).IsChecked = toggle.IsChecked;
    }
}
