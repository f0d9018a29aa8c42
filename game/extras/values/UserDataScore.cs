namespace Velvet.Extras;

/// <summary>The scores of somebody: level by level, and all together.</summary>
public sealed record UserDataScore(string userId, string typeData, List<LevelScoreData> LevelData, int totalScore);
