namespace Velvet.Levels;

/// <summary>Something that a level asks for: its picture, how much is left, and how much it was.</summary>
public readonly record struct LevelGoal([Names<Sprite>] string Picture, int Left, int All);
