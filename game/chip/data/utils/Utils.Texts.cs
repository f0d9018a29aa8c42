namespace Velvet.ChipCore;

public static partial class Utils
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    public static readonly DateTime Epoch = DateTime.UnixEpoch;

    /// <summary>Replaces a character; a text that ends before it stays as it is.</summary>
    public static string StringReplaceAt(string text, int index, char character) =>
        index >= text.Length ? text : $"{text[..index]}{character}{text[(index + 1)..]}";

    /// <summary>"1,234,567", as the player's language writes it.</summary>
    public static string GetCurrencyNumberString(double number) => number.ToString("#,0", StringUtil.Numbers);

    /// <summary>"05:09", "01:00:00" from an hour on, "2d:03:00:00" from a day on.</summary>
    public static string GetTimeFormat(int seconds) => seconds switch
    {
        < Hour => $"{seconds / Minute:00}:{seconds % Minute:00}",
        < Day => $"{seconds / Hour:00}:{seconds % Hour / Minute:00}:{seconds % Minute:00}",
        _ => $"{seconds / Day}d:{seconds % Day / Hour:00}:{seconds % Hour / Minute:00}:{seconds % Minute:00}",
    };

    /// <summary>A packaged text; empty when there is none.</summary>
    public static string GetResourcesStringFile(string path) => Resources.Find<TextAsset>(path)?.Text ?? "";

    /// <summary>The members of a JSON object; none for any other text.</summary>
    public static JxJSONDict? JsonToDict(string json) => JxJSON.Deserialize(json)?.dict;

    /// <summary>The members of a JSON object as fields of a web form, which is never empty.</summary>
    public static Dictionary<string, string> JsonToWebForm(string json)
    {
        var form = new Dictionary<string, string>();
        foreach (var (name, value) in JsonToDict(json) ?? [])
            if (value is { isNull: false }) form[name] = value.s;
        if (form.Count == 0) form["this post is null"] = "0";
        return form;
    }

    /// <summary>Whole seconds since 1970.</summary>
    public static int ConvertToTimestamp(DateTime time) => (int)(time - Epoch).TotalSeconds;

    public static float ConvertToTimestampDouble(DateTime time) => (float)(time - Epoch).TotalSeconds;
    public static DateTime UnixTimeStampToDateTime(double seconds) => Epoch.AddSeconds(seconds);

    /// <summary>Whether the system is an iOS of at least a version.</summary>
    public static bool IsEqualOrHighlIOSVersion(string version) => IsAtLeast(Device.System, version);

    internal static bool IsAtLeast(string system, string version)
    {
        var own = system.Replace("iPhone OS ", "").Replace("iOS ", "");
        return own != "" && NumbersOf(own).CompareTo(NumbersOf(version)) >= 0;
    }

    private static (int, int, int) NumbersOf(string version)
    {
        var parts = version.Split('.').Select(static part => CompactText.Number(part)).Concat([0, 0, 0]).ToArray();
        return (parts[0], parts[1], parts[2]);
    }
}
