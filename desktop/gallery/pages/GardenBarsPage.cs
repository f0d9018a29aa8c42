/*
 * Builds a level of the garden and lays a row of choices over it, one for each entry of Shows.
 * Build makes the player's record first and the level after it, and only then the choices. Picking
 * a name runs the action of that entry, which reaches the level through LevelController.current,
 * so no action can work before BuildScene has run.
 */
using JxCore;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What stands around a board of the garden, and what it shows while a level is played.</summary>
[GalleryPage(PageGroup.Screens, "Garden bars", "icons/target")]
internal static class GardenBarsPage
{
    private const int AboveScreen = 50;

    /// <summary>The player knows all props, and the level brings nothing that would have to be told of.</summary>
    private const int PlayerLevel = 68, Level = 2;

    /// <summary>
    /// The name is both the label and the key: a choice is looked up with Array.Find, which takes
    /// the first match. Two entries of one name would leave the second out of reach, while a new
    /// entry gets its label without further work.
    /// </summary>
    private static readonly (string Name, Action Show)[] Shows =
    [
        ("lands", static () => Land(1)),
        ("all", static () => Land(Goal.GetRemainNum())),
        ("flight", static () =>
            EffectController.current!.ItemFlyToTargetByAnimCurve(
                AssetUtility.CreateFlyingTargetByTargetModel(Goal, null), 0, false, 0, 0, null, true, false)),
        ("+5", static () => LevelController.current!.OnExtraMoveStart(5)),
        ("coins", ShowCoins),
        ("+3", static () => LevelController.current!.Balloon.Send(CashItem.ExtraMove)),
        ("+coins", static () => LevelController.current!.Balloon.Send(CashItem.None)),
        ("veil", static () => LevelController.current!.gridMaskForUseProp!.Show(PropsType.Spoon)),
        ("lift", static () => LevelController.current!.gridMaskForUseProp!.Hide()),
        ("ways", static () => LevelController.current!.board!.Owner.Add(new SceneObject("Ways") { new DirectionGuide() })),
    ];

    /// <summary>
    /// Looked up at each use, because a static field could be filled before BuildScene has made the
    /// level.
    /// </summary>
    private static LevelModel Playing => LevelController.current!.level;
    private static TargetModel Goal => Playing.targets[0];

    public static void Build()
    {
        var record = TrialPlayer.Begin();
        (record.match3Data.level, record.noAds) = (PlayerLevel, true);
        TrialPlayer.GiveProps();
        GameConfig.Instance!.enableTutor = false;
        PlayableBoard.Of(LevelBoard.Grid).BuildScene(Level, Level);
        var names = new Choices("Names", Pinned(Alignment.LowerCenter, 0, 350, 1040, 124));
        names.Fill([.. Shows.Select(static show => show.Name)]);
        names.Changed.Add(static name => Array.Find(Shows, show => show.Name == name).Show());
        _ = new SceneObject("Garden bars", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = AboveScreen },
            new CanvasTouches(),
            names,
        };
    }

    /// <summary>
    /// Changes the goal first and then tells the listeners, so they read the new count. The message
    /// carries the change in what remains: for "lands" count is 1 and the change is -1.
    /// </summary>
    private static void Land(int count)
    {
        Goal.AddNumElim(count);
        ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargets), new TargetModelChangeInfo(Goal, -count, true));
    }

    private static void ShowCoins()
    {
        LevelTopBar.Current!.ShowCashReward();
        LevelTopBar.Current.AddCash(40);
    }
}
