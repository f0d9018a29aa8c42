/*
 * Frees a gingerman once no cell above him is covered, and sends him to his goal.
 * CheckRescueGingerMan works from any one of his cells, finds his top left corner and looks at his
 * whole area. The routine it starts lets him rise, then hands him to ThrowCollectItem.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Gingermen lie below the board until nothing covers them any more.</summary>
public sealed partial class GameMain
{
    private const float JumpTime = 1;

    /// <summary>Frees the gingerman below a cell if nothing is left on him.</summary>
    public void CheckRescueGingerMan(int x, int y)
    {
        var (board, data) = (BoardManager.main, BoardManager.main.boardData);
        var size = data.rescueGinerManSize[x, y];
        if (size == RescueGingerManSize.Null) return;
        // The data holds each cell's offset within the gingerman: cell (4, 5) with offsets (1, 2)
        // gives the corner (3, 7). Rows are then walked downwards, as y falls.
        var (left, top) = (x - data.rescueGingerManSubPosX[x, y], y + data.rescueGingerManSubPosY[x, y]);
        for (var row = 0; row < Utils.GetRescueGingerManSizeHeight(size); row++)
            for (var column = 0; column < Utils.GetRescueGingerManSizeWidth(size); column++)
                if (CoversGingerMan(board.GetSlot(left + column, top - row))) return;
        // Taking him out of the table lets only one check free him, though several of his cells
        // may be cleared together.
        if (board.GetSlot(left, top) is { } anchor && board.ObjRescueGingerMan.Remove(new(anchor.x, anchor.y), out var gingerman))
            StartRoutine(AnimateRescueGingerManObject(gingerman, size));
    }

    private static bool CoversGingerMan(Slot? cell) =>
        cell != null && (cell.IsExistRockCandy() || cell.GetBlock() is ChocolateJail or GreenSlimeChild or SpriteDrink);

    private IEnumerator AnimateRescueGingerManObject(SceneObject objBear, RescueGingerManSize size)
    {
        if (objBear == null) yield break;
        // Counted as gone before the jump, so the goal still to land drops only when his flight
        // ends.
        PrevThrowCollectItem(CollectBlockType.RescueGingerMan);
        var lies = Utils.GetRescueGingerManSizeWidth(size) > Utils.GetRescueGingerManSizeHeight(size);
        objBear.Get<AnimationGingermanUnderTile>()!.Rise(lies);
        foreach (var picture in objBear.GetAllBelow<SpriteRenderer>()) picture.SortingLayer = ChipLooks.EffectLayer;
        objBear.Find(GingermanTemplates.LightName)!.Active = true;
        AudioManager.Play_SFX(AudioClipId.CollectLamp);
        yield return Wait.Seconds(JumpTime);
        ThrowCollectItem(objBear, CollectBlockType.RescueGingerMan, 0.1f);
    }
}
