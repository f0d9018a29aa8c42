using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Thick coloured letters with a white rim and a plum edge.</summary>
public sealed class Sticker : Part
{
    public static readonly Color Gold = Color.Hex("FFB327");
    public static readonly Color Pink = Color.Hex("FF6FA5");

    private readonly List<Label> layers;

    public Sticker(string name, Color color, float size, RectTransform place, string text = "") : base(name, place)
    {
        layers = [.. NewLayers(color, size, text)];
        foreach (var layer in layers) Add(new SceneObject("Layer", new RectTransform().Fill()) { layer });
    }

    public string Text { set => layers.ForEach(layer => layer.Text = value); }
    public TextKey Key { set => layers.ForEach(layer => layer.Show(value)); }

    /// <summary>What lies upon each other, from below: edge, rim and face.</summary>
    internal static IEnumerable<Label> NewLayers(Color color, float size, string text)
    {
        var look = new TextLook(true, size, color) { Lip = size * 0.045f, LipColor = Color.Lerp(color, Palette.Plum, 0.45f) };
        yield return NewLayer(look with { Color = Palette.Plum, LipColor = Palette.Plum, Lip = size * 0.08f }, text, size * 0.13f);
        yield return NewLayer(look with { Color = Color.White, Lip = 0 }, text, size * 0.06f);
        yield return NewLayer(look, text, 0);
    }

    private static Label NewLayer(TextLook look, string text, float outline)
    {
        var label = look.NewLabel(text);
        (label.OutlineColor, label.OutlineWidth) = (look.Color, outline);
        return label;
    }
}
