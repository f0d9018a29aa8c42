/*
 * Shows the selected entry and the buttons with which another entry of its row, or another belt
 * setting, can be picked. Show compares the selection and the belt settings with those it drew
 * last, and rebuilds the buttons only if something differs. Clicks do not touch the card: they go
 * to Manager, and the next Show picks the change up.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>What the brush holds: its picture and name, and the strengths, colours or ways that it can have.</summary>
internal sealed class BrushCard : EditorPart
{
    private const float Left = 104, Room = 244;

    private readonly Icon picture = new("Picture", "kit/pixel", MiddleOf(27, 25, 86));
    private readonly Caption title = new("Title", new(IsTitle: false, 27, Palette.Plum), From(138, 14, 220, 40), align: Alignment.UpperLeft);
    private readonly Caption about = new("About", new(IsTitle: false, 16, Palette.Dusk), From(138, 52, 220, 70), align: Alignment.UpperLeft);
    private readonly SceneObject choices = new("Choices", From(0, 128, 368, 120));
    private Comp? shown;
    /// <summary>
    /// Kept beside shown because the belt settings can change while the selected entry stays the
    /// same.
    /// </summary>
    private (bool, bool) shownBelts;

    public static SceneObject Build()
    {
        var brush = new BrushCard();
        var card = NewCard("Brush", 16, 92, 368, 250);
        card.Add(brush);
        card.Add(NewTile("Tile", From(18, 18, 104, 104)));
        foreach (var part in new Part[] { brush.picture, brush.title, brush.about }) card.Add(part);
        card.Add(brush.choices);
        return card;
    }

    protected override void Show()
    {
        var belts = (Manager.ClosesBelts, Manager.TurnsBelts);
        if (shown == Manager.SelectComp && shownBelts == belts) return;
        (shown, shownBelts) = (Manager.SelectComp, belts);
        var row = CompManager.RowOf(shown);
        picture.Image.Sprite = Resources.Picture(shown.m_Image);
        picture.Rect.LocalAngles = new(0, 0, AngleOf(shown));
        title.Key = row.Title;
        about.Item.Active = row.About is not null;
        if (row.About is { } words) about.Key = words;
        foreach (var child in choices.Transform.Children.ToArray()) World.Destroy(child.Owner);
        // The belt row has a single entry, so the second test would give it no choices; its
        // settings take their place.
        if (shown is PanelComp { m_PanelType: PanelType.ConveyerBelt }) ShowBelts();
        else if (row.Entries.Length > 1) ShowEntries(row);
    }

    /// <summary>Colours and pictures stand side by side; strengths have numbers.</summary>
    private void ShowEntries(CompRow row)
    {
        // Stele numbers stand for sizes, and coloured panels keep a colour in Defence, so neither
        // is a strength.
        var isStrength = row.Entries[0] is PanelComp { m_PanelType: not PanelType.Stele } && !row.IsColoured;
        // The jelly row has no random entry and so is not IsColoured; its first entry still has a
        // colour, which the second test finds. Rows that are neither, such as the stele, show
        // their own title.
        var isColour = row.IsColoured || row.Entries[0] is ItemComp { m_ColorType: not ColorType.None };
        AddName(isStrength ? "workshop.editor.strength" : isColour ? "workshop.editor.colour" : row.Title, 30);
        // Buttons are 64 apart until the room runs out: 3 entries keep 64, while 6 get 244 / 6,
        // about 40.7 each, of which 6 is the gap.
        var step = Math.Min(64, Room / row.Entries.Length);
        foreach (var (i, entry) in row.Entries.Index())
        {
            var button = new FlatButton($"Entry {i + 1}", From(Left + i * step, 30, step - 6, 46), entry == shown ? KeyLook.Pink : KeyLook.Flat);
            if (isStrength) button.Words(24, entry == shown ? Color.White : Palette.Mauve).Text = $"{i + 1}";
            else button.Add(new Icon("Picture", PictureOf(entry), new RectTransform().Fill(2, 3, 2, 3)));
            button.Clicked.Add(() => Manager.Choose(entry));
            choices.Add(button);
        }
    }

    /// <summary>
    /// A random piece or coloured panel carries the picture of the first colour, so it would look
    /// the same as the button beside it. Strengths do not come here, as they get numbers.
    /// </summary>
    private static string PictureOf(Comp entry) =>
        entry is ItemComp { m_ColorType: ColorType.Rnd } or PanelComp { Defence: (int)ColorType.Rnd } ? "workshop/jelly-any" : entry.m_Image;

    private void ShowBelts()
    {
        AddName("workshop.editor.belt.runs", 8);
        // The first side means that belts are not turned, hence the negation both here and in the
        // call. Each pair hands on the other pair's setting unchanged.
        AddPair(8, "workshop.editor.belt.drawn", "workshop.editor.belt.backwards", !Manager.TurnsBelts,
            static first => Manager.SetBelts(Manager.ClosesBelts, turns: !first));
        AddName("workshop.editor.belt.ends", 62);
        AddPair(62, "workshop.editor.belt.ring", "workshop.editor.belt.open", Manager.ClosesBelts,
            static first => Manager.SetBelts(closes: first, Manager.TurnsBelts));
    }

    private void AddPair(float y, TextKey first, TextKey second, bool isFirst, Action<bool> choose)
    {
        foreach (var (i, key) in new[] { first, second }.Index())
        {
            var isOn = isFirst == (i == 0);
            var button = new FlatButton($"Side {i + 1}", From(Left + i * (Room / 2), y, Room / 2 - 4, 46), isOn ? KeyLook.Pink : KeyLook.Flat);
            button.Words(19, isOn ? Color.White : Palette.Mauve).Show(key);
            button.Clicked.Add(() => choose(i == 0));
            choices.Add(button);
        }
    }

    private void AddName(TextKey key, float y) => choices.Add(NewText("Name", key, 18, From(18, y, 84, 46), Palette.Mauve, Alignment.MiddleLeft));
}
