namespace Velvet.Desktop.Bench;

/// <summary>One figure of the table that `--bench` prints.</summary>
internal interface IBenchRow
{
    string What { get; }

    /// <summary>The figure to reach, as it is printed.</summary>
    string Goal { get; }

    Figure Measure();
}

/// <summary>What was measured, and whether that is good enough.</summary>
internal readonly record struct Figure(string Text, bool IsReached);
