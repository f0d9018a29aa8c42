using Velvet.Tools.Sounds;

namespace Velvet.Tests;

public sealed class LoudnessTests
{
    private const int Second = 44100;

    [Fact]
    public void PausesDoNotCount()
    {
        // A tone of full height on both sides has a loudness of 0.
        var tone = Enumerable.Range(0, 4 * Second).Select(static i => 0.1f * MathF.Sin(i * MathF.Tau * 997 / Second)).SelectMany(static x => new[] { x, x });

        var (whole, loudest) = Loudness.Heard([.. tone, .. new float[16 * Second]], 2);

        Assert.Equal((-20, -20), (Math.Round(whole), Math.Round(loudest)));
    }
}
