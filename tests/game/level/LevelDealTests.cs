/*
 * Checks lives, boosters, gems, wins and measurements of a level, above all when the game is
 * killed in the middle of it. LevelDeal is called as a board would call it: Begin, Move, perhaps
 * OfferMoves and GoOn, and then an end. Start throws the running game away and loads the save,
 * which settles what was left open. Results are therefore mostly read after another Start, and
 * Player has to be read anew because loading may replace it.
 */
using Match3;
using Velvet.Adverts;
using Velvet.Sessions;
using Velvet.Shop;
using Velvet.Tests.App;

namespace Velvet.Tests.Levels;

/// <summary>What a level takes and gives, wherever the game ends.</summary>
public sealed class LevelDealTests : SaveTest
{
    private readonly AdvertsStandIn adverts = new();

    private static PlayerData Player => PlayerData.current!;

    public LevelDealTests() => Settings.Set("userFileKey", "a key for tests");

    /// <summary>A booster was brought along, and the game is killed: what the next start finds of lives, boosters and levels.</summary>
    [Theory]
    [InlineData("begun", 5, 2, 1)]
    [InlineData("moved", 5, 1, 1)]
    [InlineData("out of moves", 4, 1, 1)]
    [InlineData("watching", 5, 1, 1)]
    [InlineData("bored", 4, 1, 1)]
    [InlineData("helped", 5, 1, 1)]
    [InlineData("endless", 5, 1, 1)]
    [InlineData("beach", 5, 1, 1)]
    [InlineData("refused", 4, 1, 1)]
    [InlineData("behind an advert", 4, 1, 1)]
    [InlineData("won", 5, 1, 2)]
    public void ClosingTheGameCostsWhatRefusingCosts(string moment, int lives, int boosters, int level)
    {
        Start();
        if (moment == "endless") Player.stamina.AddInfinity(600);
        // The beach level takes no lives, so refusing to go on is free there.
        LevelDeal.Begin(new Board { TakesLives = moment != "beach" });
        // The booster is paid here but belongs to the deal until the first move. Killed before
        // that, the player has 2 again, and after it 1.
        LevelDeal.BringAlong(static () => Player.match3Data.AddHeadStartBooster(HeadStartBoosterType.Bomb, -1));
        if (moment != "begun") LevelDeal.Move();
        if (moment == "won") LevelDeal.Win();
        else if (moment is not ("begun" or "moved")) OfferMoves(moment);
        // Nothing closes the level before this, which is what makes it a killed game.
        Start();
        Assert.Equal((lives, boosters, level), (Player.stamina.count, Player.match3Data.GetHeadStartBoosterCount(HeadStartBoosterType.Bomb), Player.match3Data.level));
        Assert.Empty(Player.deals);
        // A deal that is settled must not cost a second life at the start after.
        Start();
        Assert.Equal(lives, Player.stamina.count);
    }

    /// <summary>More moves were bought, and the level ends before or after the first of them was made.</summary>
    [Theory]
    [InlineData("closed", false, 4, 0)]
    [InlineData("closed", true, 5, -50)]
    [InlineData("lost", false, 4, 0)]
    [InlineData("stuck", false, 5, 0)]
    [InlineData("won", false, 5, -50 + BonusPopup.GemsOfWin)]
    public void BoughtMovesOfWhichNoneWasMadeArePaidBack(string end, bool hasMoved, int lives, int gems)
    {
        Start();
        Player.gemCount = 60;
        LevelDeal.Begin(new Board());
        LevelDeal.Move();
        LevelDeal.OfferMoves();
        // The gems are taken first, and GoOn is then told the price, so that the deal knows what
        // to pay back.
        Player.Receive(RewardType.CurrencyGem, -50);
        LevelDeal.GoOn(50);
        if (hasMoved) LevelDeal.Move();
        if (end == "lost") LevelDeal.Lose();
        if (end == "stuck") LevelDeal.GiveBack();
        if (end == "won") LevelDeal.Win();
        // For "closed" neither an end nor Close is called, as when the window goes away.
        if (end != "closed") LevelDeal.Close();
        // The gems were changed directly, so they are saved before the running game is thrown
        // away.
        PlayerFiles.Save();
        Start();
        // Killed without a further move, the 50 gems return and the life is lost. After a move the
        // gems are spent and the life is kept. A board that is stuck gives back both, and a win
        // keeps the price and adds its own gems.
        Assert.Equal((lives, 60 + gems), (Player.stamina.count, Player.gemCount));
    }

