namespace Velvet.Developer;

public sealed partial class Level
{
    public bool isMaxMovesGame { get; init; }
    public bool isTimerGame { get; init; }
    public bool isClearShadedGame { get; init; }
    public bool isClearSnowGame { get; init; }
    public bool isTreasureGame { get; init; }
    public bool isYetiGame { get; init; }
    public bool isGetTypesGame { get; init; }

    /// <summary>Whether the level is over when the score is reached, and whether it is lost without it.</summary>
    public bool scoreEndsGame { get; init; }
    public bool scoreRequiredWin { get; init; }
    public int scoreToReach { get; init; }

    /// <summary>How many pieces of each colour have to be taken.</summary>
    public int[] numToGet { get; init; } = [];
    public bool typesEndsGame { get; init; }
    public bool typesRequiredWin { get; init; }

    public int treasureGoal { get; init; }
    public bool treasureEndsGame { get; init; }
    public bool treasureRequiredWin { get; init; }
}
