namespace Velvet.Tests;

/// <summary>
/// The lucky streak through its days: it opens on a Monday, is won on the board, goes on after a restart,
/// is lost by leaving, and says goodbye on Friday.
/// </summary>
public sealed class StreakJourney : ActivityJourney
{
    /// <summary>The first of three levels of the third board.</summary>
    private const int Level = 60;

    [Fact]
    public void WinsInARowLastOverARestartAndEndWithTheEvent()
    {
        ComeFar(Level, FirstTasks, "03/08/2026 11:59:59");
        Assert.Equal((1, false), After("streak/opens.txt", "2026-03-02T12:00"));
        Assert.Equal((0, false), After("streak/is-lost.txt", "2026-03-04T12:00"));
        Assert.Equal((0, true), After("streak/ends.txt", "2026-03-06T12:00"));
    }

    private (int Wins, bool IsOver) After(string recording, string clock)
    {
        Visit(recording, clock, seed: 4);
        var run = RunWith("streakCount");
        return (run.GetInt("streakCount"), run.GetBool("isCloseCutsceneFinished"));
    }
}
