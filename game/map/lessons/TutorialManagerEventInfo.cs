namespace Velvet.HomeMap;

/// <summary>An event of the map, and whom or what it is about.</summary>
public sealed record TutorialManagerEventInfo(TutorialManagerTiggerEventType eventType, string stringParam)
{
    public static string Key(TutorialManagerTiggerEventType eventType, string stringParam) => $"{eventType}_{stringParam}";
    public string Key() => Key(eventType, stringParam);
}
