using gemRound;
using Velvet.Tutorials;

namespace Velvet.BoardCore;

/// <summary>Everything that a level stands on: the theatre, the board with its managers, and the interface around it.</summary>
public static class BoardStage
{
    /// <summary>World units from the middle of the screen to the middle of the board.</summary>
    private const float BoardHeight = 0.2f;

    /// <summary>Half the height of the view, in world units: nine cells and their frame fill its width.</summary>
    private const float ViewSize = 6.17f;

    /// <summary>Builds the whole scene of a level; 0 means the player's own.</summary>
    public static void BuildScene(int level) => BuildScene(level, trial: null);

    /// <summary>Builds the scene of a stage that is still being made.</summary>
    public static void BuildTrial(Stage stage) => BuildScene(0, stage);

    private static void BuildScene(int level, Stage? trial)
    {
        Ui.SceneSetup.AddCamera(new() { Size = ViewSize });
        var theatre = new SpriteRenderer { Sprite = Resources.Picture("stage/level"), Height = 2 * ViewSize, Color = Color.Hex("D4CCD8"), SortingOrder = -10 };
        _ = new SceneObject("Theatre", new Transform { LocalPosition = new(0, 0, 10) })
        {
            theatre,
            new LevelBgAdapter { bgRenderer = theatre, Tint = Color.Hex("CCCCCC") },
        };
        Build(level, trial);
    }

    /// <summary>Sets a level up; 0 means the player's own, none waits for a stage.</summary>
    public static void Build(int? level = null, Stage? trial = null)
    {
        var field =
            new SceneObject("GameField", new Transform { LocalPosition = new(-4 * MatchDefine.BoardWidth, 4 * MatchDefine.BoardHeight + BoardHeight, 0) });
        var border = Border.New();
        field.Add(border);
        var manager = new GameManager { Level = level, Trial = trial };
        var firstSight = new FirstSight { Board = "jellies" };
        _ = new SceneObject("Board")
        {
            new ObjectPool(),
            new PanelManager { List_Panel = PanelTemplates.All },
            new ItemManager { List_Item = PieceTemplates.All },
            new AbilityManager(),
            new EffectManager(),
            new MissionManager(),
            new KanvuiTutorialManager(),
            firstSight,
            new MatchManager
            {
                GameField = field,
                CellTemplate = Templates.Build(static () => new("Cell") { new Board() }),
                Border = border.Get<Border>()!,
                FirstSight = firstSight,
            },
            manager,
            field,
        };
        var shade = new SpriteRenderer { Sprite = Resources.Picture("kit/pixel"), Height = 2 * ViewSize, Color = Color.Hex("1D073300"), SortingOrder = -9 };
        _ = new SceneObject("Shade", new Transform { LocalPosition = new(0, 0, 9) }) { shade };
        manager.m_UIRootInfo.Add(BoardScreen.Build(shade));
    }
}
