using System.Collections.Generic;
using System.Linq;
using Popup;
using Velvet.App;
using Velvet.Desktop.Running;
using VelvetEngine;

namespace Velvet.Desktop.Playing;

/// <summary>Plays the real game through its pointer, until there is nothing left to do but wait for lives.</summary>
internal sealed class AutomaticPlayer(Window window)
{
    /// <summary>Steps between two touches; before each, things are watched for a step, since only what rests is touched.</summary>
    private const int Pause = 20;

    /// <summary>Game minutes in which a player gets somewhere, whatever happens.</summary>
    private const int Patience = 10;

    /// <summary>Touches that a complaint tells of.</summary>
    private const int Remembered = 12;

    private readonly Hand hand = new();
    private readonly Queue<string> latest = [];
    private (int, int, int, int, object?) reached;
    private long reachedAt;
    private long next;

    public void Drive() => window.Stepping += Step;

    private void Step()
    {
        hand.Step();
        if (hand.IsBusy || Clock.Step < next - 1) return;
        if (Clock.Step < next)
        {
            foreach (var habit in PlayerHabits.All) habit.Watch();
            return;
        }
        next = Clock.Step + Pause;
        if (PlayerHabits.HasNothingToDo) window.Close();
        else if (PlayerHabits.All.FirstOrDefault(habit => habit.TryBegin(hand)) is { } done) Remember(done.Text);
        Look();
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
            ? (player.mainLevel, player.cointCount, player.stamina.count, player.dressupData.GetChapterData()?.items.Length ?? 0, (object?)BoardMoves.Left)
            : default;
        if (state != reached) (reached, reachedAt) = (state, Clock.Step);
        if (Clock.Step - reachedAt > Session.StepsIn(Patience * 60))
            throw new StartException($"Stuck in {Scenes.Active.Name}, popups: {string.Join(", ", World.All<PopupBase>().Select(static popup => popup.Owner.Name))}; did: {string.Join("; ", latest)}");
    }
}
