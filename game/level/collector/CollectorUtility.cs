using System.Runtime.CompilerServices;
using Velvet.Popups;

namespace Velvet.Levels;

/// <summary>For two days the pieces of one colour are gathered, on all boards; then there is a pause, and the colour is drawn anew.</summary>
public static class CollectorUtility
{
    public const int expiredDuration = 172800;

    /// <summary>The pause between two events.</summary>
    public const int delayTime = 1800;

    private const string Source = "collector", AnotherKind = "another-collector";

    public static IReadOnlyList<CollectorCheckpoint> CollectorCheckpoint { get; } =
    [
        Coins(50, 100),
        Minutes(150, RewardType.CurrencyStaminaInf, 10),
        Minutes(500, RewardType.StartBoosterRocketInfi, 10),
        Coins(700, 200),
        Coins(1000, 400),
        Minutes(1500, RewardType.StartBoosterBombInfi, 15),
        new(1800, RewardType.IngameBoosterHammer, 1, "collector.hammer"),
        Minutes(2500, RewardType.StartBoosterMoveInfi, 15),
        new(2800, RewardType.IngameBoosterBomb, 3, ("collector.bombs", 3)),
        new(3000, RewardType.IngameBoosterLighting, 3, ("collector.lightnings", 3)),
        new(3400, RewardType.CurrencyGem, 5, ("collector.gems", 5)),
        Coins(3800, 500),
        Minutes(4500, RewardType.CurrencyStaminaInf, 30),
        Minutes(5500, RewardType.StartBoosterBombInfi, 10),
        new(6000, RewardType.IngameBoosterHammer, 3, ("collector.hammers", 3)),
        Minutes(7000, RewardType.StartBoosterMoveInfi, 15),
        Coins(8000, 1000),
        new(8500, RewardType.CurrencyGem, 10, ("collector.gems", 10)),
        Minutes(9500, RewardType.StartBoosterRocketInfi, 15),
        Coins(11000, 2000),
    ];

    /// <summary>What is gathered in the running level is not the event's yet.</summary>
    private static readonly TimedPart<PlayerCollectorData> Event = new(
        nameof(PlayerCollectorData.colorType),
        nameof(PlayerCollectorData.itemCount),
        nameof(PlayerCollectorData.claimedItemCount),
        nameof(PlayerCollectorData.claimedPackIndex),
        nameof(PlayerCollectorData.claimedPacks),
        nameof(PlayerCollectorData.sliderCanMove),
        nameof(PlayerCollectorData.collectorExpiredTime))
    {
        Kind = TimeKind.Event,
        Own = static data => data.time,
        Time = static data => Lasting.Until(data.collectorExpiredTime, expiredDuration),
        Rest = static _ => PayWhatIsLeft(),
    };

    private static PlayerCollectorData Data => PlayerData.current!.collectorData;

    [ModuleInitializer]
    internal static void Register()
    {
        Deals.Add(new(AnotherKind)
        {
            Pay = static (_, _, _) =>
            {
                ResetCollectorData();
                return new(AnotherKind);
            },
        });
        Endings.Watch(static () => _ = Available());
    }

    /// <summary>The last checkpoint that a count has reached; -1 before the first one.</summary>
    public static int GetPackIndex(int count) => CollectorCheckpoint.TakeWhile(checkpoint => checkpoint.point <= count).Count() - 1;

    /// <summary>Where a checkpoint lies on the track, from 0 to 1.</summary>
    public static float GetProgress(int index) => (index + 1f) / CollectorCheckpoint.Count;

    /// <summary>Seconds until the event ends, 0 in the pause after it. Whoever asks later begins the next one.</summary>
    public static float GetRemainingTimeInSeconds()
    {
        if (Event.Left(Data) is > 0 and var left) return left;
        if (Data.collectorExpiredTime.Length > 0)
        {
            PayWhatIsLeft();
            if (DateTimeUtility.CompareUtcNow(Data.collectorExpiredTime) is >= 0 and < delayTime) return 0;
            Event.SetAside(Data);
            Data.GenerateCollectorData();
        }
        SaveExpireTime();
        return expiredDuration;
    }

    public static void SaveExpireTime() => Data.collectorExpiredTime = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddSeconds(expiredDuration));
    public static void ResetExpireTime() => Data.collectorExpiredTime = "";

    /// <summary>A new event begins at once; the caller saves. Presents that were reached and not taken are the player's all the same.</summary>
    public static void ResetCollectorData()
    {
        PayWhatIsLeft();
        Data.GenerateCollectorData();
        SaveExpireTime();
    }

    /// <summary>Another event, for an advert.</summary>
    public static Deal NewClaim() => new() { kind = AnotherKind };

    public static bool Available() => PlayerData.GetLevel() >= PlayerCollectorData.match3LevelToShow && GetRemainingTimeInSeconds() > 0;

    public static bool IsClaimable() => Enumerable.Range(0, CollectorCheckpoint.Count).Any(CanClaim);

    public static bool CanClaim(int index) => !Data.claimedPacks.Contains(index) && Data.itemCount >= CollectorCheckpoint[index].point;

    /// <summary>How far the way to the next checkpoint is done.</summary>
    public static float GetCheckpointProgress() => Data.CountValue / Data.TargetCountValue;

    /// <summary>Gives what lies at a checkpoint, once, in one save. None when it is not reached or was taken.</summary>
    public static Pack? Claim(int index)
    {
        if (!CanClaim(index)) return null;
        var pack = new Pack(Source, (CollectorCheckpoint[index].type, CollectorCheckpoint[index].count));
        pack.Credit(PlayerData.current!);
        Data.Claim(index);
        Model.Instance.Save();
        return pack;
    }

    /// <summary>A present that was reached is the player's, also when it was not opened in time.</summary>
    private static void PayWhatIsLeft()
    {
        int[] left = [.. Enumerable.Range(0, CollectorCheckpoint.Count).Where(CanClaim)];
        foreach (var index in left) Data.Claim(index);
        Endings.Pay(PlayerData.current!, "collector.title", new(Source, [.. left.Select(static index => (CollectorCheckpoint[index].type, CollectorCheckpoint[index].count))]));
    }

    private static CollectorCheckpoint Coins(int point, int count) => new(point, RewardType.CurrencyCoin, count, ("collector.coins", count));
    private static CollectorCheckpoint Minutes(int point, RewardType type, int minutes) => new(point, type, 60 * minutes, ("collector.minutes", minutes));
}
