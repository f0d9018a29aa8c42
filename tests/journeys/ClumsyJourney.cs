using System.Globalization;

namespace Velvet.Tests;

/// <summary>
/// Somebody who touches beside things and in a hurry always finds a way on. CLUMSY_MINUTES=60 ./test journeys Clumsy plays so long,
/// where a run of all tests only has a look.
/// </summary>
public sealed class ClumsyJourney
{
    private static readonly int Minutes = int.Parse(Environment.GetEnvironmentVariable("CLUMSY_MINUTES") ?? "5", CultureInfo.InvariantCulture);

    [Fact]
    public void HastyFingersEndNowhere()
    {
        var run = GameRun.To(
            "--clumsy",
            "--seed",
            "1",
            "--clock",
            "2027-03-01T20:00",
            "--speed",
            "60",
            "--window",
            "180x320",
            "--no-sound",
            "--quit-after",
            $"{Minutes * 60}");
        Assert.Equal((0, ""), (run.ExitCode, run.Errors));
    }
}
