namespace VelvetEngine;

/// <summary>A kind of reminder that players can switch off as one.</summary>
public sealed record ReminderChannel(string Id, string Name, string Description, int Importance);

/// <summary>A message at a local time, once or again and again.</summary>
public sealed record Reminder(string Title, string Text, DateTime Time, TimeSpan? Repeat = null);

/// <summary>Messages that reach the player also while the game is closed, and the alarms that the home map keeps beside them by number.</summary>
public interface IReminders
{
    void AddChannel(ReminderChannel channel);
    void CancelShown();
    void CancelScheduled();
    void Schedule(string channelId, Reminder reminder);

    void StartAlarm(int id, int seconds, string title, string text);
    void CancelAlarm(int id);
    void ClearAlarms();
}
