namespace Velvet.Desktop.Gallery;

/// <summary>The headings of the index, in their order there.</summary>
internal enum PageGroup
{
    Screens,
    Popups,
    Parts,
    Content,
    Motion,
    Outside,
}
