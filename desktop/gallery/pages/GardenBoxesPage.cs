/*
 * Builds a level with a prepared player and opens the boxes that belong around it, each by its
 * name in Boxes. Build fills the player's stock before the scene is built. The actions then work
 * on that one player and level, and several change them before they open their box, so the order
 * in which names are picked affects what later boxes show.
 */
using Match3;
using Popup;
using Velvet.Desktop.Staging;
using Velvet.Extras;
using Velvet.GridCore;
using Velvet.HomeMap;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The boxes around a level of the garden, over its board.</summary>
[GalleryPage(PageGroup.Popups, "Garden boxes", "icons/ticket")]
internal static class GardenBoxesPage
{
    /// <summary>Lines and squares can be taken along. The colour bomb is locked, and its lock counts only those that don't come with its unlocking.</summary>
    private const int PlayerLevel = 40, Level = 6, ColorBombs = 5, EndlessTime = 600;

    /// <summary>
    /// Names must differ, since a choice runs the first entry that bears its name.
    /// </summary>
    private static readonly (string Name, Action Show)[] Boxes =
    [
        ("start", static () => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupLevelStart).Open()),
        ("endless", static () =>
        {
            // Given before the box opens, so the player's data holds both when it is built. They
            // aren't taken back: "start", picked afterwards, opens the same type of box on the
            // same data.
            foreach (var booster in new[] { HeadStartBoosterType.Move, HeadStartBoosterType.Rocket })
                PlayerData.current!.match3Data.AddHeadStartBoosterInfinity(booster, EndlessTime);
            PopupSystem.GetOpenBuilder().SetType(PopupType.PopupLevelStart).Open();
        }),
        ("moves", static () =>
        {
            // Both changes go into the running level before the box is shown, and nothing here
            // undoes them.
            LevelController.current!.levelLog.failedCount = 2;
            LevelController.current.level.targets[0].SetCheatWin();
            PopupPanelManager.Show<AddFiveStep>();
        }),
        ("quit", static () =>
        {
            LevelDeal.Move();
            PopupPanelManager.Show<LevelQuit>();
        }),
        ("buy", static () => PropBuyBox.Open((int)PropsType.Spoon, SysteItemType.Prop)),
        ("offer", static () => PropBuyBox.Open((int)StartPropType.Square, SysteItemType.StartProp, PopupType.PopupPropOffer)),
        ("claim", static () => PropClaimBox.Open((int)PropsType.ColorBomb, SysteItemType.Prop, 2)),
        ("stars", static () => PopupPanelManager.Show<AddStarBox>()),
    ];

    public static void Build()
    {
        var record = TrialPlayer.Begin();
        (record.match3Data.level, record.gemCount, record.noAds, record.WinStreakCount) = (PlayerLevel, 120, true, 3);
        // Comes before the two SetPropBase calls below, so that their counts stand whatever is
        // handed out here.
        TrialPlayer.GiveProps();
        AddMovesConfig.Instance.Init();
        GameConfig.Instance!.enableTutor = false;
        var player = UserModel.Current!;
        player.StarInfo.Base = 14;
        // With a base of zero squares, "offer" opens for something the player lacks.
        player.SetPropBase(SysteItemType.StartProp, StartPropType.Square, 0);
        player.SetPropBase(SysteItemType.StartProp, StartPropType.ColorBomb, ColorBombs);
        PlayableBoard.Of(LevelBoard.Grid).BuildScene(Level, Level);
        var names = new Choices("Names", Pinned(Alignment.LowerCenter, 0, 350, 1040, 124));
        names.Fill([.. Boxes.Select(static box => box.Name)]);
        names.Changed.Add(static name => Array.Find(Boxes, box => box.Name == name).Show());
        // Below the screen of the level, and so below its boxes.
        _ = new SceneObject("Garden boxes", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = 5 },
            new CanvasTouches(),
            names,
        };
    }
}
