/*
 * Hangs the optional rays and then the glow, both centred, on a part without size of its own; the
 * constructor sets up all of it.
 */
namespace Velvet.Ui;

/// <summary>A warm light with turning rays, for whoever stands before it.</summary>
public sealed class Aura : Part
{
    private static readonly Material Light = new("aura") { Blend = Blend.Screen };

    private const float Glow = 900, Rays = 1900;

    public Aura(string name, float x, float y, bool hasRays = true, float size = 1) : base(name, RectTransform.At(x, y, 0, 0))
    {
        // Scaling the part enlarges both pictures together about its point: size 0.5 makes the
        // glow 450 wide.
        Rect.LocalScale = new(size, size, 1);
        if (hasRays)
            Add(new SceneObject("Rays", RectTransform.At(0, 0, Rays, Rays))
            {
                new Image { Sprite = Resources.Picture("popups/sunburst"), Material = Light, TakesTouches = false },
                new Turning(),
            });
        Add(new SceneObject("Glow", RectTransform.At(0, 0, Glow, Glow)) { new Image { Sprite = Resources.Picture("popups/aura"), TakesTouches = false } });
    }
}
