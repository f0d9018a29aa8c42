using Analytics;
using Match3;

namespace Velvet.Levels;

/// <summary>The board that plays a level. The popups around a level ask it and know none by name.</summary>
public interface ILevelEngine : IRunningLevel
{
    /// <summary>
    /// The goals, with what is left of them. A piece counts as soon as it has left the board, but more moves are offered only after it has landed at its
    /// counter.
    /// </summary>
    IReadOnlyList<LevelGoal> Goals { get; }

    /// <summary>The coins that a win pays at this moment.</summary>
    int WinBonus { get; }

    /// <summary>The stars that a win brings for the house.</summary>
    int WinStars => 0;

    /// <summary>Coins that were credited but lie in a chest which is still to be opened: until then the counters leave them out.</summary>
    int CoinsToFind => 0;

    /// <summary>What such a level is called; others have their number.</summary>
    TextKey? Title => null;

    /// <summary>None before the level has been read.</summary>
    int? MovesLeft => null;

    /// <summary>Won or lost: nothing is left to give up.</summary>
    bool IsOver => false;

    bool IRunningLevel.MayPause => !IsOver;

    /// <summary>A lesson is being read, which needs the lower edge of the screen.</summary>
    bool IsTeaching => false;

    /// <summary>What has ended the level while there were moves left; none when they ran out.</summary>
    TextKey? LossTitle => null;

    /// <summary>
    /// A move towards the goals ("well"), one as people make it ("sensibly"), or one away from them ("badly"). None once the level has ended.
    /// </summary>
    FoundMove FindMove(string how) => default;

    /// <summary>Goes on with more moves after they ran out.</summary>
    void AddMoves(int count);

    /// <summary>Begins with the moves that an advert before the level has given.</summary>
    void AddAdvertMoves() => AddMoves(3);

    /// <summary>The player gives the level up, perhaps to begin again: nothing that is still under way may win it now.</summary>
    void ForceQuitProgress(bool isExitRetry) { }

    /// <summary>The first move is made: events take what they have at stake. The caller saves.</summary>
    void TakeStakes() { }

    /// <summary>Nobody could have won the level: events give back what they have taken. The caller saves.</summary>
    void ReturnStakes() { }

    /// <summary>The level is won, and the next one is the player's. The caller saves.</summary>
    void TakeWin() { }

    /// <summary>The log of an attempt that the game is left in; none when it has ended, or when this board keeps none.</summary>
    LevelLog? LogOfBrokenAttempt() => null;

    /// <summary>An event has something to lose here and asks first; it gets what leads out of the level.</summary>
    bool AsksToStay(Action leave) => false;

    /// <summary>The level was lost, or the player gave it up.</summary>
    void TakeLoss() { }

    /// <summary>A loss costs a life. Some events have something of their own to lose.</summary>
    bool TakesLives => true;

    /// <summary>Whether leaving the level now costs a life.</summary>
    bool CostsLife => true;

    /// <summary>The player wants to try a lost level again.</summary>
    void OfferAgain() => NextLevel.Offer();

    /// <summary>Takes a booster that was chosen before the level; false when it cannot.</summary>
    bool TakeHeadStart(HeadStartBoosterType type);

    /// <summary>All pieces hop for joy.</summary>
    void Cheer() { }

    /// <summary>Tells measuring what the player chose at the end of this level.</summary>
    void Report(Feature_LEVEL_TRACKING.TRACKING_STATUS status, Feature_LEVEL_TRACKING.TRACKING_BUTTON button) { }

    /// <summary>The player has switched music on or off while the level runs. One that began in silence has none to go on with.</summary>
    void SwitchMusic(bool isOn) { }

    /// <summary>The player has chosen another look for the pieces.</summary>
    void DressPieces() { }

    /// <summary>The looks that players choose don't suit its pieces.</summary>
    bool HasOwnPieces => false;
}
