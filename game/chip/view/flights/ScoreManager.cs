namespace Velvet.ChipCore;

/// <summary>What things are worth.</summary>
public static class ScoreManager
{
    /// <summary>For each further chip of a match that makes a power.</summary>
    public const int baseBlockScore = 20;

    private static readonly int[] ScoreArray = [60, 60, 120, 200, 120, 200, 120, 200, 120, 200, 240, 240, 320, 520, 320, 240, 520, 400, 600, 800, 3000, 4000];

    public static int GetScoreUnit(ScoreType type) => type == ScoreType.None ? 0 : ScoreArray[(int)type];
}
