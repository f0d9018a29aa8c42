namespace Velvet.Assets;

/// <summary>A file and its copy that are damaged in different places still hold together what was written.</summary>
internal static class Twins
{
    /// <summary>The most places in which they may differ: each doubles the tries.</summary>
    private const int MostPlaces = 10;

    /// <summary>
    /// Differences that lie nearer to each other than this count as one damaged stretch, in which some bytes are alike by chance.
    /// Single wrong bits may lie nearer, so each difference is tried by itself first.
    /// </summary>
    private const int Gap = 16;

    /// <summary>Takes each place from the one or the other until all of it is sound; none when it never is.</summary>
    public static byte[]? Join(byte[] one, byte[] other, Func<byte[], bool> isSound) =>
        one.Length != other.Length ? null : Join(one, other, 1, isSound) ?? Join(one, other, Gap, isSound);

    private static byte[]? Join(byte[] one, byte[] other, int gap, Func<byte[], bool> isSound)
    {
        if (FindPlaces(one, other, gap) is not { Count: <= MostPlaces } places) return null;
        for (var choice = 1; choice < (1 << places.Count) - 1; choice++)
        {
            byte[] joined = [.. one];
            for (var i = 0; i < places.Count; i++)
                if ((choice >> i & 1) == 1) other.AsSpan(places[i]).CopyTo(joined.AsSpan(places[i]));
            if (isSound(joined)) return joined;
        }
        return null;
    }

    private static List<Range> FindPlaces(byte[] one, byte[] other, int gap)
    {
        List<Range> places = [];
        for (var i = 0; i < one.Length && places.Count <= MostPlaces; i++)
        {
            if (one[i] == other[i]) continue;
            if (places is [.., var last] && i - last.End.Value < gap) places[^1] = last.Start..(i + 1);
            else places.Add(i..(i + 1));
        }
        return places;
    }
}
