namespace Analytics;

/// <summary>How far a story was read.</summary>
public readonly record struct Feature_STORY_TRACKING(
    string tracking_chapter, string tracking_character, string tracking_index, Feature_STORY_TRACKING.TRACKING_TYPE tracking_type)
{
    public enum TRACKING_TYPE { NONE, _start, _next, _skip }
}
