namespace VelvetEngine;

/// <summary>Turns the passing of real time into steps of the world: sixty a second on every monitor.</summary>
public sealed class StepTimer
{
    /// <summary>The most steps at once. What a longer stall has cost is dropped, so that nothing jumps over its end.</summary>
    public const int MostAtOnce = 6;

    private double owed;

    /// <summary>How many times faster than real time the world runs, for demonstrations.</summary>
    public double Speed { get; init; } = 1;

    /// <summary>How many steps are due after so many more seconds.</summary>
    public int Pass(double seconds)
    {
        var most = (int)(MostAtOnce * Math.Max(Speed, 1));
        owed += seconds * Speed * 60;
        if (owed >= most + 1)
        {
            owed = 0;
            return most;
        }
        // Pictures come a little early or late: near one step it stays one, so that motion is even.
        var due = owed is > 0.75 and < 2.25 ? 1 : (int)owed;
        owed -= due;
        return due;
    }
}
