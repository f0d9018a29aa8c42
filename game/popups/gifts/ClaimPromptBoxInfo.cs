namespace Velvet.Popups;

/// <summary>Rewards that have been credited, and what follows when the player has taken them.</summary>
public sealed record ClaimPromptBoxInfo(IReadOnlyList<SystemAwardItem> _awardItems, Action? exitEvent = null, object? parameter = null);
