/*
 * Keeps reminders and numbered alarms in one list, where only alarms carry a number, so that
 * either kind can be cancelled without the other. ShowDue is reached from the world's steps and
 * from its Resting calls; it removes or moves on whatever is due and shows one message at most.
 * The step handler is static and serves the instance in Platform.Reminders, while each instance
 * adds its own handler to Resting.
 */
namespace VelvetEngine;

/// <summary>
/// Shows a reminder on the desktop when its time comes while the window is minimised, one at a time. Who plays needs none, and a closed game stays silent.
/// </summary>
public sealed class RemindersStandIn : StandIn, IReminders
{
    private readonly HashSet<string> channels = new(StringComparer.Ordinal);
    private readonly List<(int? Alarm, Reminder Reminder)> waiting = [];

    private long rests;

    public RemindersStandIn() => World.Resting.Add(() =>
    {
        if (++rests % 60 == 0) ShowDue();
    });

    static RemindersStandIn() => World.OnStep(Phase.Input, static () =>
    {
        if (Clock.Step % 60 == 0 && Platform.Reminders is RemindersStandIn standIn) standIn.ShowDue();
    });

    /// <summary>What is still to come, soonest first.</summary>
    public IReadOnlyList<Reminder> Scheduled => [.. waiting.Select(entry => entry.Reminder).OrderBy(reminder => reminder.Time)];

    public void AddChannel(ReminderChannel channel) => channels.Add(channel.Id);

    /// <summary>Shown ones have gone by themselves.</summary>
    public void CancelShown() { }

    public void CancelScheduled() => waiting.RemoveAll(static entry => entry.Alarm is null);

    public void Schedule(string channelId, Reminder reminder)
    {
        // AddChannel has to come first, else the reminder is dropped with a warning. Alarms need
        // no channel.
        if (channels.Contains(channelId)) waiting.Add((null, reminder));
        else Log.Warning($"There is no channel \"{channelId}\" for the reminder \"{reminder.Title}\"");
    }

    public void StartAlarm(int id, int seconds, string title, string text)
    {
        // A number stands for one alarm, so starting it again replaces the one that waits.
        CancelAlarm(id);
        waiting.Add((id, new(title, text, WallClock.Now.AddSeconds(seconds))));
    }

    public void CancelAlarm(int id) => waiting.RemoveAll(entry => entry.Alarm == id);
    public void ClearAlarms() => waiting.RemoveAll(static entry => entry.Alarm is not null);

    private void ShowDue()
    {
        var now = WallClock.Now;
        Reminder? last = null;
        // Runs backwards so that RemoveAt does not shift entries that are still to be visited.
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var (alarm, due) = waiting[i];
            if (due.Time > now) continue;
            // An interval of zero or less counts as no repeat; Next would divide by it.
            if (due.Repeat is { } interval && interval > TimeSpan.Zero) waiting[i] = (alarm, due with { Time = Next(due.Time, interval, now) });
            else waiting.RemoveAt(i);
            if (last is null || due.Time > last.Time) last = due;
        }
        // Checked after the list has been updated, so what falls due while the window is open is
        // used up unseen and does not pop up later.
        if (last is not null && World.IsMinimised && Mood == StandInMood.Ready) DesktopMessage.Show(last.Title, last.Text);
    }

    /// <summary>
    /// Gives the first repeat after now and skips the missed ones. From 8:00 with an hour between,
    /// 10:30 gives floor(2.5) + 1 = 3 and so 11:00; exactly 10:00 also gives 11:00.
    /// </summary>
    private static DateTime Next(DateTime last, TimeSpan interval, DateTime now) => last + interval * (Math.Floor((now - last) / interval) + 1);
}
