namespace Velvet.Assets;

/// <summary>One of the places in which a saved record may lie.</summary>
/// <param name="Path">Where.</param>
/// <param name="Content">None where nothing is.</param>
/// <param name="Text">The same, read.</param>
/// <param name="IsReadable">False when something may lie there and cannot be read.</param>
internal sealed record FoundFile(string Path, byte[]? Content = null, SavedText? Text = null, bool IsReadable = true)
{
    public bool IsSound => Text is { IsSound: true };

    /// <summary>See <see cref="SavedText"/>.</summary>
    public long Save => Text?.Save ?? 0;

    /// <summary>It is sound, and was saved in the same run of the program.</summary>
    public bool IsOf(long save) => IsSound && SavedText.StartOf(Save) == SavedText.StartOf(save);
}
