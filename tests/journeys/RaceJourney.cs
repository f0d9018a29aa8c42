namespace Velvet.Tests;

/// <summary>
/// The race of toy cars through a weekend: it opens on a Friday, a car is chosen and driven on by a level, goes on after a restart,
/// and pays when it is over.
/// </summary>
public sealed class RaceJourney : ActivityJourney
{
    /// <summary>It asks for more red jellies than the first present of the race, and another level of the third board follows.</summary>
    private const int Level = 173;

    private JxJSONObject Run => RunWith("carId");
    private int Rivals => Run["npcData"].Entries().Sum(static rival => rival.GetInt("score"));

    [Fact]
    public void HeartsDriveTheCarOverAWeekend()
    {
        ComeFar(Level, [.. FirstTasks, "T_KitchenMendSink", "T_KitchenLightStove"], "03/13/2026 11:59:59");
        Visit("race/opens.txt", "2026-03-13T12:00");
        var (hearts, rivals) = (Run.GetInt("score"), Rivals);
        Assert.True(hearts >= 30);
        Assert.Equal((4, 2), (Run.GetInt("carId"), Run.GetInt("awards1GotLog")));
        // A level that is given up brings nothing, and the others go on by themselves.
        Visit("race/goes-on.txt", "2026-03-14T18:00");
        Assert.Equal((hearts, 4, 2), (Run.GetInt("score"), Run.GetInt("carId"), Run.GetInt("awards1GotLog")));
        Assert.True(Rivals > rivals);
        Visit("race/ends.txt", "2026-03-16T12:00");
        Assert.True(Run.GetBool("isCloseCutsceneFinished"));
        Assert.NotEqual(1, Run.GetInt("awards4GotLog"));
    }

    private void Visit(string recording, string clock) => Visit(recording, clock, seed: 7);
}
