using Popup;
using Velvet.Tutorials;

namespace Velvet.ChipCore;

/// <summary>
/// The level under way. Nothing here marches through phases: every piece and effect tells that it is busy by raising a counter,
/// and lowers it on each of its ways out. What comes next waits until the counters are down.
/// </summary>
public sealed partial class GameMain : Component
{
    static GameMain() => World.OnReset(static () => main = null!);

    public static GameMain main { get; private set; } = null!;

    /// <summary>Time passes for the pieces: they fall and match.</summary>
    [Fresh] public bool isPlaying { get; set; }

    /// <summary>The level has its result; a continue takes it back.</summary>
    [Fresh] public bool isGameResult { get; private set; }

    /// <summary>Powers of the start or of the last show are on their way: matches go on, also while play stands still.</summary>
    [Fresh] public bool isBonusTime { get; private set; }

    /// <summary>A popup lies over the board.</summary>
    public static bool IsCovered => PopupSystem.Instance is { } popups && popups.IsShowingPopup();

    /// <summary>The player may move.</summary>
    [Fresh] public bool canSwap { get; private set; }

    /// <summary>The board gets ready for the first move. Chips come to rest also while play has not begun: the board waits for them.</summary>
    [Fresh] public bool isFirstBoardSetting { get; private set; }

    /// <summary>The board is still growing in.</summary>
    [Fresh] public bool doingStartCameraTween { get; private set; }
    [Fresh] public bool IsMovingNextMap { get; set; }
    [Fresh] public VSTurn currentTurn { get; private set; }

    /// <summary>Matches since the last move.</summary>
    [Fresh] public int ComboCount { get; private set; }

    /// <summary>All points of the level. Each gain is seen on the board, their sum nowhere.</summary>
    [Fresh] public int Score { get; set; }

    /// <summary>Boosters used, by kind.</summary>
    [Fresh] public int[] UsedBoosterCount { get; } = new int[3];

    public required FirstSight FirstSight { get; init; }

    /// <summary>The board fades as one picture.</summary>
    public required CameraTargetDelegate gameCameraTargetDelegate { get; init; }

    private int moveCount;

    public int MoveCount
    {
        get => moveCount;
        set => Match3GameUI.Instance.SetMoveCount(moveCount = Math.Max(0, value));
    }

    /// <summary>For the first board of a level.</summary>
    public static void Reset() => main.ResetLevel();

    /// <summary>For every board.</summary>
    public static void ResetBoard() => main.ResetMilk();

    public void IncreaseMoveCount(int count) => MoveCount = moveCount + count;

    protected override void OnCreate()
    {
        main = this;
        LevelDeal.Begin(this);
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(LevelEngines.Current, this)) LevelEngines.Current = null;
    }

    private void ResetLevel()
    {
        ResetCounters();
        (Score, ComboCount, lastMovementId, swapEvent, shuffleOccurredCount) = (0, 0, 0, 0, 0);
        (isPlaying, isGameResult, isBonusTime, currentTurn) = (true, false, false, VSTurn.Player);
        MoveCount = MapData.main.moveCount;
        Array.Clear(countOfEachTargetCount);
        Array.Clear(countOfEachTargetCountPreValue);
        Array.Clear(UsedBoosterCount);
        reachedTheTarget = false;
        (createdBringDownCount, targetBringDownCount, targetBringDownRemainCount) = (0, 0, 0);
        (isConnectedLanternway, canMakeCreamCracker, canMakeChocolateJail, targetCreamMilkHeight) = (false, false, false, 0);
    }
}
