using Velvet.Adverts;
using Yq.Tracker;

namespace Velvet.Activities;

/// <summary>One bonus for each day that the player comes, along a circle of seven. Days away change nothing about it.</summary>
public static class DailyBonusUtility
{
    /// <summary>The level from which it is offered.</summary>
    public const int levelUnlock = 2;

    private const string Source = "daily-bonus";

    public static readonly IReadOnlyList<Pack> Days =
    [
        new(Source, (RewardType.CurrencyCoin, 300)),
        new(Source, (RewardType.CurrencyGem, 10)),
        new(Source, (RewardType.StartBoosterMove, 2)),
        new(Source, (RewardType.IngameBoosterLighting, 2)),
        new(Source, (RewardType.CurrencyCoin, 1000)),
        new(Source, (RewardType.IngameBoosterHammer, 2), (RewardType.CurrencyStaminaInf, 1800)),
        new(Source, (RewardType.CurrencyGem, 50)),
    ];

    /// <summary>Those that are measured, counted from 1.</summary>
    private static readonly int[] MeasuredDays = [3, 5, 7];

    /// <summary>Today's has not been taken. With the clock set back nothing is due until it has caught up.</summary>
    private static bool IsDue
    {
        get
        {
            if (PlayerData.current is not { } player) return false;
            var (last, now) = (DateTimeUtility.Get(player.lastReceiveDailyBonusTime), DateTimeUtility.GetNow());
            return player.lastReceiveDailyBonusTime.Length == 0 || (last < now && last.Date != now.Date);
        }
    }

    /// <summary>It is offered only while it could be doubled.</summary>
    public static bool Available() => AdvertisementManager.IsRewardedVideoAvailable && IsDue;

    /// <summary>From 0.</summary>
    public static int GetCurrentDay() => Math.Clamp(PlayerData.current?.currentDailyBonusDay ?? 0, 0, Days.Count - 1);

    public static void SaveLastReceiveTimeAsPresent() => PlayerData.current!.lastReceiveDailyBonusTime = DateTimeUtility.ToText(DateTimeUtility.GetNow());

    public static void IncreaseCurrentDay() => PlayerData.current!.currentDailyBonusDay = (GetCurrentDay() + 1) % Days.Count;

    /// <summary>Gives today's bonus and goes on to the next, in one save. None when it has been taken already.</summary>
    public static Pack? Claim(int multiplier)
    {
        if (!IsDue) return null;
        var day = GetCurrentDay();
        var bonus = Days[day].Times(multiplier);
        bonus.Credit(PlayerData.current!);
        SaveLastReceiveTimeAsPresent();
        IncreaseCurrentDay();
        Model.Instance.Save();
        if (MeasuredDays.Contains(day + 1)) Tracker.LogEvent($"daily_bonus_d{day + 1}");
        return bonus;
    }
}
