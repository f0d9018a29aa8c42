using System.Runtime.CompilerServices;
using Match3;
using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>
/// The level that is played, as a deal. Its price is taken with the first move: what came along, and what events have at stake. What it pays is there with the last
/// goal. Each is one save, so that no end of the game can part what belongs together; popups only show it.
/// </summary>
public static class LevelDeal
{
    /// <summary>What measuring calls the source of its coins and gems.</summary>
    public const string Source = "game-win";

    private const string Kind = "level";

    /// <summary>The steps of the deal. Closing the game costs a life only in the second one: more moves are on offer, or were refused.</summary>
    private const int Begun = 0, OutOfMoves = 1;

    private static Action? broughtAlong;
    private static Deal? deal;

    static LevelDeal() => World.OnReset(static () =>
    {
        broughtAlong = null;
        Forget();
    });

    /// <summary>A move was made, or a booster used: from now on there is something to lose.</summary>
    public static bool HasMoved { get; private set; }

    /// <summary>It was lost or left, and takes and pays nothing more.</summary>
    internal static bool IsOver { get; private set; }

    /// <summary>What the level has paid; none before its last goal is met.</summary>
    public static LevelReceipt? Won { get; private set; }

    [ModuleInitializer]
    internal static void Register() => Deals.Add(new(Kind) { Pay = Pay, CutOff = CutOff });

    /// <summary>A board was built, or begins a level. What the player has brought along for the same board stays.</summary>
    public static void Begin(ILevelEngine board)
    {
        if (LevelEngines.Current != board) broughtAlong = null;
        LevelEngines.Current = board;
        PlayerData.current?.collectorData.ResetItemCount();
        Forget();
        // Only what this level teaches keeps home from telling of something new.
        TutorialView.HasTaught = false;
        LevelAttempt.Begin(board);
    }

    /// <summary>Something from the player's stock lies on the board. It stays the player's until the first move uses it up.</summary>
    public static void BringAlong(Action useUp)
    {
        broughtAlong += useUp;
        if (!HasMoved) return;
        UseUp();
        PlayerFiles.Save();
    }

    /// <summary>A move was made, or a booster used.</summary>
    public static void Move()
    {
        if (IsOver || Won is not null) return;
        // The first of the moves that were bought.
        if (deal is { pays.Length: > 0 }) GoOn();
        if (HasMoved) return;
        HasMoved = true;
        if (!Rehearsal.IsRunning) LevelEngines.Current?.TakeStakes();
        UseUp();
        deal = Deals.Open(new() { kind = Kind, what = $"{PlayerData.GetLevel()}" });
    }

    /// <summary>The last goal is met: whatever comes now, the level is won. One that was given up before is not.</summary>
    public static void Win()
    {
        if (IsOver || Won is not null || PlayerData.current is not { } player) return;
        Won = new(LevelEngines.Current?.Title ?? ("level.title", PlayerData.GetLevel()), LevelEngines.Current?.WinBonus ?? 0);
        LevelAttempt.Win();
        // What falls by itself may win a level before the first move.
        var open = deal ?? Deals.Open(new() { kind = Kind });
        open.pays = Deal.Note(new(Source, (RewardType.CurrencyCoin, Won.Coins), (RewardType.CurrencyGem, BonusPopup.GemsOfWin)));
        deal = null;
        Deals.CarryOut(open);
        LevelResults.TellOfWin(player);
    }

    /// <summary>The finale may bring more than was certain with the last goal. Answers what the level has paid in all.</summary>
    public static int Raise(int coins)
    {
        if (Won is not { } won) return coins;
        if (coins <= won.Coins) return won.Coins;
        PlayerData.current?.AddCoin(coins - won.Coins, Source);
        Won = won with { Coins = coins };
        return coins;
    }

    /// <summary>More moves are on offer: closing the game refuses them, unless an advert or the store lies in front of the player.</summary>
    public static void OfferMoves()
    {
        if (World.First<MovesOnOffer>() is not null) return;
        HastyTouches.Surprise();
        if (!Rehearsal.IsRunning) _ = new SceneObject("Moves on offer") { new MovesOnOffer() };
    }

