using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>The counter of moves, in two digits. Moves that are added are counted up one by one, and the digits roll.</summary>
public sealed class TopBarMovesPanel : Part
{
    private const float StepTime = 0.1f;
    private const float DigitWidth = 61;

    private readonly RollingDigit tens = new("Tens", At(-DigitWidth / 2, 0, DigitWidth, 112)), ones = new("Ones", At(0, 0, DigitWidth, 112));
    private int shown;
    private int currentMoves;

    public TopBarMovesPanel(string name, RectTransform place) : base(name, place)
    {
        Add(tens);
        Add(ones);
        Add(new Counter { Panel = this });
    }

    /// <summary>Shows a number at once.</summary>
    public void SetMoves(int moves)
    {
        if (moves < 0) return;
        currentMoves = moves;
        Show(moves, rollTime: 0);
    }

    /// <summary>Counts up to a number.</summary>
    public void StartUpdateMovesAnim(int actualMoves) => currentMoves = Math.Max(currentMoves, actualMoves);

    private void Show(int number, float rollTime)
    {
        var hasTens = number > 9;
        tens.Item.Active = hasTens;
        ones.Rect.AnchoredPosition = new(hasTens ? DigitWidth / 2 : 0, 0);
        tens.Show(number / 10, rollTime);
        ones.Show(number % 10, rollTime);
        if (number == shown) return;
        shown = number;
        Tween.KillOf(Rect, toEnd: true);
        Tween.Scale(Rect, 1.14f, 0.07f).Then(() => Tween.Scale(Rect, 1, 0.16f).Ease(Ease.OutBack));
    }

    /// <summary>Takes its time from one number to the next.</summary>
    private sealed class Counter : Component
    {
        private float untilNext;

        public required TopBarMovesPanel Panel { get; init; }

        protected override void OnFrame()
        {
            if (Panel.shown >= Panel.currentMoves || (untilNext -= Clock.Delta) > 0) return;
            untilNext = StepTime;
            Panel.Show(Panel.shown + 1, StepTime);
        }
    }
}
