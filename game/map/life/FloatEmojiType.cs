namespace Velvet.HomeMap;

/// <summary>What shows over somebody's head how he feels.</summary>
public enum FloatEmojiType
{
    Happy,
    Angry,
    Sleeping,
    Surprise,
}
