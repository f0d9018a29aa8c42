namespace Velvet.ChipCore;

/// <summary>
/// One side of a cell in a golden frame around several, drawn for a left side and turned to the others. It bends towards the next side
/// at the corners of the frame, and may carry a sign that tells where what is framed goes.
/// </summary>
public sealed class AreaEdge : Component
{
    /// <summary>Its upper half; the lower one is the same, upside down.</summary>
    public required SpriteRenderer Upper { get; init; }

    public required SpriteRenderer Lower { get; init; }
    public required SpriteRenderer Sign { get; init; }

    /// <summary>Lies down at a side of a cell, whose other sides may have edges too.</summary>
    public void LieAt(Slot cell, Side side, Func<Side, bool> hasEdge)
    {
        var (angle, above) = side switch
        {
            Side.Right => (180, Side.Bottom),
            Side.Top => (270, Side.Right),
            Side.Bottom => (90, Side.Left),
            _ => (0, Side.Top),
        };
        Transform.HangIn(cell.Transform, new Vector3(Utils.SideOffsetX(side), Utils.SideOffsetY(side), 0) * (BoardManager.slotoffset / 2));
        Transform.LocalAngles = new(0, 0, angle);
        Upper.Sprite = PictureOf(hasEdge(above));
        Lower.Sprite = PictureOf(hasEdge(Utils.MirrorSide(above)));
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
