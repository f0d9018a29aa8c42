using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A level may have several boards. The next one lies behind the gate of the last.</summary>
public sealed partial class BoardManager
{
    private const float PauseBefore = 0.75f;
    private const float TravelTime = 1;

    /// <summary>Goes on to the next board; after the last one the caller ends the level.</summary>
    public IEnumerator GoNextMapOrClear()
    {
        if (++CurrentMapIndex < MapData.main.SubMapCount) yield return MoveNextMap();
    }

    private IEnumerator MoveNextMap()
    {
        var level = GameMain.main;
        yield return Utils.WaitFor(level.CanIWait, 0.1f);
        level.IsMovingNextMap = true;
        yield return Wait.Seconds(PauseBefore);
        level.SetBestMovesNull();
        var exit = GetGateDirection(boardData.gateExitX, boardData.gateExitY);
        var old = slotGroup!;
        // What stays behind neither falls nor refills.
        foreach (var cell in Cells()) cell.Owner.GetAll<Component>()
            .FindAll(static part => part is SlotGravity or SlotGenerator or SlotTeleport).ForEach(static part => part.Enabled = false);
        slotGroup = null;
        (MapData.main.currentBoardDataIndex, MapData.main.currentLineDataIndex) = (MapData.main.currentBoardDataIndex + 1, 0);
        boardOutlineGroup = null;
        CreateBoard();
        var way = new Vector3(Utils.SideOffsetX(exit), Utils.SideOffsetY(exit), 0) * (slotoffset * (width + 1) * FittedScale.X);
        slotGroup!.Transform.LocalPosition += way;
        Tween.MoveLocal(old.Transform, old.Transform.LocalPosition - way, TravelTime).Ease(Ease.InOutSine);
        yield return Tween.MoveLocal(slotGroup.Transform, slotGroup.Transform.LocalPosition - way, TravelTime).Ease(Ease.InOutSine);
        World.Destroy(old);
        level.IsMovingNextMap = false;
    }
}
