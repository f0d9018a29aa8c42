namespace Velvet.BoardCore;

/// <summary>Drives a level: it owns the cells, sets up stages, and runs the current step of the turn.</summary>
public sealed partial class MatchManager : Component
{
    private readonly Dictionary<StepType, BaseStep> dicStep = new()
    {
        [StepType.Wait] = new WaitStep(),
        [StepType.Shuffling] = new ShufflingStep(),
        [StepType.Matching] = new MatchingStep(),
        [StepType.TimeBomb] = new TimeBombStep(),
        [StepType.IceCream] = new IceCreamStep(),
        [StepType.ConveyerBelt] = new ConveyerBeltStep(),
        [StepType.Chameleon] = new ChameleonStep(),
        [StepType.MagicColor] = new MagicColorStep(),
        [StepType.BearJump] = new BearJumpStep(),
        [StepType.BearSpawn] = new BearSpawnStep(),
        [StepType.Mission] = new MissionStep(),
        [StepType.Clear] = new ClearStep(),
        [StepType.Fail] = new FailStep(),
    };

    private BaseStep? step;

    static MatchManager() => World.OnReset(static () => SwitchingApply = null);

    /// <summary>Raised after every accepted swap.</summary>
    public static event Action? SwitchingApply;

    public static MatchManager Instance { get; private set; } = null!;

    /// <summary>Parent of all cells, pieces and effects.</summary>
    public required SceneObject GameField { get; init; }
    public required SceneObject CellTemplate { get; init; }
    public required Border Border { get; init; }
    public required Velvet.Tutorials.FirstSight FirstSight { get; init; }

    [Fresh] public List<Board> m_ListBoard { get; } = [];
    [Fresh] public Stage m_CSD { get; private set; } = null!;
    [Fresh] public int m_StageIndex { get; private set; }
    [Fresh] public StepType m_StepType { get; private set; }
    [Fresh] public MatchState m_MatchState { get; private set; } = MatchState.Playing;
    [Fresh] public TouchState m_TouchState { get; private set; }

    /// <summary>The colours that are dealt.</summary>
    [Fresh] public List<ColorType> m_AppearColor { get; } = [];

    /// <summary>Above 0 the last of the colours is rare: only so many of ten draws include it.</summary>
    [Fresh] public int m_CrazyColorProb { get; set; }

    /// <summary>Rows at the top and at the bottom that hold gaps only.</summary>
    [Fresh] public int TopEmptyCnt { get; private set; }
    [Fresh] public int BottomEmptyCnt { get; private set; }

    /// <summary>What was chosen before the level: moves, rockets, bombs.</summary>
    [Fresh] public int[] HeadStartBooster { get; set; } = new int[3];

    /// <summary>The one gate for touches: the player's turn, a move left, and nothing under way.</summary>
    public bool TakesTouches =>
        MovesLeft > 0 && m_MatchState == MatchState.Playing && m_StepType == StepType.Wait && !isSwitching && !JellyMon.JellyMon_Fly && !AbilityManager.Instance.IsBusy &&
        m_ListBoard.TrueForAll(static cell => cell.IsQuiet);

    public Board? GetBoard(int x, int y) =>
        x is >= 0 and < MatchDefine.MaxX && y is >= 0 and < MatchDefine.MaxY ? m_ListBoard[x + MatchDefine.MaxX * y] : null;

    public void SetTouchState(TouchState state)
    {
        m_TouchState = state;
        if (state != TouchState.JellyMonDrop) JellyMon.PutDown();
    }

    public void SetStep(StepType step)
    {
        // Where a hammer leaves a gap that nothing falls into, the next turn comes within the same picture.
        if (step is not StepType.Wait)
        {
            HintInit();
            FocusInit();
        }
        m_StepType = step;
        this.step = dicStep[step];
        this.step.Step_Play();
    }

    /// <summary>Something has changed on the board: cascades may follow.</summary>
    public void MatchAgain()
    {
        if (m_StepType != StepType.Matching) SetStep(StepType.Matching);
    }

    public void SetMatchState(MatchState state)
    {
        m_MatchState = state;
        switch (state)
        {
            case MatchState.Playing: SetStep(StepType.Matching); break;
            case MatchState.Shuffling: StartRoutine(CoShuffling()); break;
            case MatchState.BonusTime: StartRoutine(AnnounceBonusTime()); break;
            case MatchState.GameClear: GameClear(); break;
            case MatchState.GameFail: GameFail(); break;
        }
    }

    protected override void OnCreate()
    {
        Instance = this;
        LevelDeal.Begin(this);
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(LevelEngines.Current, this)) LevelEngines.Current = null;
    }

    protected override void OnFirstFrame()
    {
        for (var i = 0; i < MatchDefine.Cells; i++) m_ListBoard.Add(Templates.Copy(CellTemplate, GameField.Transform).Get<Board>()!);
    }

    protected override void OnFrame() => step?.Step_Process();
}
