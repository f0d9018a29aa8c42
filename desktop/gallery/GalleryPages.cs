namespace Velvet.Desktop.Gallery;

/// <summary>The contents of the gallery, in the order of its pages.</summary>
internal static class GalleryPages
{
    public static readonly GalleryPage[] All =
    [
        new("Buttons", "icons/hand-down", ButtonsPage.Build),
        new("Small things", "icons/coin", SmallThingsPage.Build),
        new("Surfaces", "icons/love-letter", SurfacesPage.Build),
        new("Controls", "icons/toolbox", ControlsPage.Build),
        new("Lists", "icons/scroll", ListsPage.Build),
        new("Messages", "icons/speech", MessagesPage.Build),
        new("Pictures", "icons/palette", PicturesPage.Build),
        new("Languages", "icons/globe", LanguagesPage.Build),
        new("Texts", "icons/pencil", TextsPage.Build),
        new("Particles", "icons/confetti", ParticlesPage.Build),
        new("Trails", "pieces/butterfly", TrailsPage.Build),
        new("Masks", "icons/star", MasksPage.Build),
        new("Tweens", "icons/rocket", TweensPage.Build),
        new("Sounds", "icons/notes", SoundsPage.Build),
        new("Level", "pieces/strawberry", LevelPage.Build) { IsWhole = true },
        new("Home", "icons/house", HomePage.Build) { IsWhole = true },
        new("Popup", "icons/gift", PopupPage.Build) { IsWhole = true },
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
        new("Services", "icons/film", ServicesScene.Name),
    ];
}
