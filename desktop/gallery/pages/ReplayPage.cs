using Velvet.Desktop.Developer;

namespace Velvet.Desktop.Gallery;

/// <summary>A level of the house's board with the tools of those who make the game: play, and look at it again.</summary>
[GalleryPage(PageGroup.Screens, "Replay", "icons/film")]
internal static class ReplayPage
{
    /// <summary>It teaches nothing.</summary>
    private const int Level = 9;

    public static void Build()
    {
        DeveloperTools.Open();
        PlayableBoard.Of(LevelBoard.Grid).BuildScene(Level, Level);
    }
}
