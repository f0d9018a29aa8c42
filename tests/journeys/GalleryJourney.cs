/*
 * Runs the real program on its gallery pages, and compares a recorded run with its replay.
 */
using System.IO;

namespace Velvet.Tests;

public sealed class GalleryJourney
{
    private static readonly string Pages = Path.Combine("recordings", "pages");

    [Fact]
    public void EveryPageDoesWhatItsRecordingAsksFor()
    {
        // "There is no page "?". There are: home, level, popup."
        var names = GameRun.To("--page", "?").Errors.Trim().Split(": ")[1].TrimEnd('.').Split(", ");
        // Sorted on both sides, so a page without a recording fails just as a recording without a
        // page does.
        Assert.Equal(names.Order(), Directory.GetFiles(Pages).Select(Path.GetFileNameWithoutExtension).Order());

        // The tree is only there in winter.
        var run = GameRun.To("--clock", "2026-12-24T12:00", "--seed", "5", "--input", Pages);
        Assert.Equal((0, ""), (run.ExitCode, run.Errors));
    }

    [Theory]
    [InlineData("--input recordings/pages/small-things.txt")]
    [InlineData("--core grid --level 30")]
    public void ARunCanBeRepeatedExactlyFromWhatItHeard(string start)
    {
        var heard = Path.GetTempFileName();
        var first = GameRun.To([.. start.Split(' '), "--seed", "5", "--record", heard, "--quit-after", "5"]);
        // Neither the start options nor the seed are given again, so they have to come from the
        // recording. Five seconds make the 300 steps expected below, at 60 a second, whatever the
        // speed.
        var second = GameRun.To("--speed", "12", "--input", heard, "--quit-after", "5");
        File.Delete(heard);
        Assert.StartsWith("State after 300 steps", second.State);
        Assert.Equal(first.State, second.State);
    }
}
