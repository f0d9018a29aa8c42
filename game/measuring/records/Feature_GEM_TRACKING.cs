namespace Analytics;

/// <summary>Where gems come from and what they go into.</summary>
public readonly record struct Feature_GEM_TRACKING(Feature_GEM_TRACKING.TRACKING_TYPE tracking_type, string tracking_target, string tracking_value)
{
    public enum TRACKING_TYPE { NONE, _in, _out }
}
