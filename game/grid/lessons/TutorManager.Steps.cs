using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>Whose turn it is, and what follows.</summary>
public sealed partial class TutorManager
{
    /// <summary>The level has a lesson that the player has not finished.</summary>
    public bool Teaches(int level) => AreOn && firstOfLevel.ContainsKey(level - 1) && User?.IsTutorPassed(level) != true;

    private static bool AreOn => LevelSetConfig.Current.OpenTutor && GameConfig.Instance is { enableTutor: true };

    /// <summary>Begins the step that is due, if there is one.</summary>
    /// <param name="currentScene"><see cref="MAP_SCENE"/> or <see cref="LEVEL_SCENE"/>.</param>
    /// <param name="delay">Seconds until its things are lifted.</param>
    /// <param name="currentSceneLv">The number of the level.</param>
    /// <param name="moves">How many have been made.</param>
    /// <param name="firstCheckInLevel">The level has just begun.</param>
    public bool CheckActive(int currentScene, float delay, int currentSceneLv, int moves, bool firstCheckInLevel)
    {
        if (firstCheckInLevel) (made, isUsed) = (null, false);
        if (moves >= 0 && LevelController.current is { } controller && FindLate(controller.level.currGrid, currentSceneLv, moves) is { } late)
        {
            Show(late, GetTutorObj(late.actScene)!, delay);
            return true;
        }
        if (FindDue(currentScene, currentSceneLv) is not { } step) return false;
        if (firstCheckInLevel) startResetIndex = step.resetIndex;
        // Who left a lesson begins it again.
        if (step.tutoIndex != step.resetIndex && step.tutoIndex != LevelController.InLvTutorIndex)
        {
            if (!steps.TryGetValue(step.resetIndex, out step)) return false;
        }
        if (step.trigger == TutorStep.AfterMoves ? moves != step.tiggermove : moves >= 1) return false;
        if (step.Level != currentSceneLv && (currentScene != LEVEL_SCENE || step.Level != PlayerData.GetLevel())) return false;
        if (GetTutorObj(step.actScene) is not { } group) return false;
        if (step.tutoType == TutorLayer.SWAP_TYPE ? step.Level != currentSceneLv : !group.isObjectExist() && step.gameObjNames.Count > 0) return false;
        Show(step, group, delay);
        return true;
    }

    /// <summary>The lesson with which the level began goes on.</summary>
    public bool CheckHasNextTutorial(int currentScene, int currentSceneLv) => FindDue(currentScene, currentSceneLv)?.resetIndex == startResetIndex;

    /// <summary>Begins the step that the player has come to.</summary>
    public void ActiveNext(float delay)
    {
        if (steps.TryGetValue(CurrentSceneTutor, out var step) && GetTutorObj(step.actScene) is { } group) Show(step, group, delay);
    }

    /// <summary>The player has done what the present step asked for.</summary>
    public void TutoDone()
    {
        if (layers is not [var shown, ..]) return;
        var type = shown.TutoDone();
        if (layers.Count == 0) AllTutoDone(type);
    }

    /// <summary>A step is over, or its level was left: all cells can be moved again.</summary>
    internal void End(TutorLayer step)
    {
        layers.Remove(step);
        CtrlList.Clear();
    }

    /// <summary>What the present step waits for, for whoever plays by itself.</summary>
    public FoundMove FindMove() => layers.FirstOrDefault()?.FindMove() ?? default;

    /// <summary>Does it at once, without a finger.</summary>
    public void DoStep() => layers.FirstOrDefault()?.Do();

    /// <summary>Nothing more is shown for now; after something that was only to be read, hints may come.</summary>
    public void AllTutoDone(int lastTutoType) => LevelController.current?.OnTutorFinished(lastTutoType == TutorLayer.DISPLAY_TYPE);

    private void Show(TutorStep step, TutorObj group, float delay) => layers.Add(TutorLayer.Create(group, step, delay));

    private TutorStep? FindDue(int currentScene, int currentSceneLv)
    {
        if (!AreOn) return null;
        if (CurrentSceneTutor == 0)
        {
            var isLevel = currentScene != MAP_SCENE;
            if (!isLevel && GameManager_N.Instance?.isLevelScene() == true) return null;
            if (!(isLevel ? firstOfLevel : firstOfMap).TryGetValue(isLevel ? currentSceneLv - 1 : currentSceneLv, out var first)) return null;
            CurrentSceneTutor = first;
        }
        return User?.IsTutorPassed(currentSceneLv) == true ? null : steps.GetValueOrDefault(CurrentSceneTutor);
    }
}
