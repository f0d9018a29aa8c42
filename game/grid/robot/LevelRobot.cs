using System.Collections;
using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>
/// Plays levels of this board by itself, one after the other or the same again, and writes down how each ended.
/// It is there when the game was started for developers, and lasts from level to level.
/// </summary>
public sealed partial class LevelRobot : Component
{
    /// <summary>Seconds before the first move of a level, before each other one, and between two levels.</summary>
    private const float Beginning = 1.2f, Thought = 0.5f, Pause = 4;

    /// <summary>Speeds at both ends of the slider.</summary>
    private const float MinTimeScale = 0, MaxTimeScale = 2;

    private int simLvIndex;
    private float sliderValue = 0.5f;
    private bool isSimulating;

    /// <summary>The level has ended, and the next one is on its way.</summary>
    private bool isBetween;

    static LevelRobot() => World.OnReset(static () => Instance = null);

    public static LevelRobot? Instance { get; private set; }

    /// <summary>Goes on with the next level of the list, not with the same one again.</summary>
    public bool simNextLevel { get; set; }

    /// <summary>Keeps on when no moves are left.</summary>
    public bool IsInvincible { get; set; }

    /// <summary>What came of the levels that were played.</summary>
    public List<string> Report { get; } = [];

    private static LevelController? Level => LevelController.current;
    private static int[] LevelIds => GameConfig.Instance?.levelIdList ?? [];

    public static bool IsSimulating() => Instance is { isSimulating: true };

    public bool HasNextLevel() => !simNextLevel || simLvIndex + 1 < LevelIds.Length;

    public void Play()
    {
        RefreshCurrentSimLvIndex();
        isSimulating = true;
        SimulatePlay();
        Refresh();
    }

    /// <summary>A level that has just ended goes on as it would for a player.</summary>
    public void Stop()
    {
        isSimulating = false;
        StopAllRoutines();
        Refresh();
        if (isBetween) Level?.CheatLevelOverRobot();
        isBetween = false;
    }

    /// <summary>The level has been won.</summary>
    public void SimRestartLv()
    {
        Note("won");
        StopAllRoutines();
        GoOnLater();
    }

    /// <summary>Begins the next level, or the same one again.</summary>
    public void RestartSimLv()
    {
        if (simNextLevel) simLvIndex++;
        if (simLvIndex < LevelIds.Length) Enter(simLvIndex);
        else JxDebug.LogError("All level run over...");
    }

    public void PlayNextLevel()
    {
        RefreshCurrentSimLvIndex();
        if (simLvIndex + 1 >= LevelIds.Length) return;
        StopRobotCoroutine();
        Enter(simLvIndex + 1);
    }

    public void AutoReplayCurLevel()
    {
        StopRobotCoroutine();
        Enter(simLvIndex);
    }

    public void StopRobotCoroutine() => StopAllRoutines();

    public void SetTimeScale(float value)
    {
        sliderValue = value;
        Refresh();
    }

    protected override void OnCreate()
    {
        Instance = this;
        EventManager.RegisterEvent(LevelController.LEVEL_DOSTART_EVENT, LevelDoStart);
        BuildPanel();
    }

    protected override void OnDestroyed()
    {
        EventManager.UnregisterEvent(LevelController.LEVEL_DOSTART_EVENT, LevelDoStart);
        Clock.TimeScale = 1;
    }

    private void LevelDoStart()
    {
        RefreshVisible();
        SimulatePlay();
    }

    private void SimulatePlay()
    {
        if (!isSimulating) return;
        StopAllRoutines();
        StartRoutine(PlayLevel());
    }

    private void RefreshCurrentSimLvIndex()
    {
        // Not the player's level: that has moved on when this one was won.
        var index = Array.IndexOf(LevelIds, Level?.level.id ?? 0);
        if (index >= 0) simLvIndex = index;
    }

    private IEnumerator PlayLevel()
    {
        yield return Wait.Seconds(Beginning);
        while (isSimulating && Level is { level: { isComplete: false } level } controller)
        {
            if (!Engine.Instance!.isRoundRunning && level.moves <= 0 && !IsInvincible)
            {
                Lose(controller);
                yield break;
            }
            if (controller.IsOperatable() || (IsInvincible && controller.IsOperableBasically()))
            {
                yield return Wait.Seconds(Thought);
                DoSimSwap();
            }
            yield return null;
        }
    }

    private void Lose(LevelController controller)
    {
        Note("lost");
        if (HasNextLevel())
        {
            GoOnLater();
            return;
        }
        Stop();
        controller.CheatLevelOverRobot();
    }

    private void GoOnLater()
    {
        isBetween = true;
        StartRoutine(GoOn());
    }

    private IEnumerator GoOn()
    {
        yield return Wait.Seconds(Pause);
        RestartSimLv();
    }

    private void Enter(int index)
    {
        (simLvIndex, isBetween) = (index, false);
        GameManager_N.Instance?.GotoLevelScene(LevelIds[index], false);
    }

    /// <summary>A move as sensible players make it; a bomb where nothing can be swapped.</summary>
    private static void DoSimSwap()
    {
        if (Level is not { } controller) return;
        if (TutorManager.isTutorAct) TutorManager.Instance!.DoStep();
        else if (GridPlayer.Choose() is { } pair) controller.Swap(pair.activeCell, pair.passiveCell);
        else if (controller.level.currGrid.BombToTap is { } bomb) Engine.Instance!.TriggerBombByClick(bomb);
    }

    private void Note(string result)
    {
        if (Level is not { } controller) return;
        var goals = string.Join(", ", controller.level.targets.Select(static goal => $"{goal.numElim}/{goal.numReq}"));
        Report.Add($"Level {controller.level.id} {result}: {goals}, {controller.level.moves} moves left, {controller.TimeCount:0} s");
        JxDebug.Log($"Robot: {Report[^1]}");
    }
}
