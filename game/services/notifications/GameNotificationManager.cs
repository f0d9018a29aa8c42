using Velvet.Home;

namespace Velvet.Services;

/// <summary>Calls the player back, through reminders that are planned anew at each start and whenever the game is left.</summary>
public sealed class GameNotificationManager : SingletonStagehandBehaviour<GameNotificationManager>
{
    private const string Game = "Velvet Parade";
    private const int EndlessWarning = 300;

    private static readonly TimeSpan Day = TimeSpan.FromDays(1);
    private static readonly ReminderChannel Channel = new("channel_id", "Default Channel", "Generic notifications", 4);

    [NamesText] private static readonly string[] Mornings = ["reminder.morning.1", "reminder.morning.2", "reminder.morning.3"];
    [NamesText]
    private static readonly string[] Evenings =
    [
        "reminder.evening.1",
        "reminder.evening.2",
        "reminder.evening.3",
        "reminder.evening.4",
        "reminder.evening.5",
    ];

    /// <summary>Random numbers of its own: those of the world are for what is played.</summary>
    private readonly Random chance = new(DateTimeUtility.GetNow().GetHashCode());

    public void Initialize()
    {
        Guarded.Call(static () =>
        {
            Platform.Reminders.AddChannel(Channel);
            Platform.Reminders.CancelShown();
            Platform.Reminders.CancelScheduled();
        });
        var now = DateTimeUtility.GetNow();
        SendDaily(Texts.Of("reminder.morning"), OneOf(Mornings), hour: 8);
        SendDaily(Texts.Of("reminder.evening"), OneOf(Evenings), hour: 20);
        SendDaily(Texts.Of("reminder.gems"), "reminder.gems.text", 9 + 11 * chance.NextSingle(), now.AddSeconds(SecondsUntilGems()));
        Send("reminder.week", now.AddDays(7));
        var isTaken = DateTimeUtility.Get(PlayerData.current?.lastReceiveDailyBonusTime ?? "").Date == now.Date;
        SendDaily(Game, "reminder.daily", hour: 8, isTaken ? now.Date + Day : now);
        SendNotificationGift3Day(now.AddDays(LastVisit.DaysAway));
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) return;
        Initialize();
        if (PlayerData.current is not { stamina: var stamina } player) return;
        var (endless, next) = (stamina.GetInfinityRemainingTime(), stamina.GetRemainingTime());
        if (endless > EndlessWarning) SendIn(endless - EndlessWarning, "reminder.endless");
        if (next > 0) SendIn(next + Stamina.StaminaFillDuration * (PlayerData.MaxStaminaCount - stamina.count - 1), "reminder.lives");
        foreach (var row in HomeEvent.All)
        {
            if (row.Reminder is { } reminder && row.IsRunning(player) && reminder.Delay() is > 0 and var delay) SendIn(delay, reminder.Text);
        }
    }

    /// <summary>Who has been away so long gets a gift; one that is due already waits until it is taken.</summary>
    private static void SendNotificationGift3Day(DateTime due)
    {
        Send("reminder.threeDays", due);
        if (PlayerData.current is { } player && !LastVisit.IsLongAgo(player)) LastVisit.Note(player);
    }

    /// <summary>The free gems are the first of some packs. Who has taken them finds gems again when these begin anew.</summary>
    private static float SecondsUntilGems() => PlayerData.current is { freeGemAdCounter: > 0 } player
        ? NotedMoment.Until(player.nextFreeGemAdTime, DateTimeUtility.GetUtcNow(), Lasting.Day) : 0;

    /// <summary>At an hour of every day, from the next one on.</summary>
    /// <param name="since">Before this it would not be true.</param>
    private static void SendDaily(string title, [NamesText] string text, float hour, DateTime? since = null)
    {
        var first = since ?? DateTimeUtility.GetNow();
        var time = first.Date.AddHours(hour);
        Schedule(title, text, time < first ? time + Day : time, Day);
    }

    private static void SendIn(float seconds, [NamesText] string text) => Send(text, DateTimeUtility.GetNow().AddSeconds(seconds));
    private static void Send([NamesText] string text, DateTime time) => Schedule(Game, text, time);

    private static void Schedule(string title, [NamesText] string text, DateTime time, TimeSpan? repeat = null) =>
        Guarded.Call(() => Platform.Reminders.Schedule(Channel.Id, new(title, Texts.Of(text), time, repeat)));

    private string OneOf(string[] texts) => texts[chance.Next(texts.Length)];
}
