namespace Velvet.Ui;

/// <summary>How a bar moves forward.</summary>
public enum ProgressType
{
    /// <summary>By <see cref="ProgressSteps.progressSpeed"/> a second.</summary>
    Speed,

    /// <summary>By <see cref="ProgressSteps.progressStep"/> a frame.</summary>
    Step,
}

/// <summary>Moves a bar forward at an even pace, and tells when it has arrived.</summary>
public sealed class ProgressSteps : Component
{
    private float currValue;
    private float targetValue;
    private Action? onTweenCompleted;

    public required Image fillImage { get; init; }

    /// <summary>Shows the percentage.</summary>
    public Label? progressText { get; set; }
    public float minValue { get; set; }
    public float MaxValue { get; set; } = 1;
    public ProgressType progressType { get; set; }
    public float progressStep { get; set; } = 0.05f;
    public float progressSpeed { get; set; } = 30;

    /// <summary>Called each time that the bar arrives at its end.</summary>
    public Action? finishedCallback { get; set; }

    /// <summary>The share that is done.</summary>
    public float progress => (currValue - minValue) / (MaxValue - minValue);

    public float CurrValue
    {
        get => currValue;
        set
        {
            var before = currValue;
            currValue = Math.Clamp(value, minValue, MaxValue);
            fillImage.Fill = progress;
            if (progressText is { } label) label.Text = $"{(int)(progress * 100)}%";
            if (currValue >= MaxValue && currValue > before) finishedCallback?.Invoke();
        }
    }

    public void SetValueImmedia(float value)
    {
        targetValue = value;
        CurrValue = value;
    }

    /// <summary>Moves on to a value and calls back there; at once when the bar is that far already.</summary>
    public void SetValueTween(float value, Action? callback = null)
    {
        targetValue = Math.Min(value, MaxValue);
        if (targetValue > currValue) onTweenCompleted = callback;
        else callback?.Invoke();
    }

    protected override void OnCreate() => CurrValue = currValue;

    protected override void OnFrame()
    {
        if (targetValue <= currValue) return;
        CurrValue = Math.Min(targetValue, currValue + (progressType is ProgressType.Step ? progressStep : progressSpeed * Clock.Delta));
        if (currValue < targetValue) return;
        var waiting = onTweenCompleted;
        onTweenCompleted = null;
        waiting?.Invoke();
    }
}
