/*
 * Checks facts about the player that other parts of the game ask for: conditions on stars and
 * looks, where stars and free coins come from, and whether a game kept on the server should
 * replace his own. The conditions need just the loaded tables and a user, so those tests stop at
 * Prepare. Tests of boxes enter the map, wait for the box and call its handlers directly.
 */
using Velvet.Adverts;
using Velvet.Extras;
using Velvet.HomeMap;
using Velvet.Services;

namespace Velvet.Tests.Map;

public sealed class PlayerFactTests : MapTest
{
    [Theory]
    [InlineData(CompareType.Equal, false, true, false)]
    [InlineData(CompareType.NotEqual, true, false, true)]
    [InlineData(CompareType.Less, true, false, false)]
    [InlineData(CompareType.LessEqual, true, true, false)]
    [InlineData(CompareType.Greater, false, false, true)]
    [InlineData(CompareType.GreaterEqual, false, true, true)]
    public void NumbersAreCompared(CompareType type, bool below, bool equal, bool above)
    {
        Prepare();
        var condition = new UserModelConditionStar { num = 5, compareType = type };
        // The stars stand on the left of the comparison and num on the right: LessEqual gives true
        // for 4 and 5, false for 6. The stars are set right before each judgement, as the query
        // runs one element at a time.
        Assert.Equal([below, equal, above], new[] { 4, 5, 6 }.Select(stars =>
        {
            User.StarInfo.Base = stars;
            return condition.IsSatisfy(User);
        }));
        // Without a user the condition fails, whatever the comparison.
        Assert.False(condition.IsSatisfy(null));
    }

    [Fact]
    public void LooksAreLockedFreeOwnedOrWorn()
    {
        Prepare();
        var look = User.GetSkinStatus("EntranceDoor");
        Assert.Equal([true, false, false, false], Judge(3));
        look.UnlockSkin(3, TrackGotSource.none, newSkin: true);
        Assert.Equal([false, true, false, false], Judge(3));
        look.GotSkin(3, TrackGotSource.none, newSkin: false);
        look.CurrSkin = 3;
        Assert.Equal([false, true, true, true], Judge(3));

        // Asks for each status in the numeric order of the enum, so the expected arrays rest on
        // that order. More than one can hold: a look that is worn is still unlocked and owned.
        static bool[] Judge(int index) =>
        [
            .. Enum.GetValues<SkinStatusType>()
                .Select(status => new UserModelConditionSkin { id = "EntranceDoor", index = index, status = status }.IsSatisfy(User)),
        ];
    }

    [Fact]
    public void TheCounterOfStarsTellsWhereTheyComeFromAndOffersCoinsOnce()
    {
        (Platform.Adverts, Platform.Mediation) = (new AdvertsStandIn(), new MediationStandIn());
        Enter(4);
        _ = AdvertisementManager.Instance;
        Steps(600);
        World.Find("Stars")!.Get<Button>()!.Clicked.Call();
        var box = Await(World.First<AddStarBox>);
        box.OnFree200CoinsAdsClick();
        Steps(30);
        // The offer is good for one time, so the second click must add nothing and the sum stays
        // at 1000 + 200.
        box.OnFree200CoinsAdsClick();
        Steps(30);
        Assert.Equal(Coins + 200, PlayerData.current!.cointCount);
    }

    /// <summary>Levels 19 to 26 and 31 to 33 are those of the house; behind the last one the boards go on taking turns.</summary>
    [Theory]
    [InlineData(19, "stars.text", null)]
    [InlineData(27, "stars.later", 5)]
    [InlineData(30, "stars.later", 2)]
    [InlineData(LevelRoad.LastLevel, "stars.later", 4)]
    [InlineData(LevelRoad.LastLevel + 3, "stars.text", null)]
    public void WhoWantsMoreStarsIsToldWhenTheyCome(int level, string words, int? wins)
    {
        // The wins include the level that brings the stars. From 27 the next such level is 31, so
        // 27, 28, 29, 30 and 31 make 5; from 30 it takes 2. On a level that has stars itself there
        // is no number, and the argument is null.
        var said = AddStarBox.WordsFor(level);
        Assert.Equal((words, wins), (said.Name, (int?)said.Arguments.FirstOrDefault()));
    }

    [Fact]
    public void AServersGameIsNoticedOnceUntilThePlayerChanges()
    {
        // The same 30 stars are noticed once, and 31 count as news. After the reset, 31 is noticed
        // again although it was the last value seen.
        Assert.Equal([true, false, true], new[] { 30, 30, 31 }.Select(static stars => UserSyncChooseBox.CheckCanSync(10, 200, stars)));
        UserSyncChooseBox.ResetData();
        Assert.True(UserSyncChooseBox.CheckCanSync(10, 200, 31));
        Assert.False(UserSyncChooseBox.CanShowUserSyncChooseBox(static _ => { }));
    }

    [Fact]
    public void AServersGameIsTakenOnlyWhenThePlayerMeansIt()
    {
        Enter(0);
        bool? chosen = null;
        var copy = JxJSON.Deserialize("""{"levelStatus": {"level": 40}, "starInfo": {"base": 12}}""")!;
        PopupPanelManager.Show<UserSyncChooseBox>(new UserSyncChooseBoxData(copy, server => chosen = server));
        var box = Await(World.First<UserSyncChooseBox>);
        Assert.Equal(("40", "12"), (box.serverLevelNum.Text, box.serverStarNum.Text));
        box.OnServer();
        var confirm = Await(World.First<UserSyncConfirmBox>);
        confirm.input.Text = "no";
        // A wrong word must leave the callback uncalled, which is why chosen starts as null and
        // not false.
        confirm.OnOK();
        Assert.Null(chosen);
        confirm.input.Text = "ok";
        // Small letters are accepted and turned into capitals, and the button becomes usable.
        // Confirming then reports true and brings in the 12 stars of the server's copy.
        confirm.OnValueChanged("ok");
        Assert.Equal(("OK", true), (confirm.input.Text, confirm.okButton.CanBeUsed));
        confirm.OnOK();
        Assert.Equal((true, 12), (chosen, User.StarInfo.Star));
        Assert.Empty(Errors);
    }
}
