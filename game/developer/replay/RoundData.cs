namespace Velvet.Developer;

/// <summary>What happened in a round: a board that came to rest, or something that was done.</summary>
public readonly record struct RoundData(int roundId, RoundType roundType, long roundTime, int subId);

public enum RoundType
{
    State,
    Operation,
}
