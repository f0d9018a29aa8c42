namespace Velvet.GridCore;

/// <summary>The counter of moves. Moves that are added are counted up one by one.</summary>
public sealed class TopBarMovesPanel : Component
{
    private const float StepTime = 0.1f;

    private Label? label;
    private int shown;
    private int currentMoves;
    private float untilNext;

    private Label Label => label ??= GetBelow<Label>()!;

    /// <summary>Shows a number at once.</summary>
    public void SetMoves(int moves)
    {
        if (moves < 0) return;
        currentMoves = moves;
        Show(moves);
    }

    /// <summary>Counts up to a number.</summary>
    public void StartUpdateMovesAnim(int actualMoves) => currentMoves = Math.Max(currentMoves, actualMoves);

    protected override void OnFrame()
    {
        if (shown >= currentMoves || (untilNext -= Clock.Delta) > 0) return;
        untilNext = StepTime;
        Show(shown + 1);
    }

    private void Show(int number)
    {
        if (number == shown && Label.Text != "") return;
        shown = number;
        Label.Text = $"{number}";
        Tween.KillOf(Transform, toEnd: true);
        Tween.Scale(Transform, 1.14f, 0.07f).Then(() => Tween.Scale(Transform, 1, 0.16f).Ease(Ease.OutBack));
    }
}
