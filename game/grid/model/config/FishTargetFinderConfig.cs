namespace Velvet.GridCore;

/// <summary>What fish of a level prefer to fly to.</summary>
public sealed record FishTargetFinderConfig(bool priorityBasedOnRemainNum, ObstacleType forcedObstacleType, ElementType forcedElementType)
{
    public FishTargetFinderConfig(JxJSONObject json) : this(
        json.GetBool("priorityBasedOnRemainNum"), (ObstacleType)json.GetInt("forcedObstacleType"), (ElementType)json.GetInt("forcedElementType"))
    { }
}
