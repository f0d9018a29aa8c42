using Velvet.Desktop.Staging;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What a level of the house can show when it was won: a point for the chest, or the last one that it needs.</summary>
[GalleryPage(PageGroup.Screens, "Level reward", "icons/trophy")]
internal static class RewardsOfLevelPage
{
    private const int Level = 9;

    private static readonly (string Name, int Points)[] Wins = [("seventh win", 6), ("tenth win", 9)];

    public static void Build()
    {
        TrialPlayer.Begin();
        TrialPlayer.GiveProps();
        PlayableBoard.Of(LevelBoard.Grid).BuildScene(Level, Level);
        var names = new Choices("Names", Pinned(Alignment.LowerCenter, 0, 350, 1040, 124));
        names.Fill([.. Wins.Select(static win => win.Name)]);
        names.Changed.Add(static name =>
        {
            UserModel.Current!.treasurePoint = Array.Find(Wins, win => win.Name == name).Points;
            UILevelReward.Show(new(120, 1));
        });
        // Below the screen of the level, and so below its boxes.
        _ = new SceneObject("Level reward", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = 5 },
            new CanvasTouches(),
            names,
            new KnownPieces(),
        };
    }
}
