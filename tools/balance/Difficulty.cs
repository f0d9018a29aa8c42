using gemRound;

namespace Velvet.Tools.Balance;

/// <summary>How hard each level is meant to be.</summary>
public static class Difficulty
{
    private const int LastGift = 8;
    private const int Gift = 97;

    /// <summary>The share for levels on which players see something for the first time.</summary>
    private const int News = 82;

    /// <summary>Levels come in pairs, the second one harder. Each wave leads up to its hardest level and ends with two easier ones.</summary>
    private static readonly int[] Wave = [82, 72, 76, 64, 70, 58, 66, 50, 85, 74];

    /// <summary>On the board with which the game begins, the first wave rises more gently.</summary>
    private static readonly int[] FirstWave = [92, 88, 90, 84, 88, 80, 86, 72];

    /// <summary>The percentage of games that a sensible player should win.</summary>
    public static int WishedShare(LevelKind kind, int number)
    {
        if (number <= kind.Wished.Length) return kind.Wished[number - 1];
        if (number <= LastGift) return Gift;
        var place = kind.Written.Numbers().Count(earlier => earlier < number) - LastGift;
        if (kind == LevelKind.Stages && place < FirstWave.Length) return FirstWave[place];
        return IsNew(kind, number) ? News : Wave[place % Wave.Length];
    }

    private static bool IsNew(LevelKind kind, int number) => kind.NewsOf(number).Any() || (kind == LevelKind.Stages && KanvuiTutorialManager.Teaches(number));
}
