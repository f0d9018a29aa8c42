/*
 * Checks how native adverts are loaded into an area, replaced and removed. The constructor builds
 * a canvas with that area, starts the manager and then switches native adverts on. Each test of
 * the manager asks for an advert, lets steps pass for loading, and looks at the area's children
 * and at the card below it. The star rating is tested apart from this, on plain images.
 */
using Velvet.Adverts;

namespace Velvet.Tests.Adverts;

/// <summary>Adverts that the game draws itself come into the area that a screen gives them.</summary>
public sealed class NativeAdTests : GameTest
{
    private readonly AdvertsStandIn network = new();
    private readonly RectTransform area = new() { Size = new(800, 600) };

    public NativeAdTests()
    {
        PlayerData.current = new();
        (Platform.Adverts, Platform.Stage) = (network, new Velvet.Services.StandInStage());
        Scenes.ComeToLife(() => _ = new SceneObject("Canvas", new RectTransform()) { new Canvas(), new SceneObject("Area", area) });
        _ = Manager;
        Steps(20);
        AdvertisementRemoteConfigHandler.nativeAd = true;
    }

    private static AdvertisementManager Manager => AdvertisementManager.Instance!;
    /// <summary>
    /// Looked up anew on each read, and null while the area holds nothing but the placeholder.
    /// </summary>
    private NativeAdUI? Card => area.Owner.GetBelow<NativeAdUI>();

    /// <summary>
    /// Star i, counted from 0, shows the part of the rating above i, kept between 0 and 1: for 3.5
    /// the fourth star gets 3.5 - 3 = 0.5 and the fifth nothing. A rating of 0 hides the whole
    /// group instead of showing empty stars.
    /// </summary>
    [Theory]
    [InlineData(3.5, "1 1 1 0.5 0")]
    [InlineData(5, "1 1 1 1 1")]
    [InlineData(9, "1 1 1 1 1")]
    [InlineData(0, "hidden")]
    public void ARatingFillsFiveStarsAtMost(double rating, string expected)
    {
        var (stars, group) = (Enumerable.Range(0, 5).Select(static _ => new Image()).ToArray(), new SceneObject("Stars"));
        NativeAdUtility.LoadStarRating(stars, group, rating);
        Assert.Equal(expected, group.Active ? string.Join(' ', stars.Select(static star => star.Fill)) : "hidden");
    }

    [Theory]
    [InlineData(StandInMood.Ready, "Plum Dusk")]
    [InlineData(StandInMood.NoFill, "advert.mockup")]
    public void AnAdvertTakesThePlaceOfWhatWaitsForIt(StandInMood mood, string headline)
    {
        network.Mood = mood;
        Manager.ShowNativeAd(area, NativeAdUIType.Big, 1);
        // With 1 as the last argument nothing has begun after 50 steps; at 70 the placeholder is
        // there, and at 160 the card has replaced it, so the area has one child both times.
        Steps(50);
        Assert.Null(Manager.GetNativeAdManager(area));
        Steps(20);
        Assert.Equal((1, null), (area.ChildCount, Card));
        Steps(90);
        Assert.Equal((1, Texts.Of(headline)), (area.ChildCount, Card!.adHeadline!.Text));

        var manager = Manager.GetNativeAdManager(area);
        Manager.HideAllNativeAd();
        Assert.Null(Card);
        Manager.DestroyAllNativeAd();
        Manager.ShowNativeAd(area, NativeAdUIType.Small, 0);
        Steps(90);
        Assert.NotNull(Card);
        // Destroying also drops the area's manager, so the next request must get a new one.
        Assert.NotSame(manager, Manager.GetNativeAdManager(area));
    }

    [Fact]
    public void ANetworkWithoutSuchAdvertsIsPassedOver()
    {
        Platform.RemoteConfig = new RemoteConfigStandIn
        {
            Server = { ["adConfig"] = """{ "adConfig": [{ "adNetwork": 1, "adFormat": 4, "adUnitIds": ["b"] }, { "adFormat": 4, "adUnitIds": ["a"] }] }""" },
        };
        // The configuration is replaced when the manager is already running, so the connection is
        // dropped and restored before the steps in which the new one has to arrive.
        Network.Pretend(Reach.None);
        Network.Pretend(Reach.Local);
        Steps(20);
        Manager.ShowNativeAd(area, NativeAdUIType.Big, 0);
        Steps(90);
        Assert.NotNull(Card);
        // A card alone would prove little, since the game's own advert makes one too when the
        // network has none.
        Assert.Contains(ServiceDiary.Lines, static line => line.Contains("ad_format=NATIVE_AD", StringComparison.Ordinal));
    }

    [Fact]
    public void WhatIsSentAwayStaysAway()
    {
        Manager.ShowNativeAd(area, NativeAdUIType.Big, 0);
        Steps(10);
        // Sent away after 10 steps, while the advert is still on its way. The 90 steps that follow
        // are enough for a card in the other tests, so its absence means that the request was
        // dropped.
        Manager.DestroyAllNativeAd();
        Steps(90);
        Assert.Null(Card);
    }

    [Fact]
    public void WithoutAPictureTheGamesOwnAdvertStaysAway()
    {
        network.Mood = StandInMood.NoFill;
        // Only the headline is set, so there is no picture, and the placeholder remains as the
        // single child.
        MockUpNativeAdSettings.Instance!.mockUpNativeAd = new() { headline = "advert.mockup" };
        Manager.ShowNativeAd(area, NativeAdUIType.Big, 0);
        Steps(200);
        Assert.Equal((1, null), (area.ChildCount, Card));
    }

    [Fact]
    public void AScreenThatClosesMeanwhileIsForgotten()
    {
        Manager.ShowNativeAd(area, NativeAdUIType.Big, 0);
        Steps(5);
        // The area vanishes during loading; whatever arrives afterwards must not report an error
        // by using it.
        World.Destroy(area.Owner);
        Steps(90);
        Assert.Empty(Errors);
    }
}
