/*
 * Checks on which days the seasonal, weekly and monthly packs are sold, how offers greet the
 * player, and how a timed pack behaves when another popup hides it. The constructor makes one
 * prepared player current, and the offer code reads that player and the wall clock from shared
 * state. So a test sets the clock and the player's fields first and asks afterwards. Popups are
 * then driven frame by frame with Steps.
 */
using System.Globalization;
using Popup;
using Velvet.Home;
using Velvet.Shop;

namespace Velvet.Tests.Shop;

public sealed class OfferTests : GameTest
{
    /// <summary>
    /// The numbers of -5 match no week or month key, which look like 202652 or 202612, so no pack
    /// counts as bought yet.
    /// </summary>
    private readonly PlayerData player = new() { match3Data = { level = 30 }, weeklyPackPurchaseNo = -5, monthlyPackPurchaseNo = -5, halloweenPackPurchaseNo = -5 };

    public OfferTests() => PlayerData.current = player;

    /// <summary>
    /// The rows stand on both sides of a limit. Christmas starts with the first second of 20
    /// November, is still sold at midnight on 15 January and is gone one second later.
    /// </summary>
    [Theory]
    [InlineData("2026-11-19T23:59:59", "")]
    [InlineData("2026-11-20T00:00:00", "christmas weekly monthly")]
    [InlineData("2027-01-15T00:00:00", "christmas weekly")]
    [InlineData("2027-01-15T00:00:01", "weekly")]
    [InlineData("2026-10-21T00:00:00", "halloween monthly")]
    [InlineData("2026-11-05T00:00:01", "")]
    public void EachOfferHasItsDays(string now, string offers)
    {
        WallClock.Set(DateTime.Parse(now, CultureInfo.InvariantCulture));
        // The names come in the order in which Available yields them, so an expected text must
        // keep that order. No offer at all gives an empty text.
        Assert.Equal(offers, string.Join(' ', Available()));
    }

    [Fact]
    public void APackThatWasBoughtThisWinterComesBackInTheNext()
    {
        player.christmasPackPurchaseTime = "12/24/2026 10:00:00";
        WallClock.Set(new(2027, 1, 3));
        // The year has changed since the purchase but the winter has not, so a comparison of years
        // alone would sell the pack twice.
        Assert.False(ChristmasPackUtility.Available());
        WallClock.Set(new(2027, 12, 1));
        Assert.True(ChristmasPackUtility.Available());
    }

    /// <summary>A week that reaches into the next year stays one.</summary>
    [Theory]
    [InlineData("2026-12-25T10:00:00", "2026-12-27T23:00:00", false, false)]
    [InlineData("2026-12-25T10:00:00", "2027-01-01T10:00:00", true, true)]
    [InlineData("2026-12-25T10:00:00", "2027-12-31T10:00:00", true, true)]
    [InlineData("2027-12-31T10:00:00", "2028-01-02T10:00:00", false, true)]
    public void AWeekAndAMonthSellTheirPackOnceInAnyYear(string bought, string now, bool isOtherWeek, bool isOtherMonth)
    {
        var (then, later) = (DateTime.Parse(bought, CultureInfo.InvariantCulture), DateTime.Parse(now, CultureInfo.InvariantCulture));
        // 25 December 2026 and 31 December 2027 both lie in week 52 and in month 12, so the keys
        // differ through their year alone. 31 December 2027 is a Friday, and the Sunday after it
        // still has the same week key but another month key.
        Assert.Equal(isOtherWeek, WeeklyPackUtility.GetWeekOfYear(then) != WeeklyPackUtility.GetWeekOfYear(later));
        Assert.Equal(isOtherMonth, MonthlyPackUtility.GetMonthOfYear(then) != MonthlyPackUtility.GetMonthOfYear(later));
    }

    [Fact]
    public void EachOfferGreetsOnceAndWhatIsOwedComesBeforeThem()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        WallClock.Set(new(2026, 11, 20));
        (player.isSeniorMember, player.subSeniorMemberTime, player.nextFreeSeniorGiftTime) = (true, "11/01/2026 10:00:00", "11/19/2026 10:00:00");
        // The gift time passed a day ago, so the first call has something to show. The second
        // finds nothing left, and the offers start from there.
        Assert.True(Greeting.ShowNext(player, isOffer: false));
        Assert.False(Greeting.ShowNext(player, isOffer: false));
        // Here the player is asked how he likes the game, too.
        player.match3Data.level = 33;
        var greeted = new List<(bool, bool, bool)>();
        // One that stayed due would greet for ever.
        while (greeted.Count < 5 && Greeting.ShowNext(player, isOffer: true)) greeted.Add((player.dailyShowStarter, player.dailyShowWeekly, player.dailyShowMonthly));
        // The first three greetings set one more flag each, the fourth changes none of the three,
        // and then ShowNext returns false. The limit of 5 leaves room for one greeting too many to
        // show up here.
        Assert.Equal([(true, false, false), (true, true, false), (true, true, true), (true, true, true)], greeted);
    }

    [Fact]
    public void APackThatMadeRoomWhileItOpenedIsWholeWhenItIsBack()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        WallClock.Set(new(2026, 12, 24));
        var pack = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupWeeklyPack).Open<PopupTimedPack>()!;
        // The places are measured after the opening has come to rest, or later comparisons would
        // start from a moving picture.
        Steps(300);
        var places = PlacesOf(pack);
        // After the first return the pack gets 30 steps, far fewer than the 300 for its opening,
        // so the second popup hides it in the middle of its movement. The 400 steps after that let
        // it settle before it is measured.
        foreach (var stay in new[] { 30, 400 })
        {
            var other = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupQuitGame).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open()!;
            Steps(20);
            Assert.False(pack.Owner.ActiveInScene);
            other.GoBack();
            Steps(stay);
        }
        // Rewards tremble lightly.
        Assert.All(PlacesOf(pack).Zip(places), static place => Assert.InRange((place.First - place.Second).Length, 0, 5));
    }

    /// <summary>
    /// The starter pack makes no promise even to a player who still sees adverts.
    /// </summary>
    [Theory]
    [InlineData(PopupType.PopupWeeklyPack, false, true)]
    [InlineData(PopupType.PopupWeeklyPack, true, false)]
    [InlineData(PopupType.PopupStarterPack, false, false)]
    public void AnEndOfAdvertsIsPromisedToWhoStillSeesThem(PopupType type, bool hasNone, bool isPromised)
    {
        // This has to come before Open, because the tag is read right after it without a step in
        // between.
        if (hasNone) player.RemoveAds();
        Assert.Equal(isPromised, PopupSystem.GetOpenBuilder().SetType(type).Open<PopupTimedPack>()!.Tag.Item.Active);
    }

    /// <summary>
    /// Both calls list the things in the same order, so that Zip compares each one with itself.
    /// </summary>
    private static Vector2[] PlacesOf(PopupTimedPack pack) =>
    [
        .. new[] { pack.Gift, pack.Surprise.Rect }.Concat(pack.rewards).Select(static thing => thing.AnchoredPosition),
    ];

    private static IEnumerable<string> Available()
    {
        if (ChristmasPackUtility.Available()) yield return "christmas";
        if (HalloweenPackUtility.Available()) yield return "halloween";
        if (WeeklyPackUtility.Available()) yield return "weekly";
        if (MonthlyPackUtility.Available()) yield return "monthly";
    }
}
