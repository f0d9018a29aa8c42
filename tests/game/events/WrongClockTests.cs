/*
 * Does each thing that has a waiting time while the clock stands fifteen years ahead, then sets
 * the clock right and asks whether it is open again. Things pairs the deed with the question, and
 * the theory runs once for each name. Two further tests follow the neighbours, whose visits and
 * letters go by the day, over many days with a right and a wrong clock. They talk to Neighbours in
 * JSON through Ask, which steps the game until the answer has come.
 */
using Velvet.Activities;
using Velvet.Services;
using Velvet.Shop;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

/// <summary>The game was started once while the clock ran years ahead. Whatever was done then is open again when the clock is right, at the latest on the next day.</summary>
public sealed class WrongClockTests : SaveTest
{
    /// <summary>
    /// Both halves are only called inside a test, after the constructor has loaded a record. The
    /// names are read earlier, for the theory, so nothing here may touch Player while the table is
    /// built. A new entry needs no other change to be tested.
    /// </summary>
    private static readonly Dictionary<string, (Action Do, Func<bool> IsOpen)> Things = new()
    {
        ["daily bonus"] = (static () => Deals.CarryOut(DailyBonusUtility.Note()!), static () => DailyBonusUtility.Note() is not null),
        ["presents for time played"] = (TakeAllPresents, static () => RewardOnlineBonusUtility.Online < 60 & !RewardOnlineBonusUtility.IsDone),
        ["a turn for an advert"] = (
            static () => Deals.CarryOut(Deals.Open(SpinUtility.NewClaim())), static () => SpinUtility.GetRemainingFreeSpinAdsDuration() == 0),
        ["free gifts"] = (FreeGemAdsUtility.SetTimeResetPack, static () => !FreeGemAdsUtility.Available()),
        ["the pig"] = (static () => PiggyBankUtility.Break(3, 450), PiggyBankUtility.Available),
        ["the pig's day"] = (PiggyBankUtility.StartPeriod, IsPigWhole),
        ["the gift of members"] = (static () => Player.nextFreeSeniorGiftTime = InDays(1), static () => SeniorMemberManager.Instance!.isGiftReady()),
        ["cheaper moves of members"] = (
            static () => Player.nextDiscountOutOfMoveTime = InDays(1), static () => SeniorMemberManager.Instance!.isDiscountOutOfMoveReady()),
        ["letters of neighbours"] = (static () => Assert.NotEqual(0, Letters()), static () => Letters() > 0),
        ["the collector"] = (static () => CollectorUtility.GetRemainingTimeInSeconds(), static () => CollectorUtility.GetRemainingTimeInSeconds() is > 0 and <= 172800),
    };

    private static readonly GameServerStandIn Neighbours = new() { IsForgetful = true };

    /// <summary>
    /// The record must be loaded before it is filled. The pig's 3 and 450 are repeated in Things
    /// and in IsPigWhole and have to stay the same there.
    /// </summary>
    public WrongClockTests()
    {
        Model.Instance.Load();
        (Player.match3Data.level, Player.isSeniorMember, Player.subSeniorMemberTime) = (30, true, "12/01/2026 10:00:00");
        (Player.piggyBankData.level, Player.piggyBankData.gemCount) = (3, 450);
    }

    public static TheoryData<string> Names => new(Things.Keys);

    private static PlayerData Player => PlayerData.current!;

    [Theory]
    [MemberData(nameof(Names))]
    public void NothingStaysShutUntilThen(string name)
    {
        WallClock.Set(Noon.AddYears(15));
        Things[name].Do();
        WallClock.Set(Noon);
        // Kept before the clock moves on, because the question can have effects: Letters also
        // answers what it finds. If it was open at once, the next day is not asked.
        var isOpenAtOnce = Things[name].IsOpen();
        WallClock.Set(Noon.AddDays(1));
        Assert.True(isOpenAtOnce || Things[name].IsOpen());
    }

    /// <summary>More days than are noted, and then the same ones again.</summary>
    [Fact]
    public void NeighboursComeAndWriteOnceADay()
    {
        // Visits reads the first entry of the list, so there has to be a neighbour first.
        Ask("""{"cmd":"requestFriend","stranger":"mila"}""", static _ => { });
        for (var day = 0; day < 110; day++) Visits(day);
        var visits = Visits(109);
        // Visits goes first in the pair: it sets the clock and answers the letters of that day.
        // The 0 then says that asking again on the same day brings no more, and the equal count
        // that a day seen before adds no visit.
        foreach (var day in new[] { 0, 109, 3, 50, 1, 109 }) Assert.Equal((visits, 0), (Visits(day), Letters()));
        WallClock.Set(Noon.AddDays(-30));
        Ask("""{"cmd":"getFriendList"}""", static answer => Assert.Equal(10, answer["friendList"]![0]!.GetInt("level")));
    }

    /// <summary>Four weeks of a clock that was a year ahead.</summary>
    [Fact]
    public void NeighboursComeWhenTheClockIsRightAgain()
    {
        Ask("""{"cmd":"requestFriend","stranger":"mila"}""", static _ => { });
        for (var day = 0; day < 28; day++) Visits(365 + day);
        // The left side runs first, so day 0 comes before day 1. All days noted so far lie a year
        // later, and still day 1 must add a visit.
        Assert.True(Visits(0) < Visits(1));
    }

    private static int Visits(int day)
    {
        WallClock.Set(Noon.AddDays(day));
        _ = Letters();
        var visits = 0;
        // The answer fills the variable before Ask returns. Without an answer it would stay 0.
        Ask("""{"cmd":"getVisitsInfo","type":1}""", answer => visits = answer["visitsInfo"]![0]!.GetInt("visits"));
        return visits;
    }

    private static bool IsPigWhole()
    {
        PiggyBankUtility.Initialize();
        // The period was begun fifteen years ahead. Its rest must fit into one day, 86400 seconds,
        // by the right clock, with the pig's level and gems untouched.
        return Player.piggyBankData is { level: 3, gemCount: 450 } && PiggyBankUtility.Get_RemainingTime_To_PeriodExpired() is > 0 and <= 86400;
    }

    private static void TakeAllPresents()
    {
        _ = RewardOnlineBonusUtility.Online;
        // Above the 3600 seconds that six presents need, so the loop runs until none is left.
        Player.start = 3700;
        while (RewardOnlineBonusUtility.Note() is { } present) Deals.CarryOut(present);
        Assert.True(RewardOnlineBonusUtility.IsDone);
    }

    /// <summary>Somebody writes, and is answered at once.</summary>
    private static int Letters()
    {
        var letters = new List<string>();
        Ask("""{"cmd":"getMailList"}""", answer => letters.AddRange(answer["mailList"].Entries().Select(static letter => letter.GetString("id", ""))));
        // With two dollar signs only double braces insert a value, and single ones stay JSON. The
        // ids a and b become ["a","b"].
        Ask($$"""{"cmd":"refuseMail","mailIdList":["{{string.Join("\",\"", letters)}}"]}""", static _ => { });
        return letters.Count;
    }

    private static void Ask(string request, Action<JxJSONObject> hear)
    {
        Neighbours.Ask(request, (_, answer) => hear(JxJSON.Deserialize(answer!)!));
        // The answer may come a step later, and callers use what hear has stored as soon as this
        // returns.
        Steps(2);
    }

    /// <summary>
    /// Counts from the game's present clock: called while that is fifteen years ahead, it gives a
    /// time fifteen years and some days away.
    /// </summary>
    private static string InDays(int days) => DateTimeUtility.ToText(DateTimeUtility.GetNow().AddDays(days));
}
