using VelvetEngine;

namespace Velvet.ChipCore;

/// <summary>
/// One side of a cell in the golden frame of an area that moves or turns, drawn upright for a left side. It bends towards the next
/// side where the area has a corner, and may carry a sign that tells where the area goes.
/// </summary>
public sealed class AreaEdge : Component
{
    /// <summary>Its upper half; the lower one is the same, upside down.</summary>
    public required SpriteRenderer Upper { get; init; }

    public required SpriteRenderer Lower { get; init; }
    public required SpriteRenderer Sign { get; init; }

    public void Show(bool bendsAbove, bool bendsBelow)
    {
        Upper.Sprite = PictureOf(bendsAbove);
        Lower.Sprite = PictureOf(bendsBelow);
        Sign.Enabled = false;
    }

    /// <summary>Hangs a sign at a place of the world.</summary>
    public void ShowSign([Names<Sprite>("chip/")] string picture, Vector3 place, float angle = 0, bool mirrored = false)
    {
        (Sign.Sprite, Sign.FlipX, Sign.Enabled) = (Resources.Picture("chip/" + picture), mirrored, true);
        Sign.Transform.Position = place;
        Sign.Transform.Angles = new(0, 0, angle);
    }

    private static Sprite PictureOf(bool bends) => Resources.Picture(bends ? "chip/area-round" : "chip/area-straight");
}
