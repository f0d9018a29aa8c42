namespace Velvet.Tools.Balance;

/// <summary>How hard each stage is meant to be.</summary>
public static class Difficulty
{
    private const int LastGift = 8;
    private const int Gift = 97;

    /// <summary>Stages come in pairs, the second one harder; each wave ends with its peak, and then there is a breath.</summary>
    private static readonly int[] Wave = [82, 72, 76, 64, 70, 58, 66, 50, 85, 74];

    /// <summary>The percentage of games that a sensible player should win.</summary>
    public static int WishedShare(int stage) => stage <= LastGift ? Gift : Wave[(stage - LastGift - 1) % Wave.Length];
}
