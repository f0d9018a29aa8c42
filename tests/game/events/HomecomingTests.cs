using Dressup;
using Match3;
using Popup;
using Velvet.Activities;
using Velvet.Adverts;
using Velvet.App;
using Velvet.Home;
using Velvet.Sessions;
using Velvet.Tests.App;
using Velvet.Tutorials;

namespace Velvet.Tests.Events;

/// <summary>What greets the player who comes home through the curtain.</summary>
public sealed class HomecomingTests : SaveTest
{
    public HomecomingTests()
    {
        Texts.Load();
        Model.Instance.Load();
        GameScenes.Register();
        Scenes.Register(LoadSceneUtility.FinishScene, static () => { });
        (Player.match3Data.level, Player.mainLevel) = (8, 8);
        Player.match3Data.turnPlay = 1;
        Player.dressupData.SetupNextStory();
        // An offer has just come, so no other one does.
        Player.localLastActivePopupTime = DateTimeUtility.ToText(Noon);
    }

    private static PlayerData Player => PlayerData.current!;
    private static FirstSight Lines => World.First<GameDressupController>()!.News;

    /// <summary>No offer follows it.</summary>
    [Fact]
    public void AChapterPaysOnceWhenItsStoryIsOver()
    {
        Player.dressupData.owedChapterId = "first-glow";
        Player.localLastActivePopupTime = "";
        ComeHome();
        var reward = World.First<PopupDecorCompletedReward>()!;
        // Nobody has seen it yet.
        reward.PlayCollectItems();
        Assert.Equal(PlayerData.FirstCoins, Player.cointCount);
        Steps(120);
        reward.PlayCollectItems();
        reward.PlayCollectItems();
        Assert.Equal((PlayerData.FirstCoins + 500, 1800), (Player.cointCount, Player.stamina.GetInfinityRemainingTime()));
        Steps(400);
        Assert.False(Greets);
        ComeHome();
        Assert.Null(World.First<PopupDecorCompletedReward>());
        Assert.False(DecorCompletedReward.Grant(2));
    }

    [Fact]
    public void TwoGreetAtMostAndTheThirdWaitsForTheNextHomecoming()
    {
        Player.dressupData.owedChapterId = "first-glow";
        Player.next3DaysGiftTime = DateTimeUtility.ToText(Noon);
        Player.match3Data.level = 20;
        KnowHome();
        ChristmasPanel.ChristmasEventUtility.CountWin(Player);
        Player.localLastActivePopupTime = "";
        ComeHome(rest: 200);
        World.First<PopupDecorCompletedReward>()!.PlayCollectItems();
        Steps(200);
        World.First<PopupWelcomeBack>()!.PlayCollectItems();
        Steps(400);
        Assert.False(Greets);
        // To the house on the hill and back is no new homecoming.
        Arrive(HomeScene.GoToMap);
        Arrive(HomeScene.GoToDressingRoom);
        Assert.False(Greets);
        ComeHome();
        Assert.True(Greets);
    }

    /// <summary>A banner that comes later moves no button from under a finger.</summary>
    [Fact]
    public void TheCurtainOpensOnButtonsThatStandAboveTheBanner()
    {
        Player.match3Data.level = 20;
        _ = AdvertisementManager.Instance;
        ComeHome(rest: 0);
        Assert.Equal(AdvertisementManager.BannerHeight, ((RectTransform)World.Find("Lower edge")!.Transform).AnchoredPosition.Y);
    }

    /// <summary>Whoever does something of their own is greeted when it is over, but offered nothing.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ATouchOnlyDelaysAGiftAndEndsAnOffer(bool isTouched)
    {
        Player.next3DaysGiftTime = DateTimeUtility.ToText(Noon);
        Player.localLastActivePopupTime = "";
        ComeHome(rest: 0);
        if (isTouched)
        {
            PopupSystem.GetOpenBuilder().SetType(PopupType.PopupQuitGame).Open();
            Steps(300);
            Assert.Null(World.First<PopupWelcomeBack>());
            PopupSystem.Instance!.ClosePopup();
        }
        Steps(200);
        Assert.NotNull(World.First<PopupWelcomeBack>());
        // The touch that takes the gift is no wish to do something else.
        Tap(ScreenPlace.InPixels((RectTransform)World.Find("Collect")!.Transform).Center, steps: 5);
        Steps(400);
        Assert.Null(World.First<PopupWelcomeBack>());
        Assert.Equal(!isTouched, Greets);
    }

    /// <summary>Whoever is on the way to "Play" is not held up.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnOfferOnlyComesWhileTheMouseRests(bool isMoved)
    {
        TutorialView.HasTaught = true;
        Player.localLastActivePopupTime = "";
        ComeHome(rest: 0);
        Steps(20);
        if (isMoved) Pointer.Push(new(InputKind.Move, new(50, 50)));
        Steps(80);
        Assert.Equal(!isMoved, Greets);
    }

