using gemRound;

namespace Velvet.Tools.Balance;

/// <summary>How hard each level is meant to be.</summary>
public static class Difficulty
{
    private const int LastGift = 8;
    private const int Gift = 97;

    /// <summary>Where players see something for the first time.</summary>
    private const int News = 82;

    /// <summary>Levels come in pairs, the second one harder; each wave ends with its peak, and then there is a breath.</summary>
    private static readonly int[] Wave = [82, 72, 76, 64, 70, 58, 66, 50, 85, 74];

    /// <summary>The percentage of games that a sensible player should win.</summary>
    public static int WishedShare(LevelKind kind, int number)
    {
        if (number <= kind.Wished.Length) return kind.Wished[number - 1];
        return number <= LastGift ? Gift : IsNew(kind, number) ? News : Wave[(kind.Numbers().Count(earlier => earlier < number) - LastGift) % Wave.Length];
    }

    private static bool IsNew(LevelKind kind, int number) => kind.NewsOf(number).Any() || (kind == LevelKind.Stages && KanvuiTutorialManager.Teaches(number));
}
