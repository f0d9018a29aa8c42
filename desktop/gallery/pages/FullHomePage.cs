using Dressup;
using Velvet.Desktop.Staging;
using Velvet.Shop;

namespace Velvet.Desktop.Gallery;

/// <summary>The home of somebody who has played for a year: everything is there, and one thing calls.</summary>
[GalleryPage(PageGroup.Screens, "Home after a year", "icons/calendar", IsWhole = true)]
internal static class FullHomePage
{
    private const int Chapter = 3;

    public static SceneObject Build(GalleryStage _)
    {
        var player = TrialPlayer.Begin();
        player.dressupData.Initialize();
        for (var chapter = 1; chapter < Chapter; chapter++) player.dressupData.SetupNextStory();
        (player.cointCount, player.gemCount, player.mainLevel, player.match3Data.level) = (48250, 386, 386, 386);
        // Offers have been here already.
        (player.localLastActivePopupTime, player.purchasedStartPack, player.noAds) = (Foundation.DateTimeUtility.ToText(Foundation.DateTimeUtility.GetNow()), true, true);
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
