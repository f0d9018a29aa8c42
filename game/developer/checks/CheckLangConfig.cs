namespace Velvet.Developer;

/// <summary>Lets texts that do not fit vanish, once a second, so that they stand out in a translation.</summary>
public sealed class CheckLangConfig : Component
{
    private const float Interval = 1, Tolerance = 1;

    private float checkMultiLangAutoGapTime = Interval;

    protected override void OnFrame()
    {
        if ((checkMultiLangAutoGapTime -= Clock.UnscaledDelta) >= 0) return;
        checkMultiLangAutoGapTime = Interval;
        foreach (var label in World.All<Label>())
            if (label.Text != "" && (label.Written.Width > label.Rect.Width + Tolerance || label.Written.Height > label.Rect.Height + Tolerance))
                label.Color = Color.Clear;
    }
}
