using Popup;

namespace Velvet.Activities;

/// <summary>The tree, dressed with one layer for each win in a row: lights first, the star last.</summary>
public sealed class ChristmasTree : Part
{
    private const float LayerTime = 0.45f, DarkTime = 0.3f;

    private readonly Icon[] layers =
        [.. Enumerable.Range(1, ChristmasPanel.ChristmasEventUtility.Longest).Select(static win => new Icon("Layer", $"christmas/tree-{win}", new RectTransform().Fill()))];

    public ChristmasTree(string name, RectTransform place) : base(name, place)
    {
        Add(new Icon("Bare", "christmas/tree", new RectTransform().Fill()));
        foreach (var layer in layers) Add(layer);
    }

    public void Show(int wins)
    {
        foreach (var (i, layer) in layers.Index())
        {
            layer.Item.Active = i < wins;
            layer.Image.Color = Color.White;
        }
    }

    /// <summary>The layer of a win comes onto the tree.</summary>
    public Tween Dress(int win)
    {
        var layer = layers[Math.Clamp(win, 1, layers.Length) - 1];
        layer.Item.Active = true;
        return PopupAnimationUtility.AnimateScale(layer.Rect, Ease.OutBack, 1.12f, 1, LayerTime);
    }

    /// <summary>The layer of a win fades away.</summary>
    public Tween PutOut(int win) => Tween.Fade(layers[Math.Clamp(win, 1, layers.Length) - 1].Image, 0, DarkTime);
}
