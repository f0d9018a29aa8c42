using System.Globalization;

namespace tallowkit;

/// <summary>Numbers, times and colours in the forms of the Chip core.</summary>
public static class ConvertFormat
{
    public static readonly DateTime Epoch = DateTime.UnixEpoch;

    public static string ConvertNumberToCurrency(int number) => number.ToString("#,0", StringUtil.Numbers);
    public static string ConvertTimToMS(int sec) => $"{sec / 60:D2}:{sec % 60:D2}";
    public static string ConvertTimeToHMS(int sec) => $"{sec / 3600:D2}:{sec % 3600 / 60:D2}:{sec % 60:D2}";

    /// <summary>Whole seconds since 1970, whatever the kind of the date.</summary>
    public static long ConvertToTimestamp(DateTime value) => (long)(value - Epoch).TotalSeconds;

    /// <summary>The local time of a count of seconds since 1970.</summary>
    public static DateTime UnixTimeStampToDateTime(double unixTimeStamp) => Epoch.AddSeconds(unixTimeStamp).ToLocalTime();

    /// <summary>The time left of an event; none when one of its dates cannot be read.</summary>
    public static TimeSpan GetRemainTime(string? eventStartTime, string? eventEndTime) =>
        TryRead(eventStartTime, out _) && TryRead(eventEndTime, out var end) ? end - WallClock.UtcNow : TimeSpan.Zero;

    public static Color ConvertColor(int r, int g, int b) => ConvertColor(r, g, b, 255);
    public static Color ConvertColor(int r, int g, int b, int a) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    private static bool TryRead(string? text, out DateTime time) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out time);
}
