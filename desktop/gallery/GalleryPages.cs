namespace Velvet.Desktop.Gallery;

/// <summary>The contents of the gallery, in the order of its pages.</summary>
internal static class GalleryPages
{
    public static readonly GalleryPage[] All =
    [
        new("Buttons", "icons/hand-down", ButtonsPage.Build),
        new("Level", "pieces/strawberry", LevelPage.Build) { IsWhole = true },
    ];

    public static readonly GalleryDoor[] Doors =
    [
        new("Skeletons", "icons/people", SkeletonsScene.Name),
        new("Actions", "icons/dizzy", ActionsScene.Name),
        new("Motion", "pieces/teddy", MotionScene.Name),
        new("Effects", "icons/sparkles", EffectsScene.Name),
        new("Rewards", "icons/gift", RewardsScene.Name),
        new("Drawing", "icons/palette", DrawingScene.Name),
        new("Touches", "icons/hand-up", TouchScene.Name),
    ];
}
