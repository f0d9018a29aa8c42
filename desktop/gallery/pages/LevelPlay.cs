/*
 * Runs the rules of a small board game. Take is called by a cell's button: it counts the move,
 * then either breaks the ice and stops, or pops the piece and lets its column refill. Feed sends a
 * flying copy to the matching goal, which counts it only on landing.
 */
using System;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>The little game on the level page: a touched piece pops, feeds its goal, and its column follows; ice melts first.</summary>
internal sealed class LevelPlay : Component
{
    private const float FlyTime = 0.55f;
    private const float PopTime = 0.14f;
    private const int MovesAtStart = 17;

    public required CountingNumber Moves { get; init; }
    public required ProgressBar Progress { get; init; }
    public required GoalCounter[] Goals { get; init; }

    public void Take(Icon piece, Icon? ice, LevelColumn column)
    {
        // Runs from 17 down to 1 and then starts at 17 again, so it never shows 0.
        Moves.Value = Moves.Value > 1 ? Moves.Value - 1 : MovesAtStart;
        Progress.Value = Progress.Value < 1 ? Progress.Value + 0.06f : 0;
        // The cell's button keeps its Icon after the ice has been destroyed, so the second test
        // tells whether it is still there.
        if (ice is not null && ice.Item != null)
        {
            Sounds.PlayLimited("ice_break");
            Feed(ice, "ice");
            World.Destroy(ice.Item);
            return;
        }
        Sounds.PlayLimited("match_1");
        // Has to read the picture before the refill, which puts another sprite on the same Icon.
        Feed(piece, piece.Image.Sprite!.Name);
        Tween.KillOf(piece.Rect);
        Tween.Scale(piece.Rect, 0, PopTime).Ease(Ease.InBack).Then(() => column.Fill(piece));
    }

    /// <summary>Sends a copy of a picture to the goal of its kind.</summary>
    private void Feed(Icon taken, string kind)
    {
        // Does nothing for a kind without a goal, or one whose count has reached 0.
        if (Array.Find(Goals, goal => goal.Item.Name == kind) is not { Count: > 0 } goal) return;
        var flying = new Icon("Flying", "pieces/" + kind, new RectTransform { Size = new(92, 92) });
        Owner.Add(flying);
        flying.Rect.Position = taken.Rect.Position;
        Tween.Move(flying.Rect, goal.Rect.Position, FlyTime).Ease(Ease.InOutQuad).Then(() =>
        {
            goal.Feed();
            Sounds.PlayLimited("goal_reached");
            World.Destroy(flying.Item);
        });
    }
}
