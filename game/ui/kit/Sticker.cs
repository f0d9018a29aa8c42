namespace Velvet.Ui;

/// <summary>Thick coloured letters with a white rim and a plum edge. White ones have the edge alone.</summary>
public sealed class Sticker : Part
{
    public static readonly Color Gold = Color.Hex("FFCB3C");
    public static readonly Color Pink = Color.Hex("FF86B4");

    private static readonly Color Edge = Color.Hex("7D1A5E");

    private readonly List<Label> layers;

    public Sticker(string name, Color color, float size, RectTransform place, string text = "") : base(name, place)
    {
        layers = [.. NewLayers(color, size, text)];
        foreach (var layer in layers) Add(new SceneObject("Layer", new RectTransform().Fill()) { layer });
        layers[^1].Owner.Add(NewShade(color));
    }

    public string Text { set => layers.ForEach(layer => layer.Text = value); }
    public TextKey Key { set => layers.ForEach(layer => layer.Show(value)); }

    /// <summary>The layers from below: edge, rim and face.</summary>
    internal static IEnumerable<Label> NewLayers(Color color, float size, string text)
    {
        if (color == Color.White)
        {
            yield return NewLayer(new(true, size, Edge) { Lip = size * 0.06f, LipColor = Edge }, text, size * 0.13f);
            yield return NewLayer(new(true, size, color), text, 0);
            yield break;
        }
        var edge = new TextLook(true, size, Edge) { Lip = size * 0.1f, LipColor = Edge };
        yield return NewLayer(edge, text, size * 0.14f);
        yield return NewLayer(edge with { Color = Color.White, Lip = 0 }, text, size * 0.065f);
        yield return NewLayer(edge with { Color = Color.White, Lip = size * 0.055f, LipColor = Color.Hex(color == Gold ? "C89874" : "B379A5") }, text, 0);
    }

    /// <summary>Faces are white, so that this is their colour: deep at their lower edge and light at the upper one.</summary>
    internal static Gradient NewShade(Color color)
    {
        var (low, high) = color == Color.White ? ("FFE3C2", "FFFFFF") : color == Gold ? ("FF8E12", "FFEB8C") : ("EE4487", "FFC9DF");
        return new() { StartColor = Color.Hex(low), EndColor = Color.Hex(high) };
    }

    private static Label NewLayer(TextLook look, string text, float outline)
    {
        var label = look.NewLabel(text);
        (label.OutlineColor, label.OutlineWidth) = (look.Color, outline);
        return label;
    }
}
