namespace Velvet.HomeMap;

/// <summary>The feelings that a sign over somebody's head can show.</summary>
public enum FloatEmojiType
{
    Happy,
    Angry,
    Sleeping,
    Surprise,
}
