/*
 * Puts the whole scene of a chip level together in one call: the camera, the shop window, the
 * board with its pools and managers, and last the interface through BuildScreen. No level is
 * played here; GameScene starts one in its first frame if a number was given. Parts that work
 * together are made first as locals, then added to the scene and also handed to whoever needs
 * them. A part therefore has to exist before the objects that refer to it.
 */
using Match3;
using Velvet.Tutorials;
using static VelvetEngine.RectTransform;

namespace Velvet.ChipCore;

/// <summary>Everything that a level of chips stands on: the shop window, the board with its managers, and the interface around it.</summary>
public static class ChipStage
{
    /// <summary>Above the middle of the screen there is less room than below it.</summary>
    private const float ViewHeight = -24;

    /// <summary>
    /// The canvas takes the order right above the walls. A sprite with a higher order in the same
    /// sorting layer could cover the interface.
    /// </summary>
    private const int AboveBoard = ChipLooks.WallOrder + 1;

    /// <summary>Builds the whole scene of a level, which may be shown under another number. Without a level it waits for one.</summary>
    public static void BuildScene(int? level, int? shownAs = null)
    {
        // The backdrop is stacked by order: the window at -100, the cakes and their shadow at -99,
        // the shade at -98 over them.
        var shopWindow = new SpriteRenderer { Sprite = Resources.Picture("stage/patisserie"), SortingOrder = -100 };
        var shade = new SpriteRenderer { Sprite = Resources.Picture("kit/pixel"), Height = 2000, Color = Color.Hex("1D073300"), SortingOrder = -98 };
        // Only a starting size: GameCameraSetup works it out anew each frame from the shape of the
        // screen.
        var view = new Camera { Size = 586 };
        var camera = SceneSetup.AddCamera(view);
        // The camera looks 24 units below the origin, so what stands at height 0 appears a little
        // above the middle. The shop window gets the same height and stays centred in the view.
        camera.Transform.LocalPosition = camera.Transform.LocalPosition.WithY(ViewHeight);
        camera.Add(new GameCameraSetup { Backdrop = shopWindow });
        // It reads the size of this view whenever it is switched on, so it needs the very camera
        // that the game is seen through. GameMain gets the same object below.
        var boardPicture = new CameraTargetDelegate { renderCamera = view };
        camera.Add(new SceneObject("Board's camera") { boardPicture });
        var shelves = new SceneObject("Shelves")
        {
            NewCake("pieces/croissant", -292, 120),
            NewCake("pieces/cupcake", -188, 100),
            NewCake("pieces/donut", 196, 96),
            NewCake("pieces/cake-slice", 290, 116),
            // What stands behind the tray lies in its shadow.
            new SceneObject("Shadow", new Transform { LocalPosition = new(0, 40, 0), LocalScale = new(1.1f, 1, 1) })
            {
                new SpriteRenderer { Sprite = Resources.Picture("effects/glow"), Height = 1900, Color = Color.Hex("4A1238A0"), SortingOrder = -99 },
            },
        };
        _ = new SceneObject("Shop window", new Transform { LocalPosition = new(0, ViewHeight, 10) })
        {
            shopWindow,
            new LevelBgAdapter { bgRenderer = shopWindow, Tint = Color.Hex("CCCCCC"), OnPainting = shelves },
            shelves,
            new SceneObject("Shade") { shade },
        };
        var firstSight = new FirstSight { Board = "chips" };
        // GameScene reaches the game through GameMain.main in its first frame, so both have to be
        // in the scene by then.
        _ = new SceneObject("Board")
        {
            NewPool(ChipPools.Blocks),
            NewPool(ChipPools.Effects),
            NewPool(ChipPools.Playing),
            new ContentAssistant(),
            new BoardManager(),
            new AnimationAssistant(),
            new ControlAssistant(),
            new TrayGlint(),
            firstSight,
            new GameMain { FirstSight = firstSight, gameCameraTargetDelegate = boardPicture },
            new GameScene { Level = level, ShownAs = shownAs },
        };
        BuildScreen(shade);
    }

    /// <summary>Stands on the counter below the board.</summary>
    private static SceneObject NewCake([Names<Sprite>] string picture, float x, float height) =>
        new("Cake", new Transform { LocalPosition = new(x, -384 + height / 2, 0) })
        {
            // The object stands at -384 plus half the height, so cakes of different sizes share
            // one base line: a height of 120 puts the centre at -324 and the foot at -384,
            // measured from the middle of the shop window.
            new SpriteRenderer { Sprite = Resources.Picture(picture), Height = height, SortingOrder = -99 },
        };

    private static SpawnPool NewPool(string name) => new() { PoolName = name };

    /// <summary>
    /// Makes the single widgets first, because the views after them keep references to them. The
    /// shade comes from the backdrop, as the interface works on that same renderer.
    /// </summary>
    private static void BuildScreen(SpriteRenderer shade)
    {
        var counts = new LevelCounts("Counts", Pinned(Alignment.UpperCenter, 0, -146, 1080, 240));
        var tray = new BoosterTray(
            "Tray", 80, ("icons/hammer", "Hammer"), ("chip/candy-pack", "Candy bag"), ("icons/rocket", "Rocket"), ("chip/shuffle", "Shuffle"));
        var guide = new BoosterGuideView("Guide", Pinned(Alignment.UpperCenter, 0, -152, 980, 210), BoosterInfo.Guides);
        var coins = new Bonus("Coins", "icons/coin", 120, 90, Pinned(Alignment.UpperCenter, 57, -50, 420, 140));
        var skip = new PushButton("Skip", ButtonLook.Large(Tint.Pink), Pinned(Alignment.LowerCenter, 0, 330, 360, 150)) { Key = "board.skip" };
        skip.Add(new Ui.Jump());
        var currencies = new CurrencyBar("Currencies");
        var boosters = new BoosterPanelView { Tray = tray };
        // This view is given the labels and pictures of the counts and the coins instead of its
        // own, so both have to be made before it.
        var progress = new GameProgressInfoView
        {
            GoalGroupTransform = counts.GoalRow,
            TextLevel = counts.Title,
            TextMoveCount = counts.Moves,
            bonusCoin = coins.Rect,
            bonusCoinImage = coins.Picture,
            bonusCoinText = coins.Number,
        };
        counts.Add(coins);
        // The tray slides in and out itself, so the banner raises what it stands on.
        var low = new RectTransform().Fill();
        // Widgets appear here twice: as children, which puts them into the scene, and as
        // properties of Match3GameUI, which lets it reach them. One that is only set as a property
        // would have no place in this tree.
        _ = new SceneObject("UI", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 40, SortingOrder = AboveBoard },
            new CanvasTouches(),
            new LevelBanner { Above = [low] },
            new Match3GameUI
            {
                Counts = counts,
                Tray = tray,
                progressInfoView = progress,
                boosterPanelView = boosters,
                currencyUI = currencies.View,
                boosterGuideView = guide,
                Skip = skip,
                Shade = shade,
            },
            progress,
            boosters,
            counts,
            guide,
            currencies,
            new SceneObject("Low", low) { tray, skip },
        };
    }
}
