/*
 * Turns squares of the board by a quarter, each around a temporary centre object. DoRotationBoard
 * picks the squares; TurnTogether runs one Turn routine for each at the same time, then brings
 * outlines and near slots up to date. Within Turn the cells hang under the centre while it lifts,
 * turns and sinks, and then go back to the slot group at the places their x and y give.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Squares of the board turn by a quarter.</summary>
public sealed partial class GameMain
{
    private const float RoationBoardAnimationDuration = 0.5f;
    private const float LiftTime = 0.24f;
    private const float Lifted = 1.2f;

    private IEnumerator DoRotationBoard(bool firstMove)
    {
        // With firstMove all squares turn, otherwise only those whose isTrigger is set.
        var turning = Board.boardData.listRotationSlot.FindAll(square => firstMove || square.isTrigger);
        if (turning.Count > 0) yield return Shift(TurnTogether(turning));
    }

    private IEnumerator TurnTogether(List<MapDataRotationSlot> squares)
    {
        SoundSFX.PlayCap(SFXIndex.GameBoardRotate);
        Board.FadeBoardOutline(false);
        // ConvertAll starts all turns at once; a lazy query would start each only after the one
        // before had ended. Together they take about 1.08 s: 0.24 lift, 0.5 turn, 0.1 pause, 0.24
        // sinking.
        var turns = squares.ConvertAll(square => StartRoutine(Turn(square)));
        foreach (var turn in turns) yield return turn;
        Board.DrawBoardOutline();
        Board.FadeBoardOutline(true);
        Board.RefreshNearSlots();
        foreach (var square in squares) Board.DrawRotationSlotOutlineEffect(square);
        CheckAllGingerMen();
        yield return Wait.Seconds(0.2f);
    }

    private static IEnumerator Turn(MapDataRotationSlot square)
    {
        var centre = new SceneObject("rotation_center");
        var place = centre.Transform;
        place.SetParent(Board.slotGroup!.Transform, keepWorld: false);
        place.LocalPosition =
            BoardManager.PlaceOf(square.centerX, square.centerY) - (square.isGrid ? new Vector3(1, 1, 0) * (BoardManager.slotoffset / 2) : Vector3.Zero);
        var cells = Board.TurnCells(square);
        foreach (var cell in cells)
        {
            cell.Transform.SetParent(place);
            // What stands on the cells stays upright.
            foreach (var load in Loads(cell)) Tween.RotateLocal(load, square.isClockwork ? 90 : -90, RoationBoardAnimationDuration).Delay(LiftTime);
        }
        // Above the rest of the board; what lies on a layer of its own stays there.
        var (usual, above) = (SortingLayers.Find("Default"), SortingLayers.Find("GameEffect"));
        // Collected only once the cells hang under the centre, and kept, so that exactly the
        // pictures raised here go back to the usual layer.
        var pictures = centre.GetAllBelow<Renderer>(inactiveToo: true).FindAll(picture => picture.SortingLayer == usual);
        foreach (var picture in pictures) picture.SortingLayer = above;
        yield return Tween.Scale(place, Lifted, LiftTime).Ease(Ease.OutBack);
        yield return Tween.RotateLocal(place, square.isClockwork ? -90 : 90, RoationBoardAnimationDuration);
        yield return Tween.Scale(place, 1, LiftTime).Delay(0.1f);
        foreach (var picture in pictures) picture.SortingLayer = usual;
        foreach (var cell in cells)
        {
            cell.Transform.SetParent(Board.slotGroup.Transform, keepWorld: false);
            (cell.Transform.LocalPosition, cell.Transform.LocalAngles, cell.Transform.LocalScale) =
                (BoardManager.PlaceOf(cell.x, cell.y), Vector3.Zero, Vector3.One);
            // A load turned by 90 against the centre's -90; with its cell back at zero it would
            // lie on its side unless it is zeroed too.
            foreach (var load in Loads(cell)) load.LocalAngles = Vector3.Zero;
        }
        World.Destroy(centre);
    }

    private static IEnumerable<Transform> Loads(Slot cell)
    {
        if (cell.GetChip() is { } chip && chip != null) yield return chip.Transform;
        if (cell.GetBlock() is { } block && block != null) yield return block.Transform;
    }
}
