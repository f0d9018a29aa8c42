/*
 * Turns subtitle text into an array in the order of the text. Parse cuts out the entries with one
 * pattern and hands both times of each to ParseTimeSpan, which splits them with another. Text that
 * fits no entry is skipped.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace JxCore;

/// <summary>Reads subtitles: a number, the times, the text, and an empty line.</summary>
public static partial class SubRipParser
{
    public static Subtitle[] Parse(string text) =>
    [
        .. Entry().Matches(text).Select(static entry => new Subtitle
        {
            StartTime = ParseTimeSpan(entry.Groups["StartTime"].Value),
            EndTime = ParseTimeSpan(entry.Groups["EndTime"].Value),
            Text = entry.Groups["Text"].Value,
        }),
    ];

    public static TimeSpan ParseTimeSpan(string text)
    {
        var time = Time().Match(text);
        try
        {
            // Without a match the groups are empty and int.Parse throws FormatException;
            // "00:01:02,500" gives 62.5 seconds.
            return new(0, Part("Hours"), Part("Minutes"), Part("Seconds"), Part("Milliseconds"));
        }
        catch (FormatException error)
        {
            JxDebug.LogError($"SubRip Parse Error: \n\"{text}\" doesn't have valid format.\nDetails:\n{error.Message}");
            throw;
        }

        int Part(string name) => int.Parse(time.Groups[name].Value, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Text runs to the first empty line or the end, so it may span several lines.
    /// </summary>
    [GeneratedRegex(@"(?<Order>\d+)\r?\n(?<StartTime>(\d\d:){2}\d\d,\d{3})-->(?<EndTime>(\d\d:){2}\d\d,\d{3})\r?\n(?<Text>(.|[\r?\n])+?(?=\r?\n\r?\n|$))")]
    private static partial Regex Entry();

    [GeneratedRegex(@"(?<Hours>\d\d):(?<Minutes>\d\d):(?<Seconds>\d\d),(?<Milliseconds>\d{3})")]
    private static partial Regex Time();
}
