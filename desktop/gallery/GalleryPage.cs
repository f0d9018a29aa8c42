using System;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>A page: its name, the picture that stands for it in the index, and what makes its contents.</summary>
internal sealed record GalleryPage(string Title, string Icon, Func<GalleryStage, SceneObject> Build)
{
    /// <summary>Shows a whole screen of the game; the gallery's own buttons then step back.</summary>
    public bool IsWhole { get; init; }
}

/// <summary>A scene of its own that the index leads to.</summary>
internal sealed record GalleryDoor(string Title, string Icon, string Scene);
