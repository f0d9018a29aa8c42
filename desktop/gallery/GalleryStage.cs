namespace Velvet.Desktop.Gallery;

/// <summary>What a page can use besides its own contents.</summary>
/// <param name="Say">Tells in the line at the bottom what a control did.</param>
/// <param name="Things">What is no part of the interface lives below it, and goes with the page.</param>
/// <param name="Front">Popups and messages lie in here, over the gallery's own buttons.</param>
internal sealed record GalleryStage(Action<string> Say, SceneObject Things, SceneObject Front);
