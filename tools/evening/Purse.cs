/*
 * Reads lines of tracking text into signed entries, positive for what came in and negative for
 * what went out, and answers sums and counts from them. The entries are parsed once, when the
 * object is made, while the tries are counted from the raw lines at each call. Lines about neither
 * coins nor gems are passed over for the entries.
 */
using System.Globalization;

namespace Velvet.Tools.Evening;

/// <summary>What the game's measuring was told of coins and gems, by where they came from or went to.</summary>
internal sealed class Purse(IReadOnlyCollection<string> told)
{
    /// <summary>
    /// A line without the outward mark counts as income. One with tracking_target=shop,
    /// tracking_value=50 and that mark becomes ("shop", -50).
    /// </summary>
    private readonly List<(bool IsGem, string Source, int Count)> entries =
    [
        .. from line in told
           where line.Contains("coin_tracking ", StringComparison.Ordinal) || line.Contains("gem_tracking ", StringComparison.Ordinal)
           let sign = line.Contains(" tracking_type=_out ", StringComparison.Ordinal) ? -1 : 1
           select (line.Contains("gem_tracking ", StringComparison.Ordinal), Word(line, "tracking_target"), sign * Value(line, "tracking_value")),
    ];

    public IEnumerable<string> Sources => entries.Select(static entry => entry.Source).Distinct();

    /// <summary>
    /// The balance of one source, or of all when none is given: 100 in and 30 out make 70, where
    /// CoinsEarned gives 100.
    /// </summary>
    public int Coins(string? source = null) => Sum(isGem: false, source, static count => true);
    public int Gems(string? source = null) => Sum(isGem: true, source, static count => true);
    public int CoinsEarned => Sum(isGem: false, null, static count => count > 0);
    public int GemsEarned => Sum(isGem: true, null, static count => count > 0);

    /// <summary>
    /// Counts lines, not amounts, so a source that gives coins and gems in two lines counts twice.
    /// </summary>
    public int Times(string source) => entries.Count(entry => entry.Source == source);

    /// <summary>How often the level was begun that took the most tries.</summary>
    public int Tries => told.Where(static line => line.EndsWith(" tracking_button=_play", StringComparison.Ordinal))
        .CountBy(static line => Value(line, "tracking_lv_current")).Max(static level => (int?)level.Value) ?? 0;

    private int Sum(bool isGem, string? source, Predicate<int> isCounted) =>
        entries.Where(entry => entry.IsGem == isGem && isCounted(entry.Count) && (source is null || source == entry.Source)).Sum(static entry => entry.Count);

    /// <summary>
    /// The space before the name keeps it from matching the end of a longer name. The value ends at
    /// the next space; a missing name throws, as the split then has no second part.
    /// </summary>
    private static string Word(string line, string name) => line.Split($" {name}=")[1].Split(' ')[0];
    private static int Value(string line, string name) => int.Parse(Word(line, name), CultureInfo.InvariantCulture);
}
