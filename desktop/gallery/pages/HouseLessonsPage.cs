using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>The lesson that has something of everything: cards that are explained, a prop to use, and a picture in the middle.</summary>
[GalleryPage(PageGroup.Screens, "House lessons", "icons/book")]
internal static class HouseLessonsPage
{
    private const int PlayerLevel = 26, Level = 8;

    public static void Build()
    {
        TrialPlayer.Begin().match3Data.level = PlayerLevel;
        TrialPlayer.GiveProps();
        GameConfig.Instance!.enableTutor = true;
        PlayableBoard.Of(LevelBoard.Grid).BuildScene(Level, Level);
    }
}
