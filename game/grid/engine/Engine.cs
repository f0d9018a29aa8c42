using Popup;
using UnMatch;

namespace Velvet.GridCore;

/// <summary>
/// The rules of the board: what a swap does, what bursts, falls and acts between two moves. It changes the model at once and
/// leaves what is seen to commands. A round lasts from a move until everything is at rest.
/// </summary>
public sealed partial class Engine : Component
{
    /// <summary>Steps across (x) and up (y).</summary>
    public static readonly Vector2[] SIDE_DIRECTIONS = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];
    public static readonly Vector2[] DIAGONAL_DIRECTIONS = [new(1, 1), new(-1, 1), new(1, -1), new(-1, -1)];
    public static readonly Vector2[] ADJACENT_DIRECTIONS =
        [new(0, 1), new(0, -1), new(-1, 0), new(1, 0), new(-1, -1), new(-1, 1), new(1, -1), new(1, 1)];

    private static Engine? instance;

    private readonly List<ElementModel> alternateFlyMobs = [];
    private readonly Matcher matcher = new();
    private readonly UnMatchHandler unmatcher = new();
    private readonly Commander commander;
    private readonly MiceHelper miceHelper = new();
    private readonly ElimChecker elimChecker = new();
    private readonly RoundInfo round = new();

    private LevelModel level = null!;
    private GridModel board = null!;
    private EngineState phase = EngineState.Destroyed;
    private bool rests = true;

    static Engine() => World.OnReset(static () => instance = null);

    public Engine() => commander = new(this);

    public delegate bool CellFilter(CellModel cell);
    public delegate void StateChangeHandler(EngineState state);

    public event StateChangeHandler? StateChangeEvent;

    /// <summary>Made on first use, and none while its scene closes.</summary>
    public static Engine? Instance
    {
        get
        {
            if (instance is not null) return instance == null ? null : instance;
            if (World.IsQuitting || World.IsEnding<Engine>() || World.IsEnding<LevelController>()) return null;
            instance = new SceneObject("Engine").Add<Engine>();
            instance.Create();
            return instance;
        }
    }

    public EngineState state => phase;
    public bool isRoundRunning => phase == EngineState.RoundRunning;
    public bool isRoundEnded => phase == EngineState.RoundEnded;
    public RoundInfo roundInfo => round;

    /// <summary>The board that is played.</summary>
    public GridModel grid
    {
        get => board;
        set => board = value;
    }

    /// <summary>None where a level is played without being shown.</summary>
    public Grid? currGridView => LevelController.Current?.currGridView;

    /// <summary>Nothing moves and nothing covers the board. Setting it ends or starts a round.</summary>
    [Fresh]
    public bool isStable
    {
        get => rests && PopupSystem.Instance?.IsShowingPopup() != true;
        set
        {
            rests = value;
            if (value) Stop();
            else if (!isRoundRunning) Run();
        }
    }

    private static LevelController Controller => LevelController.Current!;

    public void Create() => ChangeState(EngineState.Created);

    /// <summary>Boards begin without a match and with a move.</summary>
    public void Init(LevelModel level)
    {
        this.level = level;
        foreach (var board in level.grids) unmatcher.UnmatchAll(board);
        CreateAlternateFlyMobs();
        ChangeState(EngineState.Initialized);
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this)) instance = null;
        ChangeState(EngineState.Destroyed);
    }

    private bool CreateAlternateFlyMobs()
    {
        var before = alternateFlyMobs.Count;
        while (alternateFlyMobs.Count < GameConfig.FLYMOB_ROUND_MAX_FILL_NUM && level.CreateFlyMob() is var color and not ElementColor.None)
            alternateFlyMobs.Add(ElementModel.CreateFlyMob(color));
        return alternateFlyMobs.Count > before;
    }

    private void ChangeState(EngineState state)
    {
        if (phase == state) return;
        phase = state;
        StateChangeEvent?.Invoke(state);
    }
}
