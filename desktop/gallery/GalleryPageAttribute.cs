namespace Velvet.Desktop.Gallery;

/// <summary>
/// Puts a class into the gallery. Its <c>Build(GalleryStage)</c> makes the contents of a page;
/// a <c>Build()</c> sets up a scene of its own, which the index leads to.
/// </summary>
/// <param name="group">The heading below which the index shows it.</param>
/// <param name="title">Its name in the index; in small letters with dashes also the one that the command line takes.</param>
/// <param name="icon">The picture that stands for it in the index. One of "icons/": with any other, the index would hold a whole atlas for it.</param>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class GalleryPageAttribute(PageGroup group, string title, string icon) : Attribute
{
    public PageGroup Group => group;
    public string Title => title;
    public string Icon => icon;
    public string Name { get; } = title.ToLowerInvariant().Replace(' ', '-');

    /// <summary>Shows a whole screen of the game; the gallery's own buttons then step back.</summary>
    public bool IsWhole { get; init; }
}
