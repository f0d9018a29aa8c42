namespace Velvet.GridCore;

/// <summary>What clearing some cells does for a level.</summary>
public enum EliminateResult
{
    None,
    CollectionCollect,
    ObstacleBreak,
    JamSpread,
    CottonCandyCollect,
    FlyMobCollect,
    TargetElementCollect,
    MusicNoteMove,
}
