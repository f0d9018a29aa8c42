/*
 * Draws the latest 60 frame rates from a FrameWindow that its owner supplies and keeps filling,
 * with a line at the rate below which a frame counts as slow. ColourOf holds that rule, and the
 * overlay uses it for its number too.
 */
using Velvet.Developer;

namespace Velvet.Desktop.Developer;

/// <summary>A bar for each of the latest frames, the newest at the right. Slow ones are orange.</summary>
internal sealed class FrameGraph : Graphic
{
    public const float Width = Bars * Step, Height = 72;

    private const int Bars = 60;
    private const float Step = 5, BarWidth = 4, FullRate = 60;

    public static readonly Color Good = Color.Hex("8EE77F");
    private static readonly Color Slow = Color.Hex("FF9A3C"), Line = Color.Hex("FF9A3C80");

    public required FrameWindow Frames { get; init; }

    public static Color ColourOf(FrameWindow frames, float rate) => rate < frames.WarnLine ? Slow : Good;

    protected override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        var (place, area) = (Rect.ToWorld, Rect.Rect);
        for (var i = 0; i < Bars; i++)
        {
            var rate = Frames.RateBefore(i);
            // Frame 0 is the newest and takes the last 5 units at the right. A rate of 0 gets no
            // bar.
            if (rate > 0) Fill(new(area.Right - (i + 1) * Step, area.Y, BarWidth, HeightOf(rate)), ColourOf(Frames, rate));
        }
        Fill(new(area.X, area.Y + HeightOf(Frames.WarnLine), area.Width, 2), Line);

        void Fill(Rect bar, Color32 color) =>
            new QuadWriter(batch, place, color.Premultiplied.Faded(tint.A / 255f), material).Plain(bar);
    }

    /// <summary>
    /// 30 frames a second give 36 of the 72 units; from 60 up the bar stays at full height.
    /// </summary>
    private static float HeightOf(float rate) => Height * MathF.Min(1, rate / FullRate);
}
