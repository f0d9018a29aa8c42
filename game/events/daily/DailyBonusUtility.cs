using System.Runtime.CompilerServices;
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

    /// <summary>The days that are measured, counted from 1.</summary>
    private static readonly int[] MeasuredDays = [3, 5, 7];

    /// <summary>Today's has not been taken.</summary>
    private static bool IsDue => PlayerData.current is { } player && !PlayerDay.Has(player, static player => DateTimeUtility.Get(player.lastReceiveDailyBonusTime));

    [ModuleInitializer]
    internal static void Register() => Deals.Add(new(Source) { Pay = Pay, Waits = true });

    /// <summary>It is offered only while it could be doubled.</summary>
    public static bool Available() => AdvertisementManager.IsRewardedVideoAvailable && IsDue;

    /// <summary>From 0.</summary>
    public static int GetCurrentDay() => Math.Clamp(PlayerData.current?.currentDailyBonusDay ?? 0, 0, Days.Count - 1);

    /// <summary>The bonus that can be taken: the one that was shown before and is still there, or that of today. However late it is taken, it stays what it is.</summary>
    public static Deal? Note()
    {
        if (Deals.Find(Source) is { } shown) return shown;
        if (!IsDue) return null;
        return Deals.Open(new() { kind = Source, day = DateTimeUtility.ToText(PlayerDay.Now(PlayerData.current!)), pays = Deal.Note(Days[GetCurrentDay()]) });
    }

    /// <summary>The bonus of a day is taken; the next one comes with another day.</summary>
    public static void SaveLastReceiveTimeAsPresent(string day) => PlayerData.current!.lastReceiveDailyBonusTime = day;

    public static void IncreaseCurrentDay() => PlayerData.current!.currentDailyBonusDay = (GetCurrentDay() + 1) % Days.Count;

    /// <summary>It was the bonus of the day on which it was shown, whatever day it is by now.</summary>
    private static Pack Pay(PlayerData player, Deal bonus, int times)
    {
        // A clock that was ahead has shown it for a day that is still to come: it is today's.
        var now = PlayerDay.Now(player);
        SaveLastReceiveTimeAsPresent(DateTimeUtility.Get(bonus.day) > now ? DateTimeUtility.ToText(now) : bonus.day);
        if (MeasuredDays.Contains(GetCurrentDay() + 1)) Tracker.LogEvent($"daily_bonus_d{GetCurrentDay() + 1}");
        IncreaseCurrentDay();
        return bonus.Credit(player, times);
    }
}
