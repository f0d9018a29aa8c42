namespace Analytics;

/// <summary>Something that is known of the player.</summary>
public readonly record struct USER_PROPERTIES(USER_PROPERTIES.USER_PROPERTIES_TYPE user_properties, string? value)
{
    public enum USER_PROPERTIES_TYPE { level, total_session, total_duration_play, user_iap, character_id, chapter_id }
}
