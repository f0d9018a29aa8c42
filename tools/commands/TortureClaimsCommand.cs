using System.IO;
using System.Threading;
using Dressup;
using Velvet.Activities;
using Velvet.Services;
using Velvet.Sessions;
using Velvet.Shop;
using Velvet.Tools.Torture;

namespace Velvet.Tools.Commands;

/// <summary>
/// Proves that what is claimed, drawn or broken open at home is paid exactly once, wherever the game is killed.
/// Chance and clock are set for each claim, so the same evening can be lived again: a record is right when that evening has a moment between two claims like it.
/// </summary>
public sealed class TortureClaimsCommand : ICommand
{
    private const int Kills = 100;

    /// <summary>Claims of one life.</summary>
    private const int LongestLife = 52;

    /// <summary>Milliseconds.</summary>
    private const double LongestClaim = 25;

    private const int FirstGems = 100_000;
    private const int Level = 30;
    private const int SpinPrice = 50, SlotsPrice = 10;

    private static readonly DateTime FirstDay = new(2026, 10, 2, 9, 0, 0);

    /// <summary>Each changes the record with one save, or not at all.</summary>
    private static readonly (string Name, Action<PlayerData> Do)[] Claims =
    [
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
            player.start = 3600;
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
    ];

    public string Name => "torture-claims";

    public string Help => "kills a game 100 times while it claims presents, turns the wheel and breaks pigs; each must have been paid exactly once";

    public int Run(string[] args)
    {
        if (args is [var given]) return ClaimOn(given);

        var folder = Directory.CreateTempSubdirectory("velvet-torture-").FullName;
        Begin(folder);
        var (random, right, claims) = (new Random(), 0, 0);
        for (var kill = 1; kill <= Kills; kill++)
        {
            var before = Directory.CreateTempSubdirectory("velvet-torture-").FullName;
            FileUtil.CopyDirectory(folder, before);
            DoomedGame.Kill(Name, folder, TimeSpan.FromMilliseconds(random.NextDouble() * LongestClaim), random.Next(1, LongestLife));
            Load(folder);
            DoomedGame.OpenStore();
            var found = Tell(PlayerData.current!);
            if (LiveAgain(before, found) is { } moment) (right, claims) = (right + 1, claims + moment);
            else Console.Error.WriteLine($"Kill {kill}: no moment between two claims is like {found}");
            Directory.Delete(before, recursive: true);
        }
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"{right} of {Kills} restarts found each of {claims} claims paid once.");
        return right == Kills ? 0 : 1;
    }

    private static void Take(Deal? deal, int times = 1)
    {
        if (deal is not null) Deals.CarryOut(deal, times);
    }

    /// <summary>After how many claims the same life looks like this; none when it never does.</summary>
    private static int? LiveAgain(string folder, string found)
    {
        var player = Load(folder);
        for (var claim = 0; claim <= LongestLife; claim++)
        {
            if (Tell(player) == found) return claim;
            ClaimNext(player);
        }
        return null;
    }

    /// <summary>All that claims give, and all that tells they were made.</summary>
    private static string Tell(PlayerData player) => string.Join(' ',
    [
        player.cointCount, player.gemCount, .. player.match3Data.ingameBooster, .. player.match3Data.headStartBoosterCounts,
        player.currentDailyBonusDay, player.currentReward_Pack, player.freeGemAdCounter, player.PlaySlotsNumber, player.collectorData.claimedPacks.Length, player.WinStreakCount,
        .. TellOfHouse(UserModel.Current!),
        player.piggyBankData.level, player.piggyBankData.gemCount, player.creditedPurchases.Length, player.questData.allQuest.Count(static quest => quest.Claimed()),
    ]);

    /// <summary>Letters are paid in the record, but what else is in them lies in the house, and answers to them in a file of their own.</summary>
    private static IEnumerable<int> TellOfHouse(UserModel user) =>
    [
        user.StarInfo.Star, user.GetProp(PropsType.Spoon, correct: false), MailManager.current.MailDatas.Count,
        JxJSON.Deserialize(Files.ReadText(Folders.PlayerData + "/jxgs.bin"), omitError: true)?.count ?? 0,
    ];

    /// <summary>The server has sent it just now.</summary>
    private static void TakeLetter(PlayerData player, string award)
    {
        var letter = JxJSONObject.CreateDict();
        (letter["id"], letter["attachment"]) = ($"letter-{player.countgameover}", award);
        MailManager.current.AddMail(MailData.CreateMailFromServer(letter));
        MailManager.current.Claim(MailManager.current.GetMailData(letter["id"]!.s)!);
    }

    private static void Begin(string folder)
    {
        var player = Load(folder);
        (player.gemCount, player.match3Data.level, player.countgameover) = (FirstGems, Level, 0);
        Model.Instance.Save();
    }

    private static PlayerData Load(string folder)
    {
        World.Begin();
        WallClock.Set(FirstDay);
        QuestPool.Instance.BuildDictionary();
        DoomedGame.Load(folder);
        QuestUtility.UpdateQuestList();
        // Its silence lets all answers wait.
        GameServerHelper.Server = new GameServerStandIn { Mood = StandInMood.NotReady };
        PropConfig.Current.Init();
        GameManager_N.Instance!.InitUser();
        return PlayerData.current!;
    }

    /// <summary>One claim after the other, as fast as it can.</summary>
    private static int ClaimOn(string folder)
    {
        var player = Load(folder);
        for (var claim = 0; claim < LongestLife; claim++)
        {
            Console.WriteLine(Claims[player.countgameover % Claims.Length].Name);
            ClaimNext(player);
        }
        Thread.Sleep(Timeout.Infinite);
        return 0;
    }

    /// <summary>The record itself counts them, with the save of each.</summary>
    private static void ClaimNext(PlayerData player)
    {
        var number = player.countgameover++;
        JxRandom.Randomize(number);
        WallClock.Set(FirstDay.AddHours(3 * number));
        Claims[number % Claims.Length].Do(player);
    }

    /// <summary>Buys it, and waits until the store has delivered. One that was paid just before the last kill is empty by now.</summary>
    private static void Break(PlayerData player)
    {
        DoomedGame.OpenStore();
        if (!PiggyBankUtility.CanSmash()) return;
        var bought = player.creditedPurchases.Length;
        IAPManager.Instance!.PurchaseButtonClick(PiggyBankUtility.GetIapProductId(), null, null);
        while (player.creditedPurchases.Length == bought) World.Step();
    }
}
