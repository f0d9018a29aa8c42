using System;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>What a page can use besides its own contents.</summary>
/// <param name="Say">Tells in the line at the bottom what a control did.</param>
/// <param name="Things">Things that are no part of the interface live below it, and go with the page.</param>
internal sealed record GalleryStage(Action<string> Say, SceneObject Things);
