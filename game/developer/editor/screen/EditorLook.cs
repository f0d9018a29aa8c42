using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>Colours and small parts of the editor's screen, which is calm: cream cards, a plum board, pink for what is chosen.</summary>
internal static class EditorLook
{
    public static readonly Color Lilac = Color.Hex("CDBBE6");
    public static readonly Color Cream = Color.Hex("FFF6EE");

    /// <summary>Of a button that is seen by its sign alone.</summary>
    public static readonly Color Bare = Cream.WithA(0);

    public static readonly Color Shade = Color.Hex("F1E1E8");
    public static readonly Color Plum = Color.Hex("4C2580");
    public static readonly Color DarkPlum = Color.Hex("3A1A66");
    public static readonly Color Violet = Color.Hex("7A4FB0");
    public static readonly Color Pink = Color.Hex("F0609A");
    public static readonly Color Red = Color.Hex("E23455");
    public static readonly Color Green = Color.Hex("4CB944");

    /// <summary>A place counted from the upper left, as on a drawing.</summary>
    public static RectTransform From(float x, float y, float width, float height) => Pinned(Alignment.UpperLeft, x, -y, width, height);

    /// <summary>The same for what turns around its middle.</summary>
    public static RectTransform MiddleOf(float x, float y, float size) =>
        new() { Anchor = new(0, 1), AnchoredPosition = new(x + size / 2, -y - size / 2), SizeDelta = new(size, size) };

    public static Plate NewPlate(string name, Color color, RectTransform place, float corner = 1) =>
        new(name, color, place, corner);

    /// <summary>A plate as thick as a button.</summary>
    public static Plate NewTile(string name, RectTransform place, float corner = 1)
    {
        var tile = NewPlate(name, Color.White, place, corner);
        KeyLook.Tile.Dress(tile.Image);
        return tile;
    }

    /// <summary>A cream card with a white rim and a soft edge below it.</summary>
    public static Plate NewCard(string name, float x, float y, float width, float height) =>
        NewPlate(name, Color.Hex("B79FD0"), From(x, y, width, height + 5))
            .With(new SceneObject("Face", new RectTransform().Fill(bottom: 5)) { new Image { Sprite = Resources.Picture("workshop/card") } });

    /// <summary>The picture of a way shows one that leads down.</summary>
    public static float AngleOf(Comp comp) =>
        comp is DropComp way ? way.m_DropDir switch { DROP_DIR.D => 180, DROP_DIR.L => 90, DROP_DIR.R => -90, _ => 0 } : 0;

    /// <summary>Words that stay.</summary>
    public static Caption NewText(string name, TextKey key, float size, RectTransform place, Color color, Alignment align = Alignment.Center) =>
        new(name, new(IsTitle: false, size, color), place, align: align) { Key = key };

    /// <summary>Words that follow what they tell of.</summary>
    public static Caption NewWords(
        string name, float size, RectTransform place, Alignment align = Alignment.MiddleLeft, Color? color = null, string text = "") =>
        new(name, new TextLook(IsTitle: false, size, color ?? Palette.Mauve), place, text, align);

    public static Icon NewMark(string name, [Names<Sprite>("workshop/mark-")] string mark, RectTransform place, Color color) =>
        new(name, "workshop/mark-" + mark, place) { Image = { Color = color } };

    private static Plate With(this Plate panel, SceneObject content)
    {
        panel.Add(content);
        return panel;
    }
}
