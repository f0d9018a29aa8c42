using Match3;
using Popup;
using Velvet.Activities;
using Velvet.Desktop.Gallery;
using Velvet.GridCore;
using Velvet.Popups;
using Velvet.Services;

namespace Velvet.Tests;

/// <summary>
/// Touches all that can be touched of every popup, once and then twice in a hurry: the second touch spends and opens nothing, and what the first one spends
/// comes last.
/// </summary>
public sealed class DoubleTouchTests : WithoutWindow
{
    /// <summary>Steps until a popup has come and rests, and until what a touch leads to is there.</summary>
    private const int Arrival = 90, Answer = 60;

    /// <summary>Steps from press to release, and to the next press.</summary>
    private const int Length = 4, Haste = 9;

    /// <summary>Steps until somebody presses once more out of habit, and until a price was read.</summary>
    private const int Habit = 30, Reading = 100;

    private readonly HashSet<string> tried = [];
    private readonly List<string> faults = [];

    [Fact]
    public void ASecondTouchInAHurryAsksForNothing()
    {
        foreach (var page in Screens.Of(PageGroup.Popups).Concat(Screens.Called("letters", "map-moments")))
        {
            Begin(page);
            foreach (var button in Untried())
            {
                foreach (var inside in Try(page, button)) Try(Opened, inside);

                void Opened()
                {
                    page();
                    Arrive();
                    Touch(button, 1);
                }
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    /// <summary>"Try again" after a loss: where it was, a booster is for sale then.</summary>
    [Fact]
    public void AThingThatCostsWaitsUntilItWasRead()
    {
        Begin(Screens.Called("level-ends").Single());
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameLose).Open();
        Steps(Arrival);
        PlayerData.current!.match3Data.AddHeadStartBooster(HeadStartBoosterType.Rocket, -2);
        var gems = PlayerData.current.gemCount;
        var place = PlaceOf("/Replay")!.Value;
        Press(place);
        Steps(Habit);
        Press(place);
        Assert.Equal((true, gems), (PopupSystem.Instance!.IsOpen(PopupType.PopupGameStart), PlayerData.current.gemCount));
        Steps(Reading);
        Press(place);
        Assert.True(PlayerData.current.gemCount < gems);
    }

    [Fact]
    public void AnAdvertIsOnlyAskedForOnceItsButtonIsSeen()
    {
        Begin(Screens.Called("level-ends").Single());
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameWin).Open();
        var win = World.First<PopupGameWin>()!;
        while (!win.Party.Active) Steps(1);
        Steps(Habit);
        AssertAnAdvertWaitsForAPauseAt(ScreenPlace.InPixels(win.moreCoinButton.Rect).Center);
    }

    /// <summary>The second gift is free, and the third takes an advert.</summary>
    [Fact]
    public void WhoComesBackForTheNextFreeGiftAsksForNoAdvert()
    {
        Begin(Screens.Called("presents").Single());
        FreeGemAdsUtility.SetTimeResetPack();
        FreeGemAdsUtility.Claim();
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupFreeGemAds).Open();
        Steps(Reading);
        var place = PlaceOf("/Free")!.Value;
        Press(place);
        Until(static () => PlaceOf("/Collect") is not null);
        Press(PlaceOf("/Collect")!.Value);
        Until(static () => World.First<PopupReward>() is null);
        Steps(Habit);
        AssertAnAdvertWaitsForAPauseAt(place);
    }

    /// <summary>The question comes before the prices, and its "Yes" may lie on the one that was pressed.</summary>
    [Fact]
    public void WhoTapsOnAtAPriceBuysNothing()
    {
        Begin(Screens.Called("shop").Single());
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGemStore).Open();
        Steps(Reading);
        var gems = PlayerData.current!.gemCount;
        Press(PlaceOf("/mini_gem_4/Buy")!.Value);
        Steps(Habit);
        var yes = ScreenPlace.InPixels((RectTransform)World.Find("Yes")!.Transform).Center;
        for (var i = 0; i < 3; i++)
        {
            Press(yes);
            Steps(Habit);
        }
        Assert.Equal(gems, PlayerData.current.gemCount);
        Steps(Reading);
        Press(yes);
        Steps(Answer);
        Assert.True(PlayerData.current.gemCount > gems);
    }

    private static void AssertAnAdvertWaitsForAPauseAt(Vector2 place)
    {
        Press(place);
        Steps(Answer);
        Assert.Null(World.First<AdvertScreen>());
        Steps(Reading);
        Press(place);
        Steps(Answer);
        Assert.NotNull(World.First<AdvertScreen>());
    }

    private static Vector2? PlaceOf(string name) => Screens.Touchable().SingleOrDefault(item => item.Key.EndsWith(name, StringComparison.Ordinal)).Value;

    private List<string> Untried() => [.. Screens.Touchable().Keys.Where(tried.Add)];

    /// <summary>Names what one touch has brought that was not tried before.</summary>
    private List<string> Try(Action open, string name)
    {
        var (once, news) = (After(open, name, 1), Untried());
        var twice = After(open, name, 2);
        if (!once.SequenceEqual(twice)) faults.Add($"{name} led to {string.Join(", ", once.Except(twice))}, and then to {string.Join(", ", twice.Except(once))}");
        return news;
    }

    private static void Begin(Action open)
    {
        Begin();
        Pointer.MultiTouch = false;
        open();
        Arrive();
    }

    /// <summary>A level names its goals first.</summary>
    private static void Arrive()
    {
        do Steps(Arrival);
        while (World.First<LevelRequirePreview>() is not null);
    }

    /// <summary>Where the player is then, what is open, and what he has.</summary>
    private string[] After(Action open, string name, int touches)
    {
        Begin(open);
        var (wealth, costs) = (Wealth, Costs(name));
        Touch(name, touches);
        Steps(Answer);
        if (!costs && (Wealth < wealth || World.First<AdvertScreen>() is { CanBeLeft: true } || World.First<ServiceQuestion>() is not null))
            faults.Add($"{name} spends something or shows an advert, and does not come last");
        // The time played is noted when somebody looks at it: it has to be as long in both.
        _ = RewardOnlineBonusUtility.Online;
        var windows = World.All<PopupBase>().Concat<Component>(World.All<PopupPanel>()).Select(static window => window.Owner.Name);
        return [Scenes.Active.Name, .. windows, .. PlayerData.current is { } player ? PlainJson.Write(player).Split(',') : []];
    }

    private static int Wealth => PlayerData.current is { } player ? player.gemCount + player.cointCount + (UserModel.Current?.StarInfo.Star ?? 0) : 0;

    private static bool Costs(string name) =>
        Screens.Touchable().GetValueOrDefault(name) is { } place
        && EventSystem.GraphicsAt(place)[0].GetAbove<Latecomer>() is not null;

    private static void Press(Vector2 place)
    {
        Pointer.Push(new(InputKind.Down, place));
        Steps(Length);
        Pointer.Push(new(InputKind.Up, place));
        Steps(1);
    }

    private static void Touch(string name, int touches)
    {
        var place = Screens.Touchable().GetValueOrDefault(name);
        for (var step = 0; step < 2 * Haste; step++)
        {
            if (place is { } point && step / Haste < touches && step % Haste is 0 or Length) Pointer.Push(new(step % Haste == 0 ? InputKind.Down : InputKind.Up, point));
            Steps(1);
        }
    }
}
