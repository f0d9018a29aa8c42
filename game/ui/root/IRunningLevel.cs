using Popup;

namespace Velvet.Ui;

/// <summary>What screens outside of a level have to know of the one that runs.</summary>
public interface IRunningLevel
{
    /// <summary>None outside of a level.</summary>
    static IRunningLevel? Current { get; set; }

    /// <summary>A level of an event, which leads to no other one.</summary>
    bool IsBesideRoad => false;

    /// <summary>The player may turn to the settings, which offer to give the level up, or to the shop.</summary>
    bool MayPause { get; }

    /// <summary>The board rests, and it is the player's turn.</summary>
    bool TakesTouches => true;

    /// <summary>How this board shows a booster that has another power here than elsewhere.</summary>
    Sprite? PictureOf(RewardType booster) => null;

    /// <summary>Nothing goes on while this popup is open.</summary>
    void StandStillDuring(PopupBase popup) { }
}
