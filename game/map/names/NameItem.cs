/*
 * Lays out one card of a list in the constructor: a picture, a caption, a lock, and a button that
 * opens the naming popup for the key. Whether it is locked and what it says comes only from
 * Refresh, which has to run again whenever the user's tasks or names change.
 */
namespace Velvet.HomeMap;

/// <summary>Something that the player may give a name to, in a list: a lock until it is there, then its name.</summary>
public sealed class NameItem : Part
{
    [NamesText("objName.default.")] private readonly string key;
    private readonly PushButton button;

    public NameItem([NamesText("objName.default.")] string key, [Names<Sprite>] string picture, RectTransform place) : base("Name of " + key, place)
    {
        this.key = key;
        button = new("Card", ButtonLook.Tile("sky"), new RectTransform().Fill()) { Sound = "select" };
        button.Add(new Icon("Thing", picture, RectTransform.Pinned(Alignment.MiddleLeft, 16, 0, 76, 76)));
        button.Add(name);
        button.Clicked.Add(() => PopupPanelManager.Show<InputNameBox>(key));
        lockView = new Icon("Lock", "icons/lock", RectTransform.Pinned(Alignment.MiddleRight, -16, 0, 56, 56));
        Add(button);
        Add(lockView);
    }

    /// <summary>
    /// The left edge of 98 clears the picture, which ends at 16 + 76 = 92.
    /// </summary>
    public Caption name { get; } = new("Name", TextLook.Words with { Size = 34, Color = Palette.Plum }, new RectTransform().Fill(98, 8, 14, 8));
    public Icon lockView { get; }
    public Button unlockView => button.Button;

    public void Refresh(UserModel user)
    {
        // A key without a row in the table counts as locked too.
        var isThere = ObjectNameConfig.Current.IsUnlocked(key, user);
        (lockView.Item.Active, unlockView.Enabled) = (!isThere, isThere);
        name.Label.Text = isThere ? user.GetObjectName(key) : "???";
        // Leaves room for the lock.
        name.Rect.OffsetMax = new(isThere ? -14 : -72, name.Rect.OffsetMax.Y);
    }
}
