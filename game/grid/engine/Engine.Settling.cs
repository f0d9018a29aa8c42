/*
 * Brings falling pieces to rest and takes exitable ones off the board. Move commands only note
 * arrivals through OnElementMoveDone; HandleMoveDoneElements later decides which of them rest and
 * plays their landing. OnFrame handles exits first, then gives out new moves, then judges the
 * arrivals, so a piece that falls on at once is not taken for a landed one.
 */
using JxCore;

namespace Velvet.GridCore;

/// <summary>Pieces come to rest, and leave the board where it has an exit.</summary>
public sealed partial class Engine
{
    private const float ExitDelay = 0.334f;
    private const int UsualCascade = 3;
    private const float FasterPerMatch = 0.1f;
    private const float FastestInPlay = 1.3f;
    private const float FastestAfterwards = 1.5f;

    /// <summary>Pieces whose move has ended in this frame, with its direction.</summary>
    private readonly Dictionary<ElementModel, Vector2> moveDoneElements = [];

    /// <summary>Pieces that have arrived behind one which falls on: only a frame later is it certain whether they rest.</summary>
    private readonly Dictionary<ElementModel, Vector2> lastFrameMoveDoneElements = [];

    /// <summary>A move command has brought its piece to its cell.</summary>
    public void OnElementMoveDone(ElementModel element, Vector2 direction) => moveDoneElements[element] = direction;

    public void HandleMoveDoneElements()
    {
        // Pieces put off in the last frame are settled and cleared before new ones are put off, so
        // each waits one frame. One that has begun to move again drops out without a landing.
        foreach (var (element, direction) in lastFrameMoveDoneElements)
        {
            if (Rests(element)) EndElementMove(element, direction);
        }
        lastFrameMoveDoneElements.Clear();
        // This pass must be complete before any arrival is ended, since a piece may be put off by
        // one that comes later in the dictionary.
        foreach (var (element, _) in moveDoneElements)
        {
            if (element is { isMoving: true, isDead: false }) PutOffThoseBehind(element);
        }
        foreach (var (element, direction) in moveDoneElements)
        {
            if (Rests(element) && !lastFrameMoveDoneElements.ContainsKey(element)) EndElementMove(element, direction);
        }
        moveDoneElements.Clear();
    }

    public void HandleThingsForExits()
    {
        foreach (var exit in board.exits)
        {
            if (exit is { HasStableElement: true, element.isExitable: true }) ExitElement(exit.element);
        }
    }

    public void ExitElement(ElementModel element)
    {
        board.GetCellAt(element.row, element.col)!.element = null;
        // The delay covers the whole range of the piece, while only the cell at its own position
        // is emptied above.
        SetCellRecvDelayTime(element.range, ExitDelay);
        var goal = level.TryAddElimItemToTargets(ItemType_N.Element, (int)element.type, element.color);
        ModelBinder.OnPropChanged(nameof(ModelPropKey.OnExitElement), element);
        commander.AddCommand(new ExitElementCmd(element, goal));
    }

    /// <summary>The longer a cascade, the faster it falls.</summary>
    public void UpdateElementMoveSpeedInfo()
    {
        // A sum up to 3 changes nothing. A sum of 5 gives 1 + 0.1 * 2 = 1.2; the cap is reached at
        // 6 in play (1.3) and at 8 in jamming time (1.5).
        var more = round.collapseTimes + round.jammingTimeAutoBombTimes - UsualCascade;
        if (more <= 0) return;
        var isJamming = Controller.PlayStep == LevelPlayStep.JammingTime;
        if (isJamming) level.itemGeneratorManager?.EnableCommonGenerator();
        Controller.elemMoveSpeedController.UpdateSpeed(MathF.Min(1 + FasterPerMatch * more, isJamming ? FastestAfterwards : FastestInPlay));
    }

    private static bool Rests(ElementModel element) => element is { isMoving: false, isDead: false };

    /// <summary>
    /// Walks up the stream and stops at the first cell that is empty or whose piece moves, is dead
    /// or did not arrive in this frame. The direction is kept for the landing a frame later.
    /// </summary>
    private void PutOffThoseBehind(ElementModel element)
    {
        var cell = board.GetCellAt(element.row, element.col)?.prev;
        for (; cell?.element is { } behind && Rests(behind) && moveDoneElements.TryGetValue(behind, out var direction); cell = cell.prev)
            lastFrameMoveDoneElements[behind] = direction;
    }

    private void EndElementMove(ElementModel element, Vector2 endDirection)
    {
        // Reset comes before the view is asked for, so the move also ends for a piece that has no
        // view or shows no landing.
        element.moveInfo.Reset();
        if (currGridView?.GetElement(element) is not { } view || !view.CanShowFallingOrDroppedAnim()) return;
        view.ShowDroppedAnim(endDirection);
        if (element.soundFlag) SoundManager_N.Instance?.MoveHit();
        element.soundFlag = false;
    }
}
