namespace Velvet.GridCore;

/// <summary>Counts how often one colour has come from a generator in a row.</summary>
public sealed class ContinuedDropLimiter
{
    public const int MAX_CONTINUE_COLOR_DROP = 3;

    public ElementColor lastColor { get; private set; }
    public int lastCount { get; private set; }

    public bool ReachLimit(ElementColor color) => lastCount > MAX_CONTINUE_COLOR_DROP && color == lastColor;

    public void CountColor(ElementColor color)
    {
        lastCount = color != ElementColor.None && color == lastColor ? lastCount + 1 : 0;
        lastColor = color;
    }
}
