using System.IO;
using Dressup;
using Velvet.Activities;
using Velvet.Adverts;
using Velvet.Popups;
using Velvet.Services;
using Velvet.Sessions;
using Velvet.Shop;

namespace Velvet.Tools.Torture;

/// <summary>
/// What is claimed, drawn or broken open at home, for nothing, for an advert and for money. Chance and clock are set for each claim, so the same evening can be
/// lived again: a record is right when it is as that evening leaves it before the last claim, or after it.
/// </summary>
internal sealed class ClaimTorment() : Torment("claims", 260)
{
    private const int FirstGems = 100_000;
    private const int Level = 30;
    private const int SpinPrice = 50, SlotsPrice = 10;

    private static readonly DateTime FirstDay = new(2026, 10, 2, 9, 0, 0);

    /// <summary>Each changes the record with one save, or not at all.</summary>
    private static readonly (string Name, Action<PlayerData> Do)[] Claims =
    [
        ("A new day", static player =>
        {
            // What the old day still owes is paid with the first save of the new one.
            _ = RewardOnlineBonusUtility.Online;
            Model.Instance.Save();
        }),
        ("A bonus of the day", static _ => Take(DailyBonusUtility.Note(), times: 2)),
        ("A free turn of the wheel", static _ => SpinUtility.TurnFree(WallClock.Now)),
        ("A paid turn of the wheel", static _ => SpinUtility.TurnFor(SpinPrice)),
        ("A turn for an advert", static _ => Take(Deals.Open(SpinUtility.NewClaim()))),
        ("A run of the slots", static _ => SlotsUtility.Draw(SlotsPrice)),
        ("A present of the collector", static player =>
        {
            var data = player.collectorData;
            if (data.claimedPacks.Length == CollectorUtility.CollectorCheckpoint.Count) data.GenerateCollectorData();
            data.itemCount += 11_000;
            for (var pack = 0; pack < CollectorUtility.CollectorCheckpoint.Count; pack++)
                if (CollectorUtility.Claim(pack) is not null) return;
        }),
        ("A parcel below the tree", static player =>
        {
            for (var wins = 0; wins < 2; wins++) ChristmasPanel.ChristmasEventUtility.CountWin(player);
            ChristmasPanel.ChristmasEventUtility.Claim(1);
        }),
        ("A present for time played", static player =>
        {
            // The day has to have begun: an hour of the old one would be paid without a save.
            if (RewardOnlineBonusUtility.Online < 3600) player.start = 3600;
            Take(RewardOnlineBonusUtility.Note());
        }),
        ("Free gems", static player =>
        {
            if (FreeGemAdsUtility.GetCurrentRewardCount().type is not FreeGemType.IAP)
            {
                Take(Deals.Open(FreeGemAdsUtility.NewClaim()));
                return;
            }
            FreeGemAdsUtility.PassPurchase(player);
            Model.Instance.Save();
        }),
        ("The reward of a chapter", static player =>
        {
            player.dressupData.owedChapterId = "first-glow";
            DecorCompletedReward.Grant(2);
        }),
        ("A quest", static _ =>
        {
            QuestUtility.Start();
            for (var wins = 0; wins < 4; wins++) GlobalEventObserver.InvokeFinishLevelEvent(true, 9);
            QuestUtility.Claim(0);
        }),
        ("A chest", static _ => QuestUtility.OpenChest(0)),
        ("Coins in a letter", static player => TakeLetter(player, "Diamond-0-100")),
        ("A star in a letter", static player => TakeLetter(player, "Star-0-1")),
        ("A spoon in a letter", static player => TakeLetter(player, "Prop-Spoon-1")),
        ("A pig is fed", static player =>
        {
            PiggyBankUtility.OnStash(PiggyBankUtility.GetSmashRange(player.piggyBankData.level).max);
            Model.Instance.Save();
        }),
        ("A pig is broken", Break),
        ("Gems for an advert", static _ => Take(Deals.Open(AdvertisementManager.ClaimOf(new("free-gifts", (RewardType.CurrencyGem, 2)))))),
        ("A spoon for an advert", static _ => Take(Deals.Open(new() { kind = "wand", what = $"{PropsType.Spoon}" }))),
        ("An hour without adverts", static _ => Take(Deals.Open(new() { kind = "remove-ads-1h" }))),
        ("Another event of the collector", static _ => Take(Deals.Open(CollectorUtility.NewClaim()))),
        ("Lives without end that have waited for their gift", static player =>
        {
            Endings.Pay(player, "collector.title", new("collector", (RewardType.CurrencyCoin, 100), (RewardType.CurrencyStaminaInf, 600)));
            Endings.Take(player, player.endings);
        }),
        ("What an older game owes", static player =>
        {
            (player.owedCoins, player.owedGems, player.starsWon, player.mapDues) = (170, 1, 3, [$"prop:Spoon={UserModel.Current!.GetProp(PropsType.Spoon, correct: true) + 1}"]);
            player.UpdateUserData();
            Model.Instance.Save();
            GameManager_N.Instance!.InitUser();
        }),
    ];

    /// <summary>A copy of the player's folder as the last start has left it, in which the claims are made again.</summary>
    private string? evening;

    /// <summary>How often the game was killed in each claim.</summary>
    private readonly int[] cuts = new int[Claims.Length];

    /// <summary>The claim with which the next run begins.</summary>
    private int next;
    private int before, after;

