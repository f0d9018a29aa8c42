using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>What the whole screens of the race have in common: the evening sky, and places that count from the upper left corner.</summary>
internal static class RacePage
{
    private const float FadeInTime = 0.3f, FadeOutTime = 0.2f;

    public const string Folder = "Assets/Art/AbResources/Activity/DailyEventToyCar/";

    private const float Width = 1080, Height = 1920;

    /// <summary>Windows of other shapes see more of the sky.</summary>
    private const float SkySize = 1.7f;

    /// <summary>An empty screen, and the page on it, which alone moves in front of its sky.</summary>
    public static (SceneObject Screen, SceneObject Page) New(string name, RacePanel panel)
    {
        var page = new SceneObject("Page", At(0, 0, Width, Height)) { new CanvasGroupFade { fadeInTime = FadeInTime, fadeOutTime = FadeOutTime } };
        panel.mainContent = page.Transform;
        panel.Sky = new() { fadeInTime = FadeInTime, fadeOutTime = FadeOutTime };
        return (new(name, new RectTransform().Fill())
        {
            panel,
            new SceneObject("Sky", At(0, 0, SkySize * Width, SkySize * Height))
            {
                panel.Sky,
                new Image { Sprite = Resources.Picture("events/race-night"), TakesTouches = true },
                new Aura("Light", 0, Height / 2 - 200, size: 1.3f),
            },
            page,
        }, page);
    }

    public static RectTransform From(float x, float y, float width, float height) => Pinned(Alignment.UpperLeft, x, -y, width, height);
}
