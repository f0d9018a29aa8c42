using Popup;
using Velvet.Desktop.Running;

namespace Velvet.Desktop.Playing;

/// <summary>
/// Plays the real game through its pointer, until there is nothing left to do but wait for lives.
/// Then it prints the megabytes that the program held when the first fifteen levels were won, and when the latest was. It measures only at wins,
/// because the program holds more for a moment whenever one screen follows another.
/// </summary>
internal sealed class AutomaticPlayer(Window window, Clumsiness? clumsiness)
{
    /// <summary>Steps after a touch, and after a move on a board, which takes a thought.</summary>
    private const int Pause = 24;
    private const int Thought = 200;

    /// <summary>Steps until it looks again for something to do, and steps without any, after which it closes whatever is in the way.</summary>
    private const int Glance = 8;
    private const int Boredom = 80;

    /// <summary>Game minutes without any progress after which the game counts as stuck.</summary>
    private const int Patience = 5;

    /// <summary>How many of the latest touches are named when the game is stuck.</summary>
    private const int Remembered = 12;

    /// <summary>By then everything that levels share has been loaded.</summary>
    private const int LevelsToWarm = 15;

    private readonly Hand hand = new();
    private readonly Queue<string> latest = [];
    private (int, int, int, int, int?) reached;
    private long reachedAt, memoryAtFirst, memoryLately;
    private int levelLately;
    private long next, done;

    private IEnumerable<Habit> Habits => Clock.Step - done > Boredom ? [.. PlayerHabits.Eager, .. PlayerHabits.Bored] : PlayerHabits.Eager;

    public void Drive()
    {
        window.Stepping += Step;
        window.Closed += () => Console.WriteLine($"{memoryAtFirst} {memoryLately}");
    }

    private static long Megabytes => Environment.WorkingSet / (1024 * 1024);

    private void Step()
    {
        hand.Step();
        if (Clock.Step % Glance == 0) Look();
        if (hand.IsBusy || PlayerHabits.IsWatching) return;
        if (clumsiness?.IsAtIt() is true)
        {
            if (clumsiness.Slip() is not { } slip) return;
            _ = new Habit(slip).TryBegin(hand);
            Remember(slip);
            return;
        }
        if (Clock.Step < next - 1) return;
        if (Clock.Step < next)
        {
            // Only what rests is touched, so things are watched for a step before.
            foreach (var habit in Habits) habit.Watch();
            return;
        }
        next = Clock.Step + Glance;
        if (PlayerHabits.HasNothingToDo) window.Close();
        else if (Habits.FirstOrDefault(habit => habit.TryBegin(hand)) is { } habit)
        {
            done = Clock.Step;
            next = done + (BoardMoves.Left is null ? Pause : Thought);
            Remember(habit.Text);
        }
    }

    private void Remember(string touch)
    {
        latest.Enqueue(touch);
        if (latest.Count > Remembered) latest.Dequeue();
    }

    /// <summary>Notices when the game leads nowhere.</summary>
    private void Look()
    {
        var state = PlayerData.current is { } player
            ? (player.mainLevel, player.cointCount, player.stamina.count, player.dressupData.GetChapterData()?.items.Length ?? 0, BoardMoves.Left)
            : default;
        if (state != reached) (reached, reachedAt) = (state, Clock.Step);
        NoteMemory();
        if (Clock.Step - reachedAt > Session.StepsIn(Patience * 60))
        {
            var popups = string.Join(", ", World.All<PopupBase>().Select(static popup => popup.Owner.Name));
            throw new StartException($"Stuck in {Scenes.Active.Name}, popups: {popups}; did: {string.Join("; ", latest)}");
        }
    }

    private void NoteMemory()
    {
        if (PlayerData.GetLevel() is not (> LevelsToWarm and var level) || level == levelLately) return;
        (levelLately, memoryLately) = (level, Megabytes);
        if (memoryAtFirst == 0) memoryAtFirst = memoryLately;
    }
}
