using System;
using System.Collections.Generic;
using System.Linq;

namespace VelvetEngine;

/// <summary>Shows a reminder when its time comes while the game runs; a closed game stays silent.</summary>
public sealed class RemindersStandIn : StandIn, IReminders
{
    private readonly HashSet<string> channels = new(StringComparer.Ordinal);
    private readonly List<Reminder> reminders = [];
    private readonly SortedDictionary<int, Reminder> alarms = [];

    static RemindersStandIn() => World.OnStep(Phase.Input, static () =>
    {
        if (Clock.Step % 60 == 0 && Platform.Reminders is RemindersStandIn standIn) standIn.ShowDue();
    });

    /// <summary>What is still to come, soonest first.</summary>
    public IReadOnlyList<Reminder> Scheduled => [.. reminders.Concat(alarms.Values).OrderBy(reminder => reminder.Time)];

    public void AddChannel(ReminderChannel channel) => channels.Add(channel.Id);

    /// <summary>Shown ones have gone by themselves.</summary>
    public void CancelShown() { }

    public void CancelScheduled() => reminders.Clear();

    public void Schedule(string channelId, Reminder reminder)
    {
        if (channels.Contains(channelId)) reminders.Add(reminder);
        else Log.Warning($"There is no channel \"{channelId}\" for the reminder \"{reminder.Title}\"");
    }

    public void StartAlarm(int id, int seconds, string title, string text) => alarms[id] = new(title, text, WallClock.Now.AddSeconds(seconds));
    public void CancelAlarm(int id) => alarms.Remove(id);
    public void ClearAlarms() => alarms.Clear();

    private void ShowDue()
    {
        var now = WallClock.Now;
        foreach (var due in reminders.FindAll(reminder => reminder.Time <= now))
        {
            reminders.Remove(due);
            if (due.Repeat is { } interval && interval > TimeSpan.Zero) reminders.Add(due with { Time = due.Time + interval * Math.Ceiling((now - due.Time + TimeSpan.FromTicks(1)) / interval) });
            Show(due);
        }
        foreach (var (id, due) in alarms.Where(alarm => alarm.Value.Time <= now).ToArray())
        {
            alarms.Remove(id);
            Show(due);
        }
    }

    private void Show(Reminder reminder)
    {
        if (Mood == StandInMood.Ready) Platform.Stage?.Tell($"{reminder.Title}: {reminder.Text}");
    }
}
