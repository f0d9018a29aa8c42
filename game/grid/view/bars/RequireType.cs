namespace Velvet.GridCore;

/// <summary>The screen that a goal is shown on.</summary>
public enum RequireType { LevelRequirePreview, LevelTopBar, LevelFailed, LevelAddFive, LevelStartPreview }
