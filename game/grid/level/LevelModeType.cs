/*
 * Names the types that LevelModeInfo collects; CollectItems stands in when none was added.
 */
namespace Velvet.GridCore;

/// <summary>What a level is about.</summary>
public enum LevelModeType
{
    CollectItems,
    ExitMusicNote,
    SprawlJam,
    ReachLollipop,
    FindTreasure,
    FindMice,
    FindAntique,
    FindEnvelope,
    DoorAndKey,
    CollectCuckooClock,
    RedCarpet,
    ToyTrain,
}
