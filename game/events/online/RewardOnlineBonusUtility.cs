using Velvet.Adverts;
using Yq.Tracker;

namespace Velvet.Activities;

/// <summary>Every ten minutes of a day's play bring a present, up to an hour. Each day begins anew.</summary>
public static class RewardOnlineBonusUtility
{
    /// <summary>Seconds from one present to the next.</summary>
    public const int Interval = 600;

    private const string Source = "online";

    public static readonly IReadOnlyList<Pack> Packs =
    [
        .. Enumerable.Range(1, 5).Select(static i => new Pack(Source, (RewardType.CurrencyCoin, 100 * i))),
        new(Source, (RewardType.CurrencyGem, 5)),
    ];

    /// <summary>All of today's are taken. With the clock set back none is due until it has caught up.</summary>
    public static bool IsDone => PlayerData.current is { ReceiveRewardOnline: { Length: > 0 } last }
        && DateTimeUtility.Get(last) is var done && (done >= DateTimeUtility.GetNow() || done.Date == DateTimeUtility.GetNow().Date);

    /// <summary>Seconds played today.</summary>
    public static float Online
    {
        get
        {
            if (PlayerData.current is not { } player) return 0;
            BeginDay(player);
            return player.start + Clock.UnscaledNow;
        }
    }

    /// <summary>The player has been here for ten minutes, on this day or before.</summary>
    public static bool IsKnown(PlayerData player) => player.durationPlay + Clock.UnscaledNow >= Interval || Online >= Interval;

    /// <summary>The next present is reached, and could be doubled.</summary>
    public static bool Available() => AdvertisementManager.IsRewardedVideoAvailable && IsDue;

    /// <summary>From 0.</summary>
    public static int GetCurrentPack() => Math.Clamp(PlayerData.current?.currentReward_Pack ?? 0, 0, Packs.Count - 1);

    public static void SaveLastReceiveTimeAsPresent() => PlayerData.current!.ReceiveRewardOnline = DateTimeUtility.ToText(DateTimeUtility.GetNow());
    public static void IncreaseCurrentTime_Pack() => PlayerData.current!.currentReward_Pack = (GetCurrentPack() + 1) % Packs.Count;

    /// <summary>Gives the present that is due, in one save. None when there is none.</summary>
    public static Pack? Claim(int multiplier)
    {
        if (!IsDue) return null;
        var (player, index) = (PlayerData.current!, GetCurrentPack());
        var pack = Packs[index].Times(multiplier);
        pack.Credit(player);
        Mark(player, index + 1);
        if (index == Packs.Count - 1) SaveLastReceiveTimeAsPresent();
        IncreaseCurrentTime_Pack();
        Model.Instance.Save();
        Tracker.LogEvent($"reward_online_{index + 1}0p");
        return pack;
    }

    /// <summary>The next run of the game goes on from here.</summary>
    public static void EndRun(PlayerData player)
    {
        player.start = player.total = Online;
        player.Startgame = false;
    }

    private static bool IsDue => !IsDone && Online >= Interval * (GetCurrentPack() + 1);

    private static void BeginDay(PlayerData player)
    {
        var today = DateTimeUtility.GetNow().Date;
        if (DateTimeUtility.Get(player.onlineDay).Date >= today) return;
        // Players of before have no such day: what they have played and taken stays.
        if (player.onlineDay.Length > 0)
        {
            player.start = -Clock.UnscaledNow;
            player.currentReward_Pack = 0;
            Mark(player, 0);
        }
        player.onlineDay = DateTimeUtility.ToText(today);
    }

    /// <summary>Notes how many of the day's presents are taken: the first mark goes out with the last of them.</summary>
    private static void Mark(PlayerData player, int taken)
    {
        player.pack = taken is > 0 and < 6;
        (player.pack1, player.pack2, player.pack3, player.pack4, player.pack5) = (taken > 1, taken > 2, taken > 3, taken > 4, taken > 5);
    }
}
