namespace Velvet.Extras;

/// <summary>What somebody reached in a level, and in how many seconds.</summary>
public sealed record LevelScoreData(int level, int score, float timePlay);
