/*
 * Marks the two cells of the tutorial swap in boardData as one framed shape and sends a hand back
 * and forth between them. DrawTutorialOutlineEffect clears the earlier picture, checks the cells
 * and starts the cursor routine, which loops until its cursor is gone. RemoveTutorialOutlineEffect
 * therefore ends the routine by destroying the cursor, since a destroyed object compares equal to
 * null here.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Shows the first swap of a level: a frame around its two cells, and a hand that makes it again and again.</summary>
public sealed partial class BoardManager
{
    private readonly List<SceneObject> objTutorialEffects = [];
    private SceneObject? objTutorialGuideCursor;

    [Fresh] public bool enabledTutorialOutlineEffect { get; private set; }

    public void RemoveTutorialOutlineEffect()
    {
        enabledTutorialOutlineEffect = false;
        foreach (var part in objTutorialEffects) World.Destroy(part);
        objTutorialEffects.Clear();
        World.Destroy(objTutorialGuideCursor);
    }

    private void DrawTutorialOutlineEffect()
    {
        RemoveTutorialOutlineEffect();
        if (GetSlot(boardData.tutorial1X, boardData.tutorial1Y) is not { } first || GetSlot(boardData.tutorial2X, boardData.tutorial2Y) is not { } second)
            return;
        // Cells that touch at a corner give 2 and the same cell twice gives 0; both leave the flag
        // false and nothing drawn.
        if (Math.Abs(first.x - second.x) + Math.Abs(first.y - second.y) != 1) return;
        enabledTutorialOutlineEffect = true;
        // The smaller sum belongs to the left or lower cell: (4,3) and (3,3) give 7 and 6 and
        // change places, so the open sides chosen below face each other.
        if (first.x + first.y > second.x + second.y) (first, second) = (second, first);
        var isLying = first.y == second.y;
        // The edge between the two stays free.
        Frame(first, isLying ? Side.Right : Side.Top);
        Frame(second, isLying ? Side.Left : Side.Bottom);
        StartRoutine(isLying ? DoTutorialCursorAnimation(first, second) : DoTutorialCursorAnimation(second, first));
    }

    private void Frame(Slot cell, Side open)
    {
        foreach (var side in Utils.straightSides)
            if (side != open) CreateTutorialOutlineEffect(cell, side, open);
    }

    private void CreateTutorialOutlineEffect(Slot cell, Side side, Side open)
    {
        var edge = ContentAssistant.main.GetItem("TutorialOutline")!;
        edge.Get<AreaEdge>()!.LieAt(cell, side, other => other != open);
        objTutorialEffects.Add(edge);
    }

    private IEnumerator DoTutorialCursorAnimation(Slot from, Slot to)
    {
        var cursor = objTutorialGuideCursor = ContentAssistant.main.GetItem("TutorialCursor", slotGroup!.Transform, PlaceFor(from));
        var hand = cursor.Transform;
        while (cursor != null)
        {
            yield return Wait.Seconds(0.2f);
            // The cursor may be destroyed during a wait, so it is tested again before the hand is
            // touched.
            if (cursor == null) yield break;
            yield return Tween.Scale(hand, 1, 0.2f);
            yield return Wait.Seconds(0.5f);
            if (cursor == null) yield break;
            yield return Tween.MoveLocal(hand, PlaceFor(to), 1);
            if (cursor == null) yield break;
            // Not waited for: it runs beside the wait of the same length.
            Tween.Scale(hand, 1.3f, 0.2f);
            yield return Wait.Seconds(0.2f);
            if (cursor == null) yield break;
            yield return Tween.MoveLocal(hand, PlaceFor(from), 0.74f);
        }

        static Vector3 PlaceFor(Slot cell) => PlaceOf(cell.x, cell.y) + new Vector3(10, 10, 0);
    }
}
