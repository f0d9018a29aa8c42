using Velvet.BoardCore;
using Velvet.Desktop.Staging;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A board of jellies that asks for points, on which blocks are hit until they fall, and beams and bursts are seen alone.</summary>
[GalleryPage(PageGroup.Screens, "Jelly effects", "icons/burst")]
internal static class JellyEffectsPage
{
    /// <summary>Over the tray of helpers, which nobody needs here.</summary>
    private const int AboveScreen = 15;

    private const int Level = 1, Points = 4000, Moves = 99;

    public static void Build()
    {
        TrialPlayer.Begin();
        var stage = DataManager.LoadStage(Level)!;
        (stage.limit_Move, stage.isScoreMission) = (Moves, true);
        stage.missionInfo = [new() { type = MissionType.Score, kind = MissionKind.Score, count = Points }];
        BoardStage.BuildTrial(stage);
        _ = new SceneObject("Jelly effects", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = AboveScreen },
            new CanvasTouches(),
            new JellyEffectShow(Pinned(Alignment.LowerCenter, 0, 24, 1068, 340)),
        };
    }
}
