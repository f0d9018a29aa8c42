using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Thick coloured letters with a white rim and a plum edge. White ones have the edge alone.</summary>
public sealed class Sticker : Part
{
    public static readonly Color Gold = Color.Hex("FFCB3C");
    public static readonly Color Pink = Color.Hex("FF86B4");

    private readonly List<Label> layers;

    public Sticker(string name, Color color, float size, RectTransform place, string text = "") : base(name, place)
    {
        layers = [.. NewLayers(color, size, text)];
        foreach (var layer in layers) Add(new SceneObject("Layer", new RectTransform().Fill()) { layer });
        layers[^1].Owner.Add(NewShade(color));
    }

    public string Text { set => layers.ForEach(layer => layer.Text = value); }
    public TextKey Key { set => layers.ForEach(layer => layer.Show(value)); }

    /// <summary>What lies upon each other, from below: edge, rim and face.</summary>
    internal static IEnumerable<Label> NewLayers(Color color, float size, string text)
    {
        if (color == Color.White)
        {
            yield return NewLayer(new(true, size, Palette.Plum) { Lip = size * 0.06f, LipColor = Palette.Plum }, text, size * 0.13f);
            yield return NewLayer(new(true, size, color), text, 0);
            yield break;
        }
        var look = new TextLook(true, size, color) { Lip = size * 0.045f, LipColor = Color.Lerp(color, Palette.Plum, 0.45f) };
        yield return NewLayer(look with { Color = Palette.Plum, LipColor = Palette.Plum, Lip = size * 0.08f }, text, size * 0.13f);
        yield return NewLayer(look with { Color = Color.White, Lip = 0 }, text, size * 0.06f);
        yield return NewLayer(look, text, 0);
    }

    /// <summary>Faces are deeper in colour towards their lower edge.</summary>
    internal static Gradient NewShade(Color color) => new() { StartColor = Color.Hex(color == Color.White ? "FFE3C2" : "FFB38A"), EndColor = Color.White };

    private static Label NewLayer(TextLook look, string text, float outline)
    {
        var label = look.NewLabel(text);
        (label.OutlineColor, label.OutlineWidth) = (look.Color, outline);
        return label;
    }
}