    /// <summary>
    /// One thing at a time, none for a player who has just learnt something, and none that the player has found alone. The collector, who counts after nearly
    /// every win, waits until it was told.
    /// </summary>
    [Fact]
    public void NewThingsAreToldOfOneAHomecoming()
    {
        Player.match3Data.level = 12;
        TutorialView.HasTaught = true;
        ComeHome();
        Assert.False(Lines.IsShown);
        Player.collectorData.SliderCanMove = true;
        ComeHome();
        Assert.True(Lines.IsShown);
        Assert.Equal(PopupType.PopupSlotMachine, HomeNews.Next(Player, Lines)!.Popup);
        HomeNews.Next(Player, Lines)!.Open();
        PopupSystem.Instance!.CloseAllPopupsImmediately();
        Assert.Equal(PopupType.PopupDailyQuest, HomeNews.Next(Player, Lines)!.Popup);
        Arrive(HomeScene.GoToMap);
        Arrive(HomeScene.GoToDressingRoom);
        Assert.True(Lines.Knows(HomeNews.House.Sight));
    }

    /// <summary>The house is told of first. Whoever goes there from the line has begun something else, and is offered nothing afterwards.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnOfferFollowsALineUnlessThePlayerGoesWhereItLeads(bool goes)
    {
        Player.match3Data.level = 20;
        Player.localLastActivePopupTime = "";
        ComeHome(rest: 0);
        Until(static () => Lines.IsShown);
        Steps(80);
        var house = ScreenPlace.InPixels(World.First<GameDressupController>()!.tutorialController.Buttons.houseButton.Rect);
        foreach (var (kind, slip) in new[] { (InputKind.Down, 0), (InputKind.Move, 3), (InputKind.Up, 3), (InputKind.Down, 5), (InputKind.Up, 5) })
        {
            Pointer.Push(new(kind, (goes ? house.Center : new(540, 700)) + new Vector2(slip, 0)));
            Steps(3);
        }
        Assert.Equal(goes, HomeScene.IsMap);
        Until(static () => !LoadSceneUtility.IsLoading);
        if (goes) Arrive(HomeScene.GoToDressingRoom);
        Steps(80);
        Assert.Equal(!goes, Greets);
    }

    /// <summary>Most levels of the first evenings teach something: whoever plays several on end would never be told.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyALessonOfTheLatestLevelKeepsNewThingsBack(bool isLatest)
    {
        TutorialView.HasTaught = true;
        if (!isLatest) LevelDeal.Begin(new Played());
        ComeHome();
        Assert.Equal(!isLatest, Lines.IsShown);
    }

    /// <summary>The line comes just when most players reach for a button. What they pressed then is heard, and they are told another time.</summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(80, false)]
    public void ATouchThatMeetsANewLineStillPressesItsButton(int steps, bool isPressed)
    {
        ComeHome(rest: 0);
        Until(static () => Lines.IsShown);
        var news = HomeNews.Next(Player, Lines)!.News!.Sight;
        Steps(steps);
        Tap(ScreenPlace.InPixels(World.First<GameDressupController>()!.tutorialController.Buttons.missionButton.Rect).Center, steps: 5);
        Steps(60);
        Assert.Equal((isPressed, !isPressed), (Greets, Lines.Knows(news)));
    }

    /// <summary>It comes with the newest win, and once more when the streak is lost.</summary>
    [Fact]
    public void TheTreePeepsOutOnceForEachChange()
    {
        Player.match3Data.level = 20;
        KnowHome();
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

    private sealed class Played : ILevelEngine
    {
        public IReadOnlyList<LevelGoal> Goals => [];
        public int WinBonus => 0;
        public void AddMoves(int count) { }
        public bool TakeHeadStart(HeadStartBoosterType type) => true;
    }

    private static bool Greets => PopupSystem.Instance!.IsShowingPopup() || World.First<IPassingGreeting>() is not null;

    /// <summary>Nothing there is new to the player.</summary>
    private static void KnowHome()
    {
        foreach (var news in HomeEvent.All.Select(static row => row.News).OfType<HomeNews>().Append(HomeNews.House)) news.Know();
    }

    private static void ComeHome(int rest = 80)
    {
        Arrive(static () => LoadSceneUtility.LoadScene(LoadSceneUtility.FinishScene), rest: 0);
        Arrive(static () => LoadSceneUtility.LoadScene(LoadSceneUtility.DressupScene), rest);
    }

    /// <summary>Waits until the curtain has opened, and then a little.</summary>
    private static void Arrive(Action go, int rest = 80)
    {
        go();
        for (var step = 0; LoadSceneUtility.IsLoading; step++)
        {
            Assert.True(step < 600);
            Steps(1);
        }
        Steps(rest);
    }
}
