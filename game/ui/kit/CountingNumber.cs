using System.Globalization;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Counts a label on the same object up or down to its value.</summary>
public sealed class CountingNumber : Component
{
    private const float CountTime = 0.6f;

    [Authored] private int shown;
    private int value;
    private Tween counting;
    private Label? label;

    public int Value
    {
        get => value;
        set
        {
            this.value = value;
            label ??= Get<Label>();
            counting.Kill();
            if (IsOn) counting = Tween.To(() => shown, Show, value, CountTime).On(this);
            else Show(value);
        }
    }

    private void Show(int number)
    {
        shown = number;
        label!.Text = number.ToString("N0", CultureInfo.InvariantCulture);
    }

    protected override void OnDisabled()
    {
        counting.Kill();
        if (shown != value && Get<Label>() != null) Show(value);
    }
}
