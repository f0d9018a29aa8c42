namespace Velvet.BoardCore;

/// <summary>What the level as a whole is doing.</summary>
public enum MatchState
{
    PrepareGame,
    Playing,
    Shuffling,
    BonusTime,
    GameClear,
    GameFail,
}
