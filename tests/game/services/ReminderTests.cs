using System.Linq;
using Velvet.App;
using Velvet.Services;
using Velvet.Ui;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Services;

public sealed class ReminderTests : GameTest
{
    private readonly PlayerData player = new() { stamina = { count = 4, lastTimeAdded = "12/24/2026 08:40:00" } };

    public ReminderTests()
    {
        WallClock.Set(new(2026, 12, 24, 9, 0, 0));
        PlayerData.current = player;
    }

    /// <summary>Ten minutes of the next life are left.</summary>
    [Theory]
    [InlineData(4, 0, "lives 600")]
    [InlineData(2, 0, "lives 4200")]
    [InlineData(5, 300, "")]
    [InlineData(5, 301, "endless 1")]
    public void WhoLeavesIsCalledWhenLivesAreBackOrRunOut(int lives, int endless, string expected)
    {
        Texts.Load();
        player.stamina.count = lives;
        if (endless > 0) player.stamina.AddInfinity(endless);
        _ = GameNotificationManager.Instance;
        Steps(1);
        // Whoever leaves twice is called once.
        foreach (var isAway in new[] { true, false, true }) World.SetFocus(!isAway);
        var planned = ((RemindersStandIn)Platform.Reminders).Scheduled;
        Assert.Equal(expected, string.Join(", ", new[] { "lives", "endless" }.SelectMany(key => planned.Where(next => next.Text == Texts.Of("reminder." + key)).Select(next => $"{key} {(next.Time - WallClock.Now).TotalSeconds:0}"))));
        Assert.Equal([new(2026, 12, 25, 8, 0, 0), new(2026, 12, 24, 20, 0, 0)], new[] { "morning", "evening" }.Select(key => planned.Single(next => next.Title == Texts.Of("reminder." + key)).Time));
    }

    [Fact]
    public void AGiftThatIsDueWaitsForWhoComesBack()
    {
        player.next3DaysGiftTime = "12/20/2026 10:00:00";
        GameNotificationManager.Instance!.Initialize();
        Assert.Equal("12/20/2026 10:00:00", player.next3DaysGiftTime);
        player.next3DaysGiftTime = "12/25/2026 10:00:00";
        GameNotificationManager.Instance.Initialize();
        Assert.Equal("12/27/2026 09:00:00", player.next3DaysGiftTime);
    }
}
