namespace Velvet.GridCore;

/// <summary>
/// Which seeds the attempts at a level use: "3:101,102;104" deals 101 and 102 in turn before the third attempt, and 104 from then on.
/// </summary>
public sealed class LevelDiffInfo
{
    private readonly (int Bound, int[] Seeds)[] segments;
    private int current = -1;
    private int cursor = -1;

    public LevelDiffInfo(string? plan) => segments = [.. (plan ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries).Select(ReadSegment)];

    /// <summary>The next seed; 0 without a plan.</summary>
    public int currSeed
    {
        get
        {
            if (current < 0) return 0;
            var seeds = segments[current].Seeds;
            if (++cursor >= seeds.Length)
            {
                cursor = 0;
                DataUtil.ShuffleArray(seeds);
            }
            return seeds[cursor];
        }
    }

    /// <summary>Takes the part of the plan for this attempt. A part that is new begins afresh.</summary>
    public void UpdateCurrSegment(int factor)
    {
        if (segments.Length == 0) return;
        var segment = Array.FindIndex(segments, segment => segment.Bound > factor);
        if (segment < 0) segment = segments.Length - 1;
        if (segment == current) return;
        (current, cursor) = (segment, -1);
        DataUtil.ShuffleArray(segments[segment].Seeds);
    }

    private static (int Bound, int[] Seeds) ReadSegment(string text)
    {
        var colon = text.IndexOf(':');
        return (colon < 0 ? int.MinValue : int.Parse(text[..colon]), [.. text[(colon + 1)..].Split(',').Select(int.Parse)]);
    }
}