    /// <summary>Members pay less once a day, which nobody has used up with moves that were paid back.</summary>
    [Fact]
    public void MovesThatWerePaidBackAreAsCheapAsBefore()
    {
        Start();
        var gems = Player.gemCount;
        LevelDeal.Begin(new Board());
        LevelDeal.Move();
        SeniorMemberManager.UseDiscount(Player);
        // The price is only told to the deal here and not taken from the player, so paying it back
        // shows as gems above the number at the start.
        LevelDeal.GoOn(PopupGameOutOfMoves.DiscountPrice);
        Start();
        Assert.Equal((gems + PopupGameOutOfMoves.DiscountPrice, ""), (Player.gemCount, Player.nextDiscountOutOfMoveTime));
    }

    /// <summary>Nobody keeps wins in a row by closing the window in a level that goes badly.</summary>
    [Theory]
    [InlineData(false, 3, 1)]
    [InlineData(true, 0, 0)]
    public void ClosingTheGameAfterTheFirstMoveEndsWinsInARow(bool hasMoved, int tree, int quest)
    {
        Start();
        Player.WinStreakCount = 3;
        var streak = (QuestLevelFinish)QuestPool.Instance.GetQuestConfig("streak-2")!.CreateQuestInstance();
        streak.currentCount = 1;
        Player.questData.allQuest = [streak];
        // Streak and quest have to be in the save, since the next Start reads them from there.
        PlayerFiles.Save();
        LevelDeal.Begin(new Board());
        if (hasMoved) LevelDeal.Move();
        Start();
        // Without a move both streaks stay at 3 and 1. One move is enough to end them, yet no lost
        // level is counted.
        Assert.Equal((tree, quest, 0), (Player.WinStreakCount, ((QuestLevelFinish)Player.questData.allQuest.Single()).currentCount, Player.tempData.loseLevelCount));
    }

    /// <summary>A life that went with the window comes back as soon as one that went with a button.</summary>
    [Fact]
    public void TheLifeOfAClosedGameHasBeenComingBackSince()
    {
        Start();
        LevelDeal.Begin(new Board());
        LevelDeal.Move();
        LevelDeal.OfferMoves();
        // Start is taken apart here, so that 20 minutes pass between the end of one run and the
        // loading of the next. With 600 seconds left of 30 minutes, the life has been coming back
        // since the first run and not since loading.
        Restart();
        WallClock.Set(Noon.AddMinutes(20));
        Load();
        Assert.Equal((600, 4), (Player.stamina.GetRemainingTime(), Player.stamina.count));
    }

    [Fact]
    public void AWinIsPaidWholeAndOnceAlsoBesideTheRoad()
    {
        Start();
        Player.match3Data.level = 21;
        // Gathered in a level that was given up.
        Player.collectorData.itemCountTmp = 5;
        var (coins, gems, stars) = (Player.cointCount, Player.gemCount, UserModel.Current!.StarInfo.Star);
        Win(new Board(), gathered: 7);
        Win(new Board { IsBesideRoad = true });
        // Kept before the Start, and so the result of the second win, the one beside the road.
        var won = LevelDeal.Won!;
        Start();
        // Only the win on the road raises the level. The 5 gathered before are dropped, so 7 are
        // counted and not 12.
        Assert.Equal((22, 2, 7), (Player.match3Data.level, Player.mainLevel, Player.collectorData.itemCount));
        // Each of the two wins pays 200 coins, the highest amount raised, and 3 stars.
        Assert.Equal((coins + 400, gems + 2, stars + 6), (Player.cointCount, Player.gemCount, UserModel.Current!.StarInfo.Star));
        Assert.Equal((null, 3, 2), (won.Pig, won.Stars, Player.WinStreakCount));
        Assert.InRange(Player.piggyBankData.gemCount, 8, 10);
    }

    /// <summary>Also when a board says twice that it begins, and whatever is touched at its end. Levels beside the road have no number to tell.</summary>
    [Theory]
    [InlineData("won", false, "level_start level_complete")]
    [InlineData("lost", false, "level_start level_fail")]
    [InlineData("stuck", false, "level_start level_fail")]
    [InlineData("left", false, "level_start")]
    [InlineData("won", true, "")]
    public void EachAttemptIsMeasuredOnce(string end, bool isBesideRoad, string told)
    {
        Start();
        var board = new Board { IsBesideRoad = isBesideRoad };
        // The second Begin and the second end must not be measured again.
        for (var i = 0; i < 2; i++) LevelDeal.Begin(board);
        if (end != "left") LevelDeal.Move();
        for (var i = 0; i < 2; i++)
        {
            if (end == "won") LevelDeal.Win();
            else if (end == "lost") LevelDeal.Lose();
            else if (end == "stuck") LevelDeal.GiveBack();
            else LevelDeal.Close();
        }
        // Other lines may begin with level_ too, so only these three names are compared. The name
        // is the second word of a line.
        string[] names = ["level_start", "level_complete", "level_fail"];
        Assert.Equal(told, string.Join(' ', ServiceDiary.Lines.Where(static line => line.StartsWith("analytics: level_", StringComparison.Ordinal))
            .Select(static line => line.Split(' ')[1]).Where(names.Contains)));
    }

