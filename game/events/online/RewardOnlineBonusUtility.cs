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
    public static bool IsDone => PlayerData.current is { } player && NotedMoment.Latest(ref player.ReceiveRewardOnline).Date == DateTimeUtility.GetNow().Date;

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
        Write = static player => player.total = OnlineOf(player),
    };

    [ModuleInitializer]
    internal static void Register() => Deals.Add(new(Source) { Pay = Pay, Waits = true });

    /// <summary>Enough was played for the next one.</summary>
    internal static bool IsDue => !IsDone && Online >= Interval * (GetCurrentPack() + 1);

    private static float OnlineOf(PlayerData player)
    {
        BeginDay(player);
        return player.start + Clock.UnscaledNow;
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

    private static void BeginDay(PlayerData player)
    {
        var now = DateTimeUtility.GetNow();
        if (NotedMoment.Latest(ref player.onlineDay).Date == now.Date) return;
        var ended = player.onlineDay;
        player.onlineDay = DateTimeUtility.ToText(now.Date);
        // Players of before have no such day: what they have played and taken stays.
        if (ended.Length > 0) EndDay(player, ended, now);
    }

    /// <summary>Pays what the day has left, in whichever save comes next. The minutes since midnight belong to the new day already.</summary>
    private static void EndDay(PlayerData player, string day, DateTime now)
    {
        var left = LeftOf(player, day, now);
        player.start = MathF.Min((float)now.TimeOfDay.TotalSeconds - Clock.UnscaledNow, 0);
        player.currentReward_Pack = 0;
        Mark(player, 0);
        if (left.Count == 0) return;
        // The quests of the new day may be there already: what the old one has brought is not theirs.
        var areQuestsNew = !QuestUtility.NeedToResetCurrentDate();
        if (areQuestsNew) player.questData.Close();
        Endings.Pay(player, "online.title", new(Source, [.. left.SelectMany(static present => present.Rewards)]));
        if (areQuestsNew) player.questData.Open();
        TellCounters(player);
    }

    /// <summary>The presents whose time was reached before midnight, and which nobody has taken. One that a popup has shown waits there.</summary>
    private static List<Pack> LeftOf(PlayerData player, string day, DateTime now)
    {
        var date = DateTimeUtility.Get(day).Date;
        if (NotedMoment.Latest(ref player.ReceiveRewardOnline).Date == date) return [];
        var sinceMidnight = (float)(now - date.AddDays(1)).TotalSeconds;
        var reached = (int)((player.start + MathF.Max(Clock.UnscaledNow - sinceMidnight, 0)) / Interval);
        var isShown = Array.Exists(player.deals, deal => deal.kind == Source && deal.day == day);
        return [.. Packs.Take(reached).Skip(player.currentReward_Pack + (isShown ? 1 : 0))];
    }

    private static void TellCounters(PlayerData player)
    {
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.CoinChange, player.cointCount);
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.GemChange, player.gemCount);
    }

    /// <summary>Notes how many of the day's presents are taken: the first mark goes out with the last of them.</summary>
    private static void Mark(PlayerData player, int taken)
    {
        player.pack = taken is > 0 and < 6;
        (player.pack1, player.pack2, player.pack3, player.pack4, player.pack5) = (taken > 1, taken > 2, taken > 3, taken > 4, taken > 5);
    }
}
