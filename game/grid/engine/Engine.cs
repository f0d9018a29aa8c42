using System.Collections.Generic;
using Popup;
using UnMatch;
using Velvet.Ui;
using VelvetEngine;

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

    private const int FlyMobsInWaiting = 2;

    private static Engine? s_instance;

    private readonly List<ElementModel> _alternateFlyMobs = [];
    private readonly Matcher _matcher = new();
    private readonly UnMatchHandler _unmatcher = new();
    private readonly Commander _commander;
    private readonly MiceHelper _miceHelper = new();
    private readonly ElimChecker _elimChecker = new();
    private readonly RoundInfo _roundInfo = new();

    private LevelModel _level = null!;
    private GridModel _grid = null!;
    private EngineState _state = EngineState.Destroyed;
    private bool _isStable = true;

    static Engine() => World.OnReset(static () => s_instance = null);

    public Engine() => _commander = new(this);

    public delegate bool CellFilter(CellModel cell);
    public delegate void StateChangeHandler(EngineState state);

    public event StateChangeHandler? StateChangeEvent;

    /// <summary>Made on first use, and none while its scene closes.</summary>
    public static Engine? Instance
    {
        get
        {
            if (s_instance is not null) return s_instance == null ? null : s_instance;
            if (World.IsQuitting || World.IsEnding<Engine>() || World.IsEnding<LevelController>()) return null;
            s_instance = new SceneObject("Engine").Add<Engine>();
            s_instance.Create();
            return s_instance;
        }
    }

    public EngineState state => _state;
    public bool isRoundRunning => _state == EngineState.RoundRunning;
    public bool isRoundEnded => _state == EngineState.RoundEnded;
    public RoundInfo roundInfo => _roundInfo;

    /// <summary>The board that is played.</summary>
    public GridModel grid
    {
        get => _grid;
        set => _grid = value;
    }

    /// <summary>None where a level is played without being shown.</summary>
    public Grid? currGridView => LevelController.Current?.currGridView;

    /// <summary>Nothing moves and nothing covers the board. Setting it ends or starts a round.</summary>
    public bool isStable
    {
        get => _isStable && PopupSystem.Instance?.IsShowingPopup() != true;
        set
        {
            _isStable = value;
            if (value) Stop();
            else if (!isRoundRunning) Run();
        }
    }

    private static LevelController Controller => LevelController.Current!;

    public void Create() => ChangeState(EngineState.Created);

    /// <summary>Boards begin without a match and with a move.</summary>
    public void Init(LevelModel level)
    {
        _level = level;
        foreach (var board in level.grids) _unmatcher.UnmatchAll(board);
        CreateAlternateFlyMobs();
        ChangeState(EngineState.Initialized);
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(s_instance, this)) s_instance = null;
        ChangeState(EngineState.Destroyed);
    }

    private bool CreateAlternateFlyMobs()
    {
        var before = _alternateFlyMobs.Count;
        while (_alternateFlyMobs.Count < FlyMobsInWaiting && _level.CreateFlyMob() is var color and not ElementColor.None)
            _alternateFlyMobs.Add(ElementModel.CreateFlyMob(color));
        return _alternateFlyMobs.Count > before;
    }

    private void ChangeState(EngineState state)
    {
        if (_state == state) return;
        _state = state;
        StateChangeEvent?.Invoke(state);
    }
}
