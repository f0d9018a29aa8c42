using System.Runtime.CompilerServices;
using Velvet.Tutorials;

namespace Velvet.GridCore;

/// <summary>Everything that a level of this board stands on: its backdrop, the camera, and the holder of the boards with mask, frame and effects.</summary>
public static class GridStage
{
    /// <summary>Units of the world across one cell.</summary>
    public const float BoardScale = 1.14f;

    /// <summary>Half the height of the view: nine cells and their frame fill its width. Wider boards need more.</summary>
    public const float ViewSize = 9.97f;
    private const float UsualColumns = 9;

    /// <summary>The backdrop is so much larger than the view: no rim shows when the camera shakes.</summary>
    private const float Overhang = 1.02f;

    /// <summary>The middle of the board lies so far below the middle of the screen.</summary>
    private const float BelowMiddle = 0.17f;

    [ModuleInitializer]
    internal static void Register() => Templates.Register("Level/Grid/Grid", Grid.Template);

    /// <summary>Shows a level, which begins at once, with the number that the player has for it.</summary>
    public static void BuildScene(LevelModel level, int shownAs = 1)
    {
        var size = ViewSize * MathF.Max(1, level.grids.Max(static board => board.cameraColCount) / UsualColumns);
        var camera = SceneSetup.AddCamera(new() { Size = size });
        var holder = new SceneObject("CameraHolder") { NewBackdrop(level, size) };
        holder.Add(camera);
        camera.Add(new CameraShake());
        camera.Transform.LocalPosition += new Vector3(0, BelowMiddle, 0);

        var gridCamera = new GridCamera { cameraHolder = holder.Transform };
        var (mask, maskForProps, border) = (new GridMask { gridCamera = gridCamera }, new GridMaskForUseProp(), new GridBorder { gridCamera = gridCamera });
        var board = new SceneObject("Board", new Transform { LocalScale = new(BoardScale, BoardScale, 1) }) { gridCamera };
        Hang(board, "GridBorder", border, 2);
        Hang(board, "GridMask", mask, 0);
        Hang(board, "GridMaskForUseProp", maskForProps, -18);
        AddEffects(board, holder);

        var (top, bottom, skip, balloon) = GridScreen.Build(shownAs);
        var firstSight = new FirstSight { Board = "grid" };
        _ = new SceneObject("Level")
        {
            firstSight,
            new LevelController
            {
                LevelOfScene = level,
                FirstSight = firstSight,
                board = board.Transform,
                gridCamera = gridCamera,
                gridMask = mask,
                gridMaskForUseProp = maskForProps,
                gridBorder = border,
                topBar = top,
                bottomBar = bottom,
                trigger = skip,
                hotAirBalloon = balloon,
            },
        };
    }

    /// <summary>Behind a board lies the place from where its level is played.</summary>
    private static SceneObject NewBackdrop(LevelModel level, float size)
    {
        var isBeach = level.id >= GameConfig.FirstSideLevel;
        var picture = new SpriteRenderer { Sprite = Resources.Picture(isBeach ? "stage/beach" : "stage/hill"), Height = 2 * size * Overhang, SortingOrder = -10 };
        var backdrop = new SceneObject("Backdrop", new Transform { LocalPosition = new(0, BelowMiddle, 10) }) { picture };
        if (!isBeach) backdrop.Add(new LevelBgCreater { BgAdapter = new() { bgRenderer = picture, Overhang = Overhang } });
        return backdrop;
    }

    private static void AddEffects(SceneObject board, SceneObject camera)
    {
        var before = new SceneObject("GridEffects");
        // What flies to the bars is seen in front of them, and its trail behind it.
        var over = new SceneObject("UIEffects", new Transform { LocalPosition = new(0, 0, -20) })
        {
            new SortingGroup { SortingLayer = SortingLayers.Find(GridDisplayData.AboveGrid_SortingLayer) },
        };
        board.Add(before);
        camera.Add(over);
        board.Add(new SceneObject("Effects")
        {
            new AnimCurveManager(),
            new EffectController { gridEffectsHolder = before.Transform, uiEffectsHolder = over.Transform },
        });
    }

    private static void Hang(SceneObject board, string name, Component part, float depth)
    {
        var item = new SceneObject(name, new Transform { LocalPosition = new(0, 0, depth) });
        board.Add(item);
        item.Add(part);
    }
}
