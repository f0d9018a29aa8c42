using Dressup;
using Velvet.Desktop.Staging;
using Velvet.Shop;

namespace Velvet.Desktop.Gallery;

/// <summary>The home of somebody who has played for a year and bought nothing: all buttons and all packs are there, and one thing asks to be touched.</summary>
[GalleryPage(PageGroup.Screens, "Home after a year", "icons/calendar", IsWhole = true)]
internal static class FullHomePage
{
    private const int Chapter = 3;

    /// <summary>A Friday at the end of a month in winter.</summary>
    private static readonly DateTime Day = new(2026, 12, 25, 10, 0, 0);

    public static SceneObject Build(GalleryStage _)
    {
        WallClock.Set(Day);
        var player = TrialPlayer.Begin();
        player.dressupData.Initialize();
        for (var chapter = 1; chapter < Chapter; chapter++) player.dressupData.SetupNextStory();
        (player.cointCount, player.gemCount, player.mainLevel, player.match3Data.level) = (48250, 386, 386, 386);
        // The offers of this day have been shown already.
        player.localLastActivePopupTime = Foundation.DateTimeUtility.ToText(Foundation.DateTimeUtility.GetNow());
        player.dailyShowStarter = player.dailyShowWeekly = player.dailyShowMonthly = true;
        player.durationPlay = 400 * 3600;
        PiggyBankUtility.OnStash(80);
        QuestUtility.Start();
        // In winter the tree shows the newest of three wins.
        (player.WinStreakCount, player.WinStreakSeen) = (3, 2);
        // Nothing is new to somebody like that.
        Match3.TutorialView.HasTaught = true;
        var home = new SceneObject("Home", new RectTransform().Fill());
        GameDressupController.Fill(home);
        return home;
    }
}
