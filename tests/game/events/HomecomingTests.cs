using Dressup;
using Popup;
using Velvet.Activities;
using Velvet.App;
using Velvet.Home;
using Velvet.Sessions;
using Velvet.Tests.App;
using Velvet.Tutorials;

namespace Velvet.Tests.Events;

/// <summary>What greets the player at home.</summary>
public sealed class HomecomingTests : SaveTest
{
    public HomecomingTests()
    {
        Texts.Load();
        Model.Instance.Load();
        GameScenes.Register();
        (Player.match3Data.level, Player.mainLevel) = (8, 8);
        Player.match3Data.turnPlay = 1;
        Player.dressupData.SetupNextStory();
        // Offers have their rest.
        Player.localLastActivePopupTime = DateTimeUtility.ToText(Noon);
    }

    private static PlayerData Player => PlayerData.current!;
    private static FirstSight Lines => World.First<GameDressupController>()!.News;

    [Fact]
    public void AChapterPaysOnceWhenItsStoryIsOver()
    {
        Player.dressupData.owedChapterId = "first-glow";
        ComeHome();
        var reward = World.First<PopupDecorCompletedReward>()!;
        reward.PlayCollectItems();
        reward.PlayCollectItems();
        Assert.Equal((PlayerData.FirstCoins + 500, 1800), (Player.cointCount, Player.stamina.GetInfinityRemainingTime()));
        ComeHome();
        Assert.Null(World.First<PopupDecorCompletedReward>());
        Assert.False(DecorCompletedReward.Grant(2));
    }

    [Fact]
    public void TwoGreetAtMostAndInTheirOrder()
    {
        Player.dressupData.owedChapterId = "first-glow";
        Player.next3DaysGiftTime = DateTimeUtility.ToText(Noon);
        Player.localLastActivePopupTime = "";
        ComeHome();
        World.First<PopupDecorCompletedReward>()!.PlayCollectItems();
        Steps(200);
        World.First<PopupWelcomeBack>()!.PlayCollectItems();
        Steps(400);
        Assert.False(PopupSystem.Instance!.IsShowingPopup());
    }

    /// <summary>One at a time, not to who has just learnt something, and not of what the player has found alone.</summary>
    [Fact]
    public void NewThingsAreToldOfOneAHomecoming()
    {
        TutorialView.HasTaught = true;
        ComeHome();
        Assert.False(Lines.IsShown);
        ComeHome();
        Assert.True(Lines.IsShown);
        Assert.Equal(PopupType.PopupSlotMachine, HomeNews.Next(Player, Lines)!.Popup);
        HomeNews.Next(Player, Lines)!.Open();
        PopupSystem.Instance!.CloseAllPopupsImmediately();
        Assert.Equal(PopupType.PopupDailyQuest, HomeNews.Next(Player, Lines)!.Popup);
    }

    /// <summary>It comes with the newest win, and once more when the streak is lost.</summary>
    [Fact]
    public void TheTreePeepsOutOnceForEachChange()
    {
        Player.match3Data.level = 20;
        ChristmasPanel.ChristmasEventUtility.CountWin(Player);
        foreach (var isNews in new[] { true, false })
        {
            ComeHome();
            Assert.Equal(isNews, World.First<IPassingGreeting>() is not null);
            Steps(300);
            Assert.Null(World.First<IPassingGreeting>());
        }
        ChristmasPanel.ChristmasEventUtility.CountLoss(Player);
        ComeHome();
        Assert.NotNull(World.First<IPassingGreeting>());
    }

    private static void ComeHome()
    {
        Scenes.Load(LoadSceneUtility.DressupScene);
        Steps(150);
    }
}
