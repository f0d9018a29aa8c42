/*
 * Feeds frame times in seconds to the two frame counters and compares the rates they work out,
 * using numbers small enough to check by hand.
 */
using Velvet.Developer;

namespace Velvet.Tests;

public sealed class FrameTests : GameTest
{
    [Fact]
    public void TheWindowKeepsTheLatestFrames()
    {
        var frames = new FrameWindow { Size = 3 };
        // Without frames the lowest rate is the largest float, so that the first real one is below
        // it.
        Assert.Equal((0, float.MaxValue), (frames.CacheAverageFPS, frames.CacheMinFPS));
        foreach (var rate in new[] { 10, 20, 30, 60 }) frames.Add(1f / rate);
        // The 10 has dropped out of the three places. The average is that of the rates, (20 + 30 +
        // 60) / 3, not three frames divided by their time, which would be 30.
        Assert.Equal((20, 60, 110 / 3f), (frames.CacheMinFPS, frames.CacheMaxFPS, frames.CacheAverageFPS), new Near());

        frames.StartEventRecord("a level");
        foreach (var seconds in new[] { 1 / 20f, 2, 1 / 60f }) frames.Add(seconds);
        // The frame of two seconds counts as a warning and as an error, the one at 20 only as a
        // warning.
        Assert.Equal((3UL, 2UL, 1UL), (frames.EventFrameCount, frames.EventWarnFPSCount, frames.EventErrorFPSCount));
        frames.EndEventRecord();
        Assert.Equal((0, 0UL), (frames.EventAverageFPS(), frames.EventFrameCount));
    }

    /// <summary>Frames that are not there yet count as none.</summary>
    [Fact]
    public void TwoDigitsAreEnough()
    {
        var label = new Label();
        var tool = new FpsTool { frameRange = 4, disPlayLabel = label };
        tool.Add(1 / 128f);
        // One frame at 128 shared among four places gives 32, and the empty places make the lowest
        // 0.
        Assert.Equal(("32", 0), (label.Text, tool.LowestFPS));
        for (var i = 0; i < 4; i++) tool.Add(1 / 128f);
        Assert.Equal("99", label.Text);
    }

    private sealed class Near : IEqualityComparer<(float, float, float)>
    {
        public bool Equals((float, float, float) a, (float, float, float) b) =>
            MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) + MathF.Abs(a.Item3 - b.Item3) < 0.01f;

        public int GetHashCode((float, float, float) value) => 0;
    }
}
