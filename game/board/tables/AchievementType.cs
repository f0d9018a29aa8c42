namespace Velvet.BoardCore;

/// <summary>What achievements count.</summary>
public enum AchievementType { Stage, Star, Combo, Score }
