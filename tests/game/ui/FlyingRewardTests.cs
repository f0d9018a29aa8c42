/*
 * Checks rewards that fly to the player's bar, and the bar itself. The constructor starts a user,
 * builds the bar on a canvas and keeps its view. In the flight tests the model gets its gold
 * before the icon flies, so the counter has to lag behind and catch up as the pieces land. The
 * remaining tests cover the lives counter, single coin flights, the stack of bar settings and the
 * text for unlimited time.
 */
using Velvet.Assets;
using Velvet.Extras;
using Velvet.Sessions;
using Velvet.Tests.App;

namespace Velvet.Tests.Ui;

public sealed class FlyingRewardTests : SaveTest
{
    private readonly UserInfo bar;
    private readonly SceneObject screen;
    private readonly UserModel player;

    public FlyingRewardTests()
    {
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        // InitUser has to come before UserModel.Current is read, as the tests rely on it not being
        // null.
        GameManager_N.Instance!.InitUser();
        player = UserModel.Current!;
        var top = new UserInfoBar("Player");
        screen = new("UI", new RectTransform()) { new Canvas { Place = CanvasPlace.BeforeCamera }, top };
        bar = top.View;
        Steps(2);
    }

    [Theory]
    [InlineData(1000, 12, 83, 87)]
    [InlineData(3, 4, 0, 3)]
    [InlineData(1, 1, 1, 1)]
    public void GoldIsCountedCoinByCoin(int gold, int pieces, int each, int last)
    {
        var before = player.Cash;
        // The model has the whole sum from here on, while the bar must still show the old one
        // until pieces arrive. The list therefore starts with the old number, and a bar that
        // jumped ahead would show up as a wrong first difference.
        player.AddCash(gold, TrackGotSource.none);
        var (icon, ended) = (Icon(SysteItemType.Diamond, gold), 0);
        icon.Fly(flyOver: () => ended++);
        var shown = new List<int> { before };
        for (var i = 0; i < 200; i++)
        {
            Steps(1);
            var number = int.Parse(bar.goldPropertyView.text.Text, System.Globalization.NumberStyles.AllowThousands);
            if (number != shown[^1]) shown.Add(number);
        }
        Assert.Equal((before + gold, 1), (shown[^1], ended));
        // Compares the differences between neighbouring numbers. 1000 in 12 pieces gives 11 times
        // 83 = 913, and the last brings the remaining 87. 3 in 4 pieces gives 3 / 4 = 0 for the
        // early ones, which change nothing and are not recorded, so just the last 3 is expected.
        Assert.Equal(each == 0 ? [last] : [.. Enumerable.Repeat(each, pieces - 1), last], shown.Zip(shown.Skip(1), static (a, b) => b - a));
    }

    /// <summary>The flight rings once, and each coin for itself.</summary>
    [Fact]
    public void GoldDoesNotDrownTheHill()
    {
        SoundManager_N.InitInstance();
        Icon(SysteItemType.Diamond, 1000).Fly();
        // A voice sounds over many steps but enters the set once, so the counts below are counts
        // of sounds played.
        var heard = new HashSet<Voice>();
        for (var i = 0; i < 200; i++)
        {
            Steps(1);
            heard.UnionWith(Audio.Voices);
        }
        var names = heard.CountBy(static voice => voice.Clip.Name).ToDictionary();
        // Ordinal order puts capitals before small letters, so "Economy_Coins_Gain" comes before
        // "coins".
        Assert.Equal(["Economy_Coins_Gain", "coins"], names.Keys.Order(StringComparer.Ordinal));
        Assert.Equal((1, true), (names["coins"], names["Economy_Coins_Gain"] > 5));
    }

    [Fact]
    public void ACounterThatOutlivesAFlightShowsEverything()
    {
        // The bar is kept across the change of scene, but the flight is caught midway after 10
        // steps. The counter must then show the full sum without waiting for pieces that no longer
        // land.
        Scenes.Keep(screen);
        player.AddCash(1000, TrackGotSource.none);
        Icon(SysteItemType.Diamond, 1000).Fly();
        Steps(10);
        Scenes.Register("Next", static () => { });
        Scenes.Load("Next");
        Steps(2);
        Assert.Equal(player.Cash, int.Parse(bar.goldPropertyView.text.Text, System.Globalization.NumberStyles.AllowThousands));
    }

    [Fact]
    public void LivesWaitForTheirIconAndTheScreenIsTidyAfterwards()
    {
        var lives = bar.energyPropertyView;
        Icon(SysteItemType.Energy, 2).Fly();
        // The two lives are held back under a single entry while the icon flies. The entry has to
        // go afterwards, or the counter would stay behind.
        Assert.Equal(new EnergyStruct(2, 0), Assert.Single(lives.DelayInfo).Value);
        Steps(80);
        Assert.Empty(lives.DelayInfo);
        Assert.Null(World.Find("propHolder"));
    }

    [Theory]
    [InlineData(20, 0.6f)]
    [InlineData(100, 0.75f)]
    public void AHandfulOfCoinsTakesLongerForALongerWay(float way, float seconds)
    {
        var (coins, ended) = (FlyingCoinsController.NewInWorld("Coins", "icons/coin", screen.Transform), 0);
        coins.StartWithTarget((Vector2)screen.Transform.Position + new Vector2(way, 0), out var duration, () => ended++);
        Assert.Equal(seconds, duration);
        Steps((int)(seconds * 60) + 10);
        // The coins are at their target ten steps after the told duration, but the callback has
        // not run yet. It follows within the next 30 steps, and once.
        Assert.Equal((screen.Transform.Position.X + way, 0), (coins.Transform.Position.X, ended));
        Steps(30);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void TheBarFollowsThePanelOnTop()
    {
        var (plus, first, second) =
            (bar._defaultEnergyPropertyView.plusView, new UserInfoParams(setAll: true), new UserInfoParams(setAllView: true, setAllViewPlus: false));
        bar.Show(first);
        bar.Show(second);
        // The second panel asks for no plus and lies on top. Hiding it brings back the first one's
        // wishes; showing the first again lifts it above the second.
        Assert.False(plus.Active);
        bar.Hide(second);
        Assert.True(plus.Active);
        bar.Show(second);
        bar.Show(first);
        Assert.True(plus.Active);
    }

    [Theory]
    [InlineData(86401, "2\u00A0d")]
    [InlineData(86400, "24\u00A0h")]
    [InlineData(3601, "2\u00A0h")]
    [InlineData(3600, "60:00")]
    [InlineData(59, "00:59")]
    public void UnlimitedTimeIsToldInItsLargestUnit(int seconds, string text) => Assert.Equal(text, UserInfo.FormatUnlimitedTime(seconds));

    /// <summary>
    /// Diamond is the type whose flight the gold counter answers to.
    /// </summary>
    private FlyProp Icon(SysteItemType type, int number) => AssetUtility.CreateRewardItem(new(type, 0, number), screen.Transform)!.Get<FlyProp>()!;
}
