/*
 * Carries the preferences of fish between a level's record and the object, with both types cast to
 * and from their enum numbers.
 */
namespace Velvet.GridCore;

/// <summary>What fish of a level prefer to fly to.</summary>
public sealed record FishTargetFinderConfig(bool priorityBasedOnRemainNum, ObstacleType forcedObstacleType, ElementType forcedElementType)
{
    public FishTargetFinderConfig() : this(false, ObstacleType.None, ElementType.None) { }

    /// <summary>
    /// No key is demanded here, as neither Required nor the throwing Number is used.
    /// </summary>
    public FishTargetFinderConfig(JxJSONObject json) : this(
        json.GetBool("priorityBasedOnRemainNum"), (ObstacleType)json.GetInt("forcedObstacleType"), (ElementType)json.GetInt("forcedElementType"))
    { }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        // Written even when false.
        json["priorityBasedOnRemainNum"] = priorityBasedOnRemainNum;
        json.SetAbove0("forcedObstacleType", (int)forcedObstacleType);
        json.SetAbove0("forcedElementType", (int)forcedElementType);
        return json;
    }
}
