using JxCore;

namespace Velvet.GridCore;

/// <summary>
/// One attempt at a level of this board. Whoever plays without a window gives a new controller its level with <see cref="Take"/>:
/// it then has no views, and the rules go on all the same.
/// </summary>
public sealed partial class LevelController : Component
{
    public const string LEVEL_DOSTART_EVENT = "LevelController_LEVEL_DOSTART_EVENT";
    public const string LEVEL_DESTROY_EVENT = "LevelController_LEVEL_DESTROY_EVENT";

    public Transform? board;
    public GridMask? gridMask;
    public GridMaskForUseProp? gridMaskForUseProp;
    public GridBorder? gridBorder;
    public GridCamera? gridCamera;
    public LevelTopBar? topBar;
    public LevelBottomBar? bottomBar;
    public CurrencyUIView? CurrencyUI;

    private readonly Dictionary<int, Grid> grids = [];
    private const float DepthOfView = -1;

    static LevelController() => World.OnReset(static () => (current, InLvTutorIndex) = (null, 0));

    /// <summary>None outside of a level.</summary>
    public static LevelController? current { get; private set; }
    public static LevelController? Current => current;

    public LevelModel level { get; private set; } = null!;
    public LevelLog levelLog { get; private set; } = new();
    public LevelModeInfo modeInfo { get; private set; } = new();
    public LevelPlayStep PlayStep { get; set; }
    public LevelFailReason LevelFailState { get; set; }
    public ElemMoveSpeedController elemMoveSpeedController { get; } = new();
    public bool inTutor { get; set; }

    /// <summary>Only on boards where it is hard to see which way things fall.</summary>
    public DirectionGuide? directionGuide { get; private set; }

    /// <summary>Seconds since the level was entered.</summary>
    public float TimeCount { get; private set; }

    /// <summary>Units of the world across one cell.</summary>
    public float boardScale { get; private set; } = 1;

    /// <summary>Between a piece and its neighbour in depth.</summary>
    public float GridZInterval => DepthOfView / 100000;

    /// <summary>None where a level is played without being shown.</summary>
    public Grid? currGridView => grids.Count > 0 ? grids.GetValueOrDefault(level.currGrid.id) : null;

    /// <summary>Begins to play a level. This alone shows nothing of it.</summary>
    public void Take(LevelModel level)
    {
        this.level = level;
        levelLog = new() { level = level.id, seedId = level.seedId, initMoves = level.moves, currMoves = level.moves };
        InitLevelMode();
        PlayStep = LevelPlayStep.Playing;
        level.currGrid.ShowArea(Math.Abs(level.currGrid.cameraSequenceLevelBegin[^1]));
        var engine = Engine.Instance!;
        engine.Init(level);
        engine.StateChangeEvent += OnEngineStateChange;
        engine.grid = level.currGrid;
        engine.InitAllTargetFinders();
        level.itemGeneratorManager?.InitUnlimiteJelly(level.currGrid);
    }

    /// <summary>The pieces that moves left over can turn into bombs, in random order.</summary>
    public List<CellModel> GetAvailableJammingTimeCells() =>
        [.. Engine.GetActiveCells(level.currGrid, static cell => cell is { obstacle: null, element.isJelly: true }, true, int.MaxValue) ?? []];

    /// <summary>Lifts a view over its neighbours.</summary>
    public void UpView(Transform view, int count) => view.LocalPosition += new Vector3(0, 0, DepthOfView * count);

    protected override void OnCreate()
    {
        current = this;
        if (LevelOfScene is not null) Take(LevelOfScene);
        // A moment later, so that the move which meets the last goal is counted first.
        LevelOfScene?.Completed += () => CallLater(OnGoalsMet, 0);
        TutorManager.CurrentSceneTutor = InLvTutorIndex = 0;
        ModelBinder.BindProp(nameof(ModelPropKey.LevelMoves), OnMoveChanged);
    }

    protected override void OnFrame() => TimeCount += Clock.Delta;

    protected override void OnDestroyed()
    {
        Engine.ClearRoundBasedDataStatic();
        ModelBinder.UnbindProp(nameof(ModelPropKey.LevelMoves), OnMoveChanged);
        Balloon.End();
        TutorManager.UnRegist(TutorObj.Level);
        LevelRobot.Instance?.Hide();
        if (ReferenceEquals(current, this)) current = null;
        if (ReferenceEquals(LevelEngines.Current, this)) LevelEngines.Current = null;
        level?.OnDestroy();
        Velvet.Foundation.EventManager.ExecuteEvent(LEVEL_DESTROY_EVENT);
    }
}
