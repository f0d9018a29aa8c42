namespace Analytics;

/// <summary>How far a lesson was followed.</summary>
public readonly record struct Feature_TUTORIAL_TRACKING(string tracking_name, string tracking_index, Feature_TUTORIAL_TRACKING.TRACKING_TYPE tracking_type)
{
    public enum TRACKING_TYPE { NONE, _next, _skip }
}
