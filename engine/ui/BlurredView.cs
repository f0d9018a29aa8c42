namespace VelvetEngine;

/// <summary>
/// Covers the whole canvas with a blurred still of all that lies behind it. The still is taken when the view is drawn for the first time
/// after it was switched on.
/// </summary>
public sealed class BlurredView : Graphic, IFullCover
{
    /// <summary>How many pixels of the screen, across and down, become one of the still.</summary>
    private const int PixelSize = 4;
    private const int Rounds = 3;

    private static readonly List<BlurredView> Awaiting = [];
    private RenderTexture? still;

    static BlurredView()
    {
        World.OnReset(Awaiting.Clear);
        Painter.Preparing += TakeStills;
    }

    Renderer? IFullCover.DrawnBy => DrawnBy;
    bool IFullCover.HidesAll => still is not null && IsSolid;

    protected internal override void OnEnabled()
    {
        Awaiting.Add(this);
        FullCover.Add(this);
    }

    protected internal override void OnDisabled()
    {
        Awaiting.Remove(this);
        FullCover.Remove(this);
        still?.Return();
        still = null;
    }

    protected internal override bool Contains(Vector2 point) => true;

    protected internal override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        if (still is not null && Canvas?.Root.Transform is RectTransform all)
            new QuadWriter(batch, all.ToWorld, tint, material).Quad(still, all.Rect, new(0, 0, 1, 1));
    }

    private static void TakeStills(Painter painter)
    {
        foreach (var view in Awaiting) view.TakeStill(painter);
        Awaiting.Clear();
    }

    private void TakeStill(Painter painter)
    {
        if (Canvas is not { } canvas) return;
        still = RenderTexture.Borrow(Screen.Width / PixelSize, Screen.Height / PixelSize);
        CanvasPainter.End = this;
        painter.DrawScreen(still, canvas.Sorted);
        CanvasPainter.End = null;
        still.PaintBlurred(still, Rounds);
    }
}
