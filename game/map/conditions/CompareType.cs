/*
 * Checks whether a player's number stands in a chosen relation to a wanted one, as
 * UserModelConditionStar does with stars.
 */
namespace Velvet.HomeMap;

/// <summary>How a player's number has to stand to a wanted one.</summary>
public enum CompareType
{
    Equal,
    NotEqual,
    Less,
    LessEqual,
    Greater,
    GreaterEqual,
}

public static class Comparing
{
    /// <summary>
    /// The player's number stands on the left: with 5 wanted, 5 satisfies LessEqual but not Less.
    /// An undeclared value never holds.
    /// </summary>
    public static bool Holds(this CompareType type, int value, int wanted) => type switch
    {
        CompareType.Equal => value == wanted,
        CompareType.NotEqual => value != wanted,
        CompareType.Less => value < wanted,
        CompareType.LessEqual => value <= wanted,
        CompareType.Greater => value > wanted,
        CompareType.GreaterEqual => value >= wanted,
        _ => false,
    };
}
