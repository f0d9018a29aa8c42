namespace Velvet.GridCore;

/// <summary>What is gained most by clearing some cells.</summary>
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
