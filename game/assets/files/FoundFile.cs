namespace Velvet.Assets;

/// <summary>One of the places in which a saved record may lie.</summary>
/// <param name="Path">Where.</param>
/// <param name="IsKnown">False when something may lie there and cannot be read.</param>
/// <param name="Text">None where nothing is.</param>
internal sealed record FoundFile(string Path, bool IsKnown, SavedText? Text)
{
    public bool IsSound => Text is { IsSound: true };

    /// <summary>See <see cref="SavedText"/>.</summary>
    public long Save => Text?.Save ?? 0;

    /// <summary>It is sound and belongs to a common save.</summary>
    public bool IsOf(long save) => IsSound && Save == save;
}
