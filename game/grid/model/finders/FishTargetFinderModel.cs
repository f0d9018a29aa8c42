namespace Velvet.GridCore;

/// <summary>Where the fish of a level like to go.</summary>
public sealed class FishTargetFinderModel(FishTargetFinderConfig conf)
{
    /// <summary>The more of a goal is missing, the better.</summary>
    public bool priorityBasedOnRemainNum { get; } = conf.priorityBasedOnRemainNum;

    /// <summary>Goes before everything else; none for no such wish.</summary>
    public ObstacleType forcedObstacle { get; } = conf.forcedObstacleType;
    public ElementType forcedElement { get; } = conf.forcedElementType;
}
