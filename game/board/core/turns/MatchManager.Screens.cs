using System;

namespace Velvet.BoardCore;

/// <summary>What the level shows around the board: its goals, offers and results.</summary>
public sealed partial class MatchManager
{
    public Border? Border { get; init; }

    /// <summary>Shows the goals; play begins when they have gone.</summary>
    private void ShowGoals(Stage stage) => throw new NotImplementedException();
    public void ShowOutOfMoves() => throw new NotImplementedException();
    private void AnnounceBonusTime() => throw new NotImplementedException();
    private void GameClear() => throw new NotImplementedException();
    private void GameFail() => throw new NotImplementedException();
}
