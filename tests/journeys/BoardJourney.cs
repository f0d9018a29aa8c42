/*
 * Replays a recorded game on the bench board and compares the counts of created objects that the
 * program prints.
 */
using System.IO;

namespace Velvet.Tests;

public sealed class BoardJourney
{
    private static readonly string Play = Path.Combine("recordings", "board.txt");

    [Fact]
    public void AThousandBreaksCreateNothingOnceThePoolsAreWarm()
    {
        var run = GameRun.To("--scene", "bench-board", "--seed", "5", "--input", Play, "--quit-after", "190");
        Assert.Equal((0, ""), (run.ExitCode, run.Errors));
        // "400 jellies broken, 442 objects created"
        var created = run.Output.Where(static line => line.EndsWith("objects created")).Select(static line => line[(line.IndexOf(',') + 1)..]).ToArray();
        Assert.True(created.Length >= 6, string.Join('\n', run.Output));
        // The first count is skipped as warm-up; the rest must be one and the same number.
        Assert.Single(created[1..].Distinct());
    }
}
