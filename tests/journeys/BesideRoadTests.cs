/*
 * Plays an extra level inside the test process and checks what coins, stars, lives and the road's
 * level number are afterwards. Each test starts with Enter, which puts a player with five lives on
 * level 40 and waits until the extra level can be played. From there it wins, loses, quits or
 * opens a popup, and waits for IsHome before it looks at the outcome. The state is in statics such
 * as PlayerData.current and LevelController.current, so a read before its wait sees the wrong
 * moment.
 */
using Dressup;
using Popup;
using Velvet.GridCore;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Tests;

/// <summary>Levels of events, and extra ones, begin and end at home, and move nothing on the player's road.</summary>
public sealed class BesideRoadTests : WithoutWindow
{
    private const int RoadLevel = 40, Extra = 110006;

    private static PlayerData Player => PlayerData.current!;
    private static LevelController Level => LevelController.current!;

    [Fact]
    public void AWinPaysAndLeadsHome()
    {
        Enter();
        var (coins, stars) = (Player.cointCount, UserModel.Current!.StarInfo.Star);
        Level.CheatShowJammingWin();
        Until(static () => World.First<PopupGameWin>()?.ContinueGroup.BlocksTouches is true);
        // Read while the level still exists, as LevelController.current is null at home. What
        // gemReward holds is added to the stars below, not to the gems.
        var (cash, won) = (Level.cashReward, Level.gemReward);
        Assert.InRange(won, 2, 5);
        World.First<PopupGameWin>()!.OnPressContinue();
        Until(IsHome);
        Assert.Equal((RoadLevel, RoadLevel, coins + cash, stars + won), (Player.match3Data.level, Player.mainLevel, Player.cointCount, UserModel.Current.StarInfo.Star));
    }

    /// <summary>What an event has to lose is its own.</summary>
    [Fact]
    public void ALossOffersTheSameLevelAndCostsNoLife()
    {
        Enter();
        Lose();
        World.First<PopupGameLose>()!.Replay();
        Until(static () => World.First<LevelStart>() is not null);
        Assert.Equal((Extra, Texts.Of("level.title", "1-3")), (LevelStart.LevelId, World.First<LevelStart>()!.Title.Label.Text));
        World.First<LevelStart>()!.OnPlay();
        Until(static () => LevelController.current is { PlayStep: LevelPlayStep.Playing });
        Assert.Equal(Extra, Level.level.id);
        Lose();
        World.First<PopupGameLose>()!.Home();
        Until(IsHome);
        // After two losses the count is still the 5 that Enter has set.
        Assert.Equal((RoadLevel, 5), (Player.match3Data.level, Player.stamina.count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoLeavesIsHome(bool hasMoved)
    {
        Enter();
        if (hasMoved) LevelDeal.Move();
        Level.UserChoseQuitLevel();
        if (hasMoved)
        {
            // Only a level with a move made asks first. While the popup is missing the expression
            // is null, not false, so this waits until it is there and at rest.
            Until(static () => World.First<LevelQuit>()?.IsShowingOrHiding() is false);
            World.First<LevelQuit>()!.OnQuitClick();
        }
        Until(IsHome);
        // The level offered next has to be 40, so the extra id must not linger in LevelStart.
        NextLevel.Offer();
        Steps(30);
        Assert.Equal((RoadLevel, 5), (LevelStart.LevelId, Player.stamina.count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MusicStaysInTheLevel(bool isLost)
    {
        Enter();
        if (isLost)
        {
            Lose();
            Steps(4 * 60);
            Assert.Single(HeardMusic());
            World.First<PopupGameLose>()!.Home();
        }
        else PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameReplay).Open<PopupGameReplay>()!.PressRoomcraft();
        Until(IsHome);
        Steps(4 * 60);
        Assert.Single(HeardMusic());
    }

    [Fact]
    public void WhoWantsToDressHerUpComesToHerAlsoFromTheHill()
    {
        Enter(isFromHill: true);
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameStart).Open<PopupGameStart>()!.DressUp.Clicked.Call();
        // IsHome holds on the map too, so it takes the second wait to show that the player came to
        // her.
        Until(IsHome);
        Until(static () => World.First<PopupTaskDressup>() is not null);
    }

    private static void Enter(bool isFromHill = false)
    {
        Begin();
        Model.Instance.Load();
        // No advert comes before what these tests are about.
        (Player.mainLevel, Player.match3Data.level, Player.stamina.count, Player.noAds) = (RoadLevel, RoadLevel, 5, true);
        GameManager_N.Instance!.InitUser();
        SoundManager_N.InitInstance();
        _ = new SceneObject("Sounds") { new AudioManager() };
        Scenes.Load(LoadSceneUtility.DressupScene);
        Until(IsHome);
        // Whatever opened on arrival would otherwise lie over the level's start.
        PopupSystem.Instance!.CloseAllPopupsImmediately();
        if (isFromHill)
        {
            HomeScene.GoToMap();
            Until(static () => World.First<MapScreen>() is not null && IsHome());
        }
        LevelStart.OpenBeside(Extra, ("level.title", "1-3"))!.OnPlay();
        Until(static () => LevelController.current is { PlayStep: LevelPlayStep.Playing } level && level.IsOperatable());
        Assert.Equal(Extra, Level.level.id);
    }

    /// <summary>
    /// Runs out of moves, refuses the five more on offer, and returns once the losing popup is
    /// there. It needs a level in play.
    /// </summary>
    private static void Lose()
    {
        Level.level.moves = 0;
        Engine.Instance!.isStable = false;
        Until(static () => World.First<AddFiveStep>()?.IsShowingOrHiding() is false);
        World.First<AddFiveStep>()!.OnClose();
        Until(static () => World.First<PopupGameLose>() is not null);
    }

    /// <summary>
    /// Voices at a volume of 0.1 or less are left out, so a track that has all but faded does not
    /// count as a second one.
    /// </summary>
    private static IEnumerable<string> HeardMusic() =>
        Audio.Voices.Where(static voice => voice is { IsMusic: true, Volume: > 0.1f }).Select(static voice => voice.Clip.Name);

    /// <summary>
    /// The scene alone is not enough: the level must be gone and the loading screen must no longer
    /// cover the view.
    /// </summary>
    private static bool IsHome() => LoadSceneUtility.CurrentSceneName == LoadSceneUtility.DressupScene && LevelController.current is null && !LoadingScreenController.HidesScene;
}