    /// <summary>Pieces may still be on their way to the last goal.</summary>
    [Fact]
    public void ALevelThatWasGivenUpIsNotWonAnyMore()
    {
        Start();
        LevelDeal.Begin(new Board());
        LevelDeal.Move();
        LevelDeal.Lose();
        // A win after the loss changes nothing: the level stays 1, the life is gone and no win is
        // kept.
        LevelDeal.Win();
        Assert.Equal((1, 4, true), (Player.match3Data.level, Player.stamina.count, LevelDeal.Won is null));
    }

    /// <summary>The window was closed in place of the advert.</summary>
    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 0)]
    public void AnAdvertThatWasWatchedToItsEndPaysAtTheNextStart(bool isWatched, int gems)
    {
        Start();
        var before = Player.gemCount;
        // The claim is opened before the advert is watched, and Earn makes it payable. The two
        // starts below must pay it once, or not at all if it was not earned.
        var claim = Deals.Open(AdvertisementManager.ClaimOf(new("watched", (RewardType.CurrencyGem, 3))));
        if (isWatched) Deals.Earn(claim);
        for (var i = 0; i < 2; i++) Start();
        Assert.Equal(before + gems, Player.gemCount);
    }

    /// <summary>A newer game may know kinds of deals that this one does not.</summary>
    [Fact]
    public void WhatNobodyKnowsStaysOpen()
    {
        Start();
        Deals.Open(new() { kind = "of a newer game", what = "7", pays = [new() { type = RewardType.CurrencyGem, count = 3 }] });
        Start();
        // The unknown deal comes back from the save with its payment whole, neither paid nor
        // thrown away.
        Assert.Equal(("7", 3), (Player.deals.Single().what, Player.deals[0].pays[0].count));
    }

    /// <summary>
    /// Plays a level to its win. What is gathered is added after Begin, which clears the remains of
    /// an earlier level. The second Win must pay nothing, and of the three amounts raised the
    /// highest counts, also when a lower one follows.
    /// </summary>
    private static void Win(Board board, int gathered = 0)
    {
        LevelDeal.Begin(board);
        Player.collectorData.itemCountTmp += gathered;
        LevelDeal.Move();
        LevelDeal.Win();
        LevelDeal.Win();
        LevelDeal.Raise(170);
        LevelDeal.Raise(200);
        LevelDeal.Raise(190);
    }

    /// <summary>
    /// Brings a level without moves to the moment named by the answer. An answer that no line below
    /// knows, such as "out of moves", leaves the offer open.
    /// </summary>
    private void OfferMoves(string answer)
    {
        (Platform.Adverts, Platform.Mediation) = (adverts, new MediationStandIn());
        var manager = AdvertisementManager.Instance!;
        Steps(60);
        adverts.Delay = 10;
        LevelDeal.OfferMoves();
        // Refusing comes before the advert here, so the life is lost, while an advert still being
        // watched for more moves keeps it.
        if (answer == "behind an advert") LevelDeal.RefuseMoves();
        if (answer is "watching" or "bored" or "behind an advert") manager.ShowRewardedAd(null, static () => { });
        Steps(1);
        // Makes sure that the game is really killed with the advert in front, or without one.
        Assert.Equal(answer is "watching" or "bored" or "behind an advert", AdvertisementManager.IsInFront);
        // It does not begin, and gives up.
        if (answer == "bored") Steps(600);
        if (answer == "helped") LevelDeal.GoOn();
        if (answer == "refused") LevelDeal.Lose();
    }

    /// <summary>The last run was killed.</summary>
    private static void Start()
    {
        Restart();
        QuestPool.Instance.BuildDictionary();
        Load();
    }

    /// <summary>
    /// The saved model is loaded first, and the user is set up from it afterwards.
    /// </summary>
    private static void Load()
    {
        Model.Instance.Load();
        GameManager_N.Instance!.InitUser();
    }

    /// <summary>
    /// The least that LevelDeal needs of a board: no goals, a fixed bonus and stars, and each
    /// booster accepted. More moves have no effect here, since the tests make moves by calling
    /// LevelDeal.Move.
    /// </summary>
    private sealed class Board : ILevelEngine
    {
        public IReadOnlyList<LevelGoal> Goals => [];
        public int WinBonus => 150;
        public int WinStars => 3;
        public bool TakesLives { get; init; } = true;
        public bool IsBesideRoad { get; init; }
        public void AddMoves(int count) { }
        public bool TakeHeadStart(HeadStartBoosterType type) => true;
    }
}
