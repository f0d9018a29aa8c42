namespace Velvet.Foundation;

/// <summary>Chooses as people do: what seems best to them, and not always with a clear head.</summary>
public static class HumanChoice
{
    /// <summary>How often anything will do.</summary>
    private const float Absence = 0.2f;

    /// <summary>How much things of the same worth can seem to differ.</summary>
    private const float Whim = 4;

    /// <summary>One of several; there has to be one.</summary>
    public static T Among<T>(IReadOnlyList<T> choices, Func<T, float> worth) =>
        RandomSource.Value() < Absence ? choices[RandomSource.Range(0, choices.Count)] : choices.MaxBy(choice => worth(choice) + RandomSource.Range(0, Whim))!;
}