    /// <summary>The offer has gone: from now on closing the game costs the life, also behind an advert.</summary>
    public static void RefuseMoves()
    {
        if (World.First<MovesOnOffer>() is not { } offer) return;
        World.Destroy(offer.Owner);
        SetRefusal(true);
    }

    /// <summary>Moves were taken, and are paid with this save. Until one of them is made they count as refused when the level ends, and their gems come back.</summary>
    public static void GoOn(int gems = 0)
    {
        if (World.First<MovesOnOffer>() is { } offer) World.Destroy(offer.Owner);
        if (gems == 0) deal?.step = Begun;
        deal?.pays = gems == 0 ? [] : Deal.Note(new(Source, (RewardType.CurrencyGem, gems)));
        PlayerFiles.Save();
    }

    /// <summary>The level is lost or given up, which costs a life, unless an event has something of its own to lose.</summary>
    public static void Lose()
    {
        if (PlayerData.current is not { } player) return;
        LevelAttempt.Fail();
        LevelResults.CountLoss(player);
        LevelResults.EndStreaks(player);
        if (LevelEngines.Current is not { TakesLives: false }) player.stamina.Add(-1, ignoreInfinity: false);
        Close();
    }

    /// <summary>Nothing can be moved and nothing stirred, which is nobody's fault: it costs neither a life nor what events have at stake.</summary>
    public static void GiveBack()
    {
        if (!Rehearsal.IsRunning) LevelEngines.Current?.ReturnStakes();
        LevelAttempt.Fail();
        Close();
    }

    /// <summary>The level ends without a result.</summary>
    public static void Close()
    {
        IsOver = true;
        LevelAttempt.Leave();
        if (PlayerData.current is { } player) PayBack(player, deal);
        if (deal is { } open) Deals.Drop(open);
        else PlayerFiles.Save();
        deal = null;
    }

    /// <summary>Sets whether closing the game counts, from now on, as refusing more moves.</summary>
    internal static void SetRefusal(bool isRefusal)
    {
        var step = isRefusal && LevelResults.WouldCostLife ? OutOfMoves : Begun;
        if (deal is not { } open || open.step == step) return;
        (open.step, open.since) = (step, DateTimeUtility.ToText(DateTimeUtility.GetUtcNow()));
        PlayerFiles.Save();
    }

    private static void UseUp()
    {
        Guarded.Call(broughtAlong);
        broughtAlong = null;
    }

    private static Pack Pay(PlayerData player, Deal level, int times)
    {
        var receipt = level.Credit(player, times, Source);
        LevelResults.CountWin(player);
        if (Rehearsal.IsRunning) return receipt;
        if (LevelEngines.Current is not { IsBesideRoad: true }) Won = Won! with { Pig = PiggyBankUtility.Feed() };
        Won = Won! with { Stars = LevelEngines.Current?.WinStars ?? 0 };
        UserModel.Current?.StarInfo.AddStar(Won.Stars, TrackGotSource.LevelReward);
        LevelEngines.Current?.TakeWin();
        return receipt;
    }

    /// <summary>
    /// The game was closed in the middle of a level. As with giving up, wins in a row end; the life goes only if more moves were on offer or refused.
    /// </summary>
    private static void CutOff(PlayerData player, Deal level)
    {
        // The record was read a moment ago, and its quests may not listen yet.
        player.questData.Open();
        LevelResults.EndStreaks(player);
        PayBack(player, level);
        if (level.step != OutOfMoves) return;
        var wasFull = player.stamina.IsFull();
        player.stamina.Add(-1, ignoreInfinity: false);
        // The life was lost when the moves were refused, and has been coming back since.
        if (wasFull) player.stamina.lastTimeAdded = level.since;
        LevelResults.CountLoss(player);
    }

    /// <summary>What was paid for moves of which none was made. Those that were cheaper for a member are so again.</summary>
    private static void PayBack(PlayerData player, Deal? level)
    {
        if (level?.Credit(player, item: Source).Rewards is [(_, PopupGameOutOfMoves.DiscountPrice)]) player.nextDiscountOutOfMoveTime = "";
    }

    private static void Forget() => (deal, IsOver, HasMoved, Won) = (null, false, false, null);
}
