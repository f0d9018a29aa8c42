namespace Velvet.Assets;

/// <summary>A record as a file holds it, without what the file says of it.</summary>
/// <param name="Record">The JSON.</param>
/// <param name="Save">The number of the common save that it belongs to; 0 when the file bears none.</param>
/// <param name="IsSound">It is as it was written, as far as can be told.</param>
internal readonly record struct SavedText(string Record, long Save = 0, bool IsSound = false)
{
    /// <summary>Which start of the program a save belongs to. Each of them counts on from a number of its own.</summary>
    public static long StartOf(long save) => save >> 32;
}
