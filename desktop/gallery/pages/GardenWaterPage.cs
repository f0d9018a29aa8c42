using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.GridCore;

namespace Velvet.Desktop.Gallery;

/// <summary>A board that stands in the sea: things rise there, and watering cans let it sink.</summary>
[GalleryPage(PageGroup.Screens, "Garden water", "icons/target")]
internal static class GardenWaterPage
{
    private const int PlayerLevel = 26, Level = 110004;

    public static void Build()
    {
        TrialPlayer.Begin().match3Data.level = PlayerLevel;
        _ = new SceneObject("Pools") { GamePools.NewManager() };
        GridStage.BuildScene(new(GridBoard.Read(Level, withBoards: true)!, 0), Level % 1000);
    }
}
