using System.Collections.Generic;
using Match3;

namespace Velvet.Popups;

/// <summary>The board that plays a level. The popups around a level ask it and know none by name.</summary>
public interface ILevelEngine
{
    IReadOnlyList<LevelGoal> Goals { get; }

    /// <summary>The coins that a win pays at this moment.</summary>
    int WinBonus { get; }

    /// <summary>Goes on with more moves after they ran out.</summary>
    void AddMoves(int count);

    /// <summary>Takes a booster that was chosen before the level; false when it cannot.</summary>
    bool TakeHeadStart(HeadStartBoosterType type);

    /// <summary>The player has switched music on or off while the level runs. One that began in silence has none to go on with.</summary>
    void SwitchMusic(bool isOn) { }
}