    protected override int Steps => Claims.Length;
    protected override int LongestStep => 45;

    protected override string Sums
    {
        get
        {
            Directory.Delete(evening!, recursive: true);
            return $"{PlayerData.current!.countgameover} claims of {Claims.Length} kinds, each cut off {cuts.Min()} to {cuts.Max()} times: "
                + $"{before} had not been paid yet, {after} had.";
        }
    }

    /// <summary>The claims come in turn, and each run goes on where the last one was killed.</summary>
    protected override int StepToCut(int kill) => (kill + Claims.Length - next) % Claims.Length + 1;

    protected override void Play(string folder, Action<string> say)
    {
        var player = Load(folder);
        while (true)
        {
            say(Claims[player.countgameover % Claims.Length].Name);
            ClaimNext(player);
        }
    }

    protected override string? FindFault(string folder, string[] said)
    {
        Load(folder);
        DoomedGame.OpenStore();
        var found = Tell(PlayerData.current!);
        next = PlayerData.current!.countgameover % Claims.Length;
        evening ??= Directory.CreateTempSubdirectory("velvet-torture-").FullName;
        var player = Load(evening);
        for (var claim = 1; claim < said.Length; claim++) ClaimNext(player);
        cuts[player.countgameover % Claims.Length]++;
        var expected = Tell(player);
        var isPaid = found != expected;
        if (isPaid) ClaimNext(player);
        var isRight = !isPaid || found == Tell(player);
        if (isRight && isPaid) after++;
        else if (isRight) before++;
        FileUtil.CopyDirectory(folder, evening, sync: true);
        return isRight ? null : $"{found} after {expected}";
    }

    private static void Take(Deal? deal, int times = 1)
    {
        if (deal is not null) Deals.CarryOut(deal, times);
    }

    /// <summary>All that claims give, and all that tells they were made.</summary>
    private static string Tell(PlayerData player) => string.Join(' ',
    [
        player.cointCount, player.gemCount, .. player.match3Data.ingameBooster, .. player.match3Data.headStartBoosterCounts,
        player.endings.Length, player.currentDailyBonusDay, player.currentReward_Pack, player.freeGemAdCounter, player.PlaySlotsNumber,
        player.collectorData.claimedPacks.Length, player.WinStreakCount, player.removeAds1dCount,
        .. TellOfHouse(UserModel.Current!),
        player.piggyBankData.level, player.piggyBankData.gemCount, player.creditedPurchases.Length, player.questData.allQuest.Count(static quest => quest.Claimed()),
    ]);

    /// <summary>Letters are paid in the record, but what else is in them lies in the house, and answers to them in a file of their own.</summary>
    private static IEnumerable<int> TellOfHouse(UserModel user) =>
    [
        user.StarInfo.Star, user.GetProp(PropsType.Spoon, correct: false), MailManager.current.MailDatas.Count,
        JxJSON.Deserialize(Files.ReadText(Folders.PlayerData + "/jxgs.bin"), omitError: true)?.count ?? 0,
    ];

    /// <summary>Takes a letter that the server has just sent.</summary>
    private static void TakeLetter(PlayerData player, string award)
    {
        var letter = JxJSONObject.CreateDict();
        (letter["id"], letter["attachment"]) = ($"letter-{player.countgameover}", award);
        MailManager.current.AddMail(MailData.CreateMailFromServer(letter));
        MailManager.current.Claim(MailManager.current.GetMailData(letter["id"]!.s)!);
    }

    private static PlayerData Load(string folder)
    {
        World.Begin();
        WallClock.Set(FirstDay);
        QuestPool.Instance.BuildDictionary();
        DoomedGame.Load(folder);
        // What the start settles belongs to the day of the last claim.
        WallClock.Set(TimeOf(Math.Max(PlayerData.current!.countgameover - 1, 0)));
        QuestUtility.UpdateQuestList();
        // The server is silent, so that all answers to letters wait in their file.
        GameServerHelper.Server = new GameServerStandIn { Mood = StandInMood.NotReady };
        PropConfig.Current.Init();
        GameManager_N.Instance!.InitUser();
        var player = PlayerData.current!;
        if (player.match3Data.level >= Level) return player;
        (player.gemCount, player.match3Data.level) = (FirstGems, Level);
        PlayerFiles.Save();
        return player;
    }

    /// <summary>Makes the next claim. The record counts them, so that the number is saved together with what the claim gives.</summary>
    private static void ClaimNext(PlayerData player)
    {
        var number = player.countgameover++;
        JxRandom.Randomize(number);
        WallClock.Set(TimeOf(number));
        Claims[number % Claims.Length].Do(player);
    }

    /// <summary>A day for each round, so that midnight never lies between two saves of a claim.</summary>
    private static DateTime TimeOf(int claim) => FirstDay.AddDays(claim / Claims.Length).AddMinutes(30 * (claim % Claims.Length));

    /// <summary>Buys the pig, and waits until the store has delivered it. One that was paid just before the last kill is empty by now.</summary>
    private static void Break(PlayerData player)
    {
        DoomedGame.OpenStore();
        if (!PiggyBankUtility.CanSmash()) return;
        var bought = player.creditedPurchases.Length;
        IAPManager.Instance!.PurchaseButtonClick(PiggyBankUtility.GetIapProductId(), null, null);
        while (player.creditedPurchases.Length == bought) World.Step();
    }
}
