namespace Velvet.Levels;

/// <summary>What is given along the track of the collector.</summary>
/// <param name="point">How many pieces lead there.</param>
/// <param name="count">An amount, or the seconds in which something costs nothing.</param>
/// <param name="des">What stands on its present.</param>
public sealed record CollectorCheckpoint(int point, RewardType type, int count, TextKey des);
