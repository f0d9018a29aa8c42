using System.Globalization;
using System.Runtime.CompilerServices;
using Velvet.Adverts;
using Velvet.Popups;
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

    /// <summary>All of today's are taken.</summary>
    public static bool IsDone => PlayerData.current is { } player && PlayerDay.Has(player, static player => DateTimeUtility.Get(player.ReceiveRewardOnline));

    /// <summary>Seconds played today.</summary>
    public static float Online => PlayerData.current is { } player ? OnlineOf(player) : 0;

    /// <summary>The player has been here for ten minutes, on this day or before.</summary>
    public static bool IsKnown(PlayerData player) => player.durationPlay + Clock.UnscaledNow >= Interval || Online >= Interval;

    /// <summary>A present can be taken, and could be doubled.</summary>
    public static bool Available() => AdvertisementManager.IsRewardedVideoAvailable && (IsDue || Deals.Find(Source) is not null);

    /// <summary>From 0.</summary>
    public static int GetCurrentPack() => Math.Clamp(PlayerData.current?.currentReward_Pack ?? 0, 0, Packs.Count - 1);

    /// <summary>All presents of a day are taken.</summary>
    public static void SaveLastReceiveTimeAsPresent(string day) => PlayerData.current!.ReceiveRewardOnline = day;

    public static void IncreaseCurrentTime_Pack() => PlayerData.current!.currentReward_Pack = (GetCurrentPack() + 1) % Packs.Count;

    /// <summary>The present that can be taken: the one that was shown before and is still there, or the next of today. However late it is taken, it stays what it is.</summary>
    public static Deal? Note()
    {
        if (Deals.Find(Source) is { } shown) return shown;
        if (!IsDue) return null;
        var index = GetCurrentPack();
        return Deals.Open(new()
        {
            kind = Source,
            what = index.ToString(CultureInfo.InvariantCulture),
            day = PlayerData.current!.onlineDay,
            pays = Deal.Note(Packs[index]),
        });
    }

    /// <summary>Which of its day it is, from 0.</summary>
    public static int IndexOf(Deal present) => int.Parse(present.what, CultureInfo.InvariantCulture);

    /// <summary>The next run of the game goes on from where the last save was.</summary>
    internal static readonly LivingPart TimePlayed = new()
    {
        Read = static player => player.start = player.total,
        Write = static player => _ = OnlineOf(player),
    };

    [ModuleInitializer]
    internal static void Register()
    {
        Deals.Add(new(Source) { Pay = Pay, Waits = true });
        PlayerDay.Ended += EndDay;
        PlayerDay.Begun += BeginDay;
        Endings.Watch(static () => _ = Online);
    }

    /// <summary>Enough was played for the next one.</summary>
    internal static bool IsDue => !IsDone && Online >= Interval * (GetCurrentPack() + 1);

    private static float OnlineOf(PlayerData player)
    {
        PlayerDay.Follow(player);
        return player.total = player.start + Clock.UnscaledNow;
    }

    private static Pack Pay(PlayerData player, Deal present, int times)
    {
        var taken = IndexOf(present) + 1;
        // Another day has presents of its own.
        if (player.onlineDay == present.day)
        {
            Mark(player, taken);
            if (taken == Packs.Count) SaveLastReceiveTimeAsPresent(present.day);
            IncreaseCurrentTime_Pack();
        }
        Tracker.LogEvent($"reward_online_{taken}0p");
        return present.Credit(player, times);
    }

    /// <summary>What was played since the old day belongs to the new one already.</summary>
    private static void BeginDay(PlayerData player)
    {
        (player.start, player.total, player.currentReward_Pack) = (player.start - player.total, 0, 0);
        Mark(player, 0);
    }

    /// <summary>
    /// Pays, in whichever save comes next, the presents whose time was reached before midnight, and which nobody has taken. One that a popup has shown waits there.
    /// </summary>
    private static void EndDay(PlayerData player)
    {
        if (player.onlineDay.Length == 0) return;
        if (DateTimeUtility.Get(player.ReceiveRewardOnline).Date == DateTimeUtility.Get(player.onlineDay).Date) return;
        var taken = player.currentReward_Pack + (Array.Exists(player.deals, deal => deal.kind == Source && deal.day == player.onlineDay) ? 1 : 0);
        var reached = Math.Min((int)(player.total / Interval), Packs.Count);
        player.currentReward_Pack = Math.Max(taken, reached) % Packs.Count;
        Mark(player, Math.Max(taken, reached));
        if (Math.Max(taken, reached) == Packs.Count) SaveLastReceiveTimeAsPresent(player.onlineDay);
        if (reached <= taken) return;
        // The quests of the new day may be there already: what the old one has brought is not theirs.
        var areQuestsNew = !QuestUtility.NeedToResetCurrentDate();
        if (areQuestsNew) player.questData.Close();
        Endings.Pay(player, "online.title", new(Source, [.. Packs.Take(reached).Skip(taken).SelectMany(static present => present.Rewards)]));
        if (areQuestsNew) player.questData.Open();
    }

    /// <summary>Notes how many of the day's presents are taken. When all are, the mark of the first one is taken away again.</summary>
    private static void Mark(PlayerData player, int taken)
    {
        player.pack = taken is > 0 and < 6;
        (player.pack1, player.pack2, player.pack3, player.pack4, player.pack5) = (taken > 1, taken > 2, taken > 3, taken > 4, taken > 5);
    }
}
