using System.Runtime.CompilerServices;

namespace Velvet.Activities;

/// <summary>When the wheel can be turned, what stands on it, and what a turn gives.</summary>
public static class SpinUtility
{
    /// <summary>The level from which it stands at home.</summary>
    public const int levelUnlock = 10;

    private const string Source = "spin";
    private const int HoursBetweenAdverts = 4;

    /// <summary>In the order in which they come below the pointer.</summary>
    public static readonly IReadOnlyList<Pack> Segments =
    [
        new(Source, (RewardType.CurrencyGem, 100)),
        new(Source, (RewardType.IngameBoosterLighting, 1)),
        new(Source, (RewardType.StartBoosterMove, 1)),
        new(Source, (RewardType.IngameBoosterHammer, 1)),
        new(Source, (RewardType.StartBoosterBomb, 1)),
        new(Source, (RewardType.IngameBoosterBomb, 1)),
        new(Source, (RewardType.StartBoosterRocket, 1)),
        new(Source, (RewardType.CurrencyCoin, 500)),
    ];

    private static readonly TimedPart<PlayerData> AdvertWait = new(nameof(PlayerData.nextFreeSpinAdsTime))
    {
        Kind = TimeKind.Event,
        Own = static player => player.spinAdvertTime,
        Time = static player => Lasting.Until(player.nextFreeSpinAdsTime, HoursBetweenAdverts * 3600),
    };

    private static bool HasAllowance => PlayerData.current is { } player && player.freeSpinCount < PlayerData.MaxFreeSpinCount;

    [ModuleInitializer]
    internal static void Register() => Deals.Add(new(Source)
    {
        Pay = static (player, _, _) =>
        {
            AdvertWait.SetAside(player);
            player.nextFreeSpinAdsTime = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddHours(HoursBetweenAdverts));
            return Turn(player);
        },
    });

    /// <summary>A turn is free: one of those that are given once, or that of today.</summary>
    public static bool Available() => HasAllowance || PlayerData.current is { } player && !PlayerDay.Has(player, static player => DateTimeUtility.Get(player.lastSpinTime));

    /// <summary>Seconds until an advert gives a free turn again.</summary>
    public static float GetRemainingFreeSpinAdsDuration() => PlayerData.current is { } player ? AdvertWait.Left(player) : 0;

    /// <summary>Turns the wheel for nothing. None when that is not due.</summary>
    /// <param name="day">When the turn was offered: midnight may have passed since.</param>
    public static Pack? TurnFree(DateTime day)
    {
        if (PlayerData.current is not { } player || !Available()) return null;
        if (HasAllowance) player.freeSpinCount++;
        player.lastSpinTime = DateTimeUtility.ToText(day);
        var prize = Turn(player);
        Model.Instance.Save();
        return prize;
    }

    /// <summary>None when the gems do not suffice.</summary>
    public static Pack? TurnFor(int gems)
    {
        if (PlayerData.current is not { } player || player.gemCount < gems) return null;
        player.Receive(RewardType.CurrencyGem, -gems, Source);
        var prize = Turn(player);
        Model.Instance.Save();
        return prize;
    }

    /// <summary>A turn that an advert pays for.</summary>
    public static Deal NewClaim() => new() { kind = Source };

    /// <summary>Draws one of the segments and credits it; the caller saves. The wheel only shows where it was going to stop.</summary>
    private static Pack Turn(PlayerData player)
    {
        var prize = Segments[JxRandom.Next(Segments.Count)];
        prize.Credit(player);
        return prize;
    }
}
