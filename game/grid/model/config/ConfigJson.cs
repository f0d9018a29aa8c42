namespace Velvet.GridCore;

/// <summary>What the records of a level have in common.</summary>
internal static class ConfigJson
{
    /// <summary>A value without which its record makes no sense.</summary>
    public static JxJSONObject Required(this JxJSONObject json, string key) =>
        json[key] ?? throw Missing(key);

    /// <summary>A number that has to be said; one that is null is 0.</summary>
    public static int Number(this JxJSONObject json, string key) => IsSaid(json, key) ? json.GetInt(key) : throw Missing(key);

    /// <summary>A number that need not be said; one that is null is 0.</summary>
    public static int Number(this JxJSONObject json, string key, int unsaid) => IsSaid(json, key) ? json.GetInt(key) : unsaid;

    /// <summary>A value by its name, in any case of letters; its number is no name.</summary>
    public static T Named<T>(string name) where T : struct, Enum => Array.Exists(Enum.GetNames<T>(), known => known.Equals(name, StringComparison.OrdinalIgnoreCase))
        ? DataUtil.ParseEnum<T>(name)
        : throw new FormatException($"\"{name}\" is no {typeof(T).Name}");

    /// <summary>A record from a text that is known to be sound.</summary>
    public static JxJSONObject Of(string json) => JxJSON.Deserialize(json)!;

    /// <summary>A direction number as a step on the board.</summary>
    public static VelvetEngine.Vector2 Step(this JxJSONObject json, string key) => DirectionUtil.intToV2(json.Number(key));

    /// <summary>What a reader makes of a sub-record; none when there is no such record.</summary>
    public static T? Part<T>(this JxJSONObject json, string key, Func<JxJSONObject, T> read) where T : class => json[key] is { } part ? read(part) : null;

    private static bool IsSaid(JxJSONObject json, string key) => json.dict?.ContainsKey(key) is true;

    private static FormatException Missing(string key) => new($"\"{key}\" is missing");
}
