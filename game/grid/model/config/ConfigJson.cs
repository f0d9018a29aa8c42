namespace Velvet.GridCore;

/// <summary>What the records of a level have in common.</summary>
internal static class ConfigJson
{
    /// <summary>A value without which its record makes no sense.</summary>
    public static JxJSONObject Required(this JxJSONObject json, string key) =>
        json[key] ?? throw new FormatException($"\"{key}\" is missing");

    /// <summary>A direction number as a step on the board.</summary>
    public static VelvetEngine.Vector2 Step(this JxJSONObject json, string key) => DirectionUtil.intToV2(json.Required(key).i);

    /// <summary>What a reader makes of a sub-record; none when there is no such record.</summary>
    public static T? Part<T>(this JxJSONObject json, string key, Func<JxJSONObject, T> read) where T : class => json[key] is { } part ? read(part) : null;
}
