namespace Velvet.GridCore;

/// <summary>Lessons take their turn when the board rests, and say what can be touched meanwhile.</summary>
public sealed partial class LevelController
{
    private bool isFirstCheck = true;

    /// <summary>The step that this level has reached; 0 before the first one is done.</summary>
    public static int InLvTutorIndex { get; set; }

    /// <summary>A lesson has the board: it takes no touches.</summary>
    public bool IsShowTutor { get; set; }
    public bool CanUsePropWhenShowTutor { get; set; }

    /// <summary>Only the prop that is taught can be used.</summary>
    public bool MustUsePropWhenShowTutor { get; set; }

    /// <summary>Steps that are shown.</summary>
    public int TutorReferenceCount { get; set; }

    internal bool MayUseProps => CanUsePropWhenShowTutor || MustUsePropWhenShowTutor;

    /// <summary>All steps of the moment are done.</summary>
    public void OnTutorFinished(bool startGuide)
    {
        if (startGuide && IsOperableBasically() && !TutorManager.Instance!.CheckHasNextTutorial(TutorManager.LEVEL_SCENE, level.id) && !UseStartProps())
            StartGuideActions();
    }

    /// <summary>Where cells are seen, counted from the middle of the screen.</summary>
    internal Rect PlaceOf(IEnumerable<GridPosition> cells) =>
        ScreenPlace.Of(cells.Select(cell => board!.PointToWorld(new(cell.col, cell.row, 0))), new(boardScale, boardScale, 0));

    private void RegisterForLessons()
    {
        var things = new TutorObj(TutorObj.Level);
        things.AddObject("moves", topBar!.GetMoveTextObj());
        things.AddObject("target", topBar.GetTargetObj());
        if (bottomBar?.GetItem(PropsType.Spoon) is { } spoon) things.AddObject("propSpoon", spoon);
        TutorManager.Instance!.Register(TutorObj.Level, things);
    }

    private bool BeginLesson()
    {
        inTutor = TutorManager.Instance!.CheckActive(TutorManager.LEVEL_SCENE, 0, level.id, level.costMoves, isFirstCheck);
        isFirstCheck = false;
        // An open drawer would lie below the lesson and take its first touch.
        if (inTutor) SettingsBar.Current?.OnTouchOverlay();
        return inTutor;
    }

    /// <summary>The player has done something: what the present step asked for.</summary>
    private static void EndStep()
    {
        if (TutorManager.isTutorAct) TutorManager.Instance!.TutoDone();
    }

    private static bool IsAllowed(CellModel? cell) => TutorManager.Instance?.IsAllowMove(cell) != false;

    /// <summary>A bomb waits while its neighbours are part of a lesson.</summary>
    private bool MaySetOff(CellModel bomb) =>
        !MustUsePropWhenShowTutor && (!TutorManager.isTutorAct || TutorManager.Instance!.CheckCellClickable(
            Engine.Instance!.GetAdjacentCells(bomb.row, bomb.col, 1, 0, static cell => cell.swapable, false, true, 0)));
}
