/*
 * Decides what a dug-out piece releases, and carries it out. BringOut looks Content up in Blasts
 * first and in Treasures second; a kind in neither table releases nothing. A blast is a plain call
 * that is over at once, whereas Collect is a routine that BringOut waits for before it leaves the
 * cell. The two blasts that hit cells do so through Blast and add their score once at the end.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>What lies in the cake.</summary>
public sealed partial class Dig
{
    private const int GiftMoves = 5;
    private const float ShowTime = 0.5f;

    /// <summary>
    /// Only the first kind of each three is a key, here and in Blasts, because Content rounds down
    /// to it: an offset of 5 from Digging_HP1 has remainder 2 and becomes 3. The enum therefore has
    /// to keep its kinds in unbroken threes from Digging_HP1 on.
    /// </summary>
    private static readonly Dictionary<IBlockType, (SpawnStringGamePlayingType Look, CollectBlockType Goal)> Treasures = new()
    {
        [IBlockType.Digging_HP1_Collect] = (SpawnStringGamePlayingType.EffectDiggingCollect, CollectBlockType.DiggingCandy),
        [IBlockType.Digging_HP1_Treasure_G1] = (SpawnStringGamePlayingType.EffectDiggingCollectTreasureG1, CollectBlockType.DiggingTreasure_G1),
        [IBlockType.Digging_HP1_Treasure_G2] = (SpawnStringGamePlayingType.EffectDiggingCollectTreasureG2, CollectBlockType.DiggingTreasure_G2),
        [IBlockType.Digging_HP1_Treasure_G3] = (SpawnStringGamePlayingType.EffectDiggingCollectTreasureG3, CollectBlockType.DiggingTreasure_G3),
    };

    private static readonly Dictionary<IBlockType, Action<Dig>> Blasts = new()
    {
        [IBlockType.Digging_HP1_Bomb1] = static dig => dig.BlastAround(),
        [IBlockType.Digging_HP1_Bomb2] = static dig => dig.GiveMoves(),
        [IBlockType.Digging_HP1_Bomb3] = static dig => dig.BlastColumn(),
    };

    /// <summary>The first of the three kinds that hold the same and differ in their hits.</summary>
    private IBlockType Content => blockType - (blockType - IBlockType.Digging_HP1) % 3;

    /// <summary>The direction that a blast has on a cell. It goes by the cell's place on the board, and decides whether line bombs there turn.</summary>
    public static Side FindRollingDirection(int x, int y)
    {
        // The larger distance from 0 decides: (2, 5) gives Top and (5, 2) gives Right. Equal ones
        // such as (3, 3) are drawn by lot, and (0, 0) gives Null either way.
        var across = x switch { >= 1 => Side.Right, < 0 => Side.Left, _ => Side.Null };
        var along = y switch { >= 1 => Side.Top, < 0 => Side.Bottom, _ => Side.Null };
        if (Math.Abs(x) == Math.Abs(y)) return RandomSource.Range(0, 2) == 0 ? across : along;
        return Math.Abs(x) < Math.Abs(y) ? along : across;
    }

    public void SlotClushDig(int x, int y, int id, bool isPaintJelly)
    {
        // Cells outside the map are dropped here, so BlastAround can reach over the edge without
        // checking.
        if (x < 0 || y < 0 || x >= MapData.MaxWidth || y >= MapData.MaxHeight) return;
        new Blast(id).Crush(x, y, FindRollingDirection(x, y), isPaintJelly);
    }

    /// <summary>Counts at once what only lands later: the last move may have dug it out.</summary>
    private IEnumerator Collect(SpawnStringGamePlayingType look, CollectBlockType goal)
    {
        GameMain.main.PrevThrowCollectItem(goal);
        var item = ShowPlay(look, Transform.Position);
        yield return Wait.Seconds(ShowTime);
        // Without a picture nothing can fly to the goal, so it is decreased directly and the
        // booking above is still met.
        if (item != null) GameMain.main.ThrowCollectItem(item, goal, 0);
        else GameMain.main.DecreaseCollect(goal, false);
    }

    /// <summary>A diamond of two cells around it.</summary>
    private void BlastAround()
    {
        SpawnStringEffect.GetSpawnEffectObjectSimpleBombCrush(0).ShowAt(Transform.Position, 1);
        SpawnStringEffect.GetSpawnEffectObjectSmallCandyBombMixRemove(0).ShowAt(Transform.Position, 1);
        var (x, y, jelly) = (slot.x, slot.y, slot.IsPaintedJelly);
        // Nine cells here and four more two steps away make the thirteen of the diamond. The
        // piece's own cell is among them; destroying is already set when a blast runs, so a hit on
        // the piece itself is ignored.
        for (var dy = -1; dy <= 1; dy++)
            for (var dx = -1; dx <= 1; dx++) SlotClushDig(x + dx, y + dy, 0, jelly);
        foreach (var side in Utils.straightSides) SlotClushDig(x + 2 * Utils.SideOffsetX(side), y + 2 * Utils.SideOffsetY(side), 0, jelly);
        Blast.Score(slot, ScoreType.CrushItem3x3);
    }

    private void GiveMoves() =>
        Match3GameUI.Instance.ThrowPurchasedItemEffectForDigging(SpawnStringEffectType.SuccessBuyMove, GiftMoves, slot.Transform.Position);

    private void BlastColumn()
    {
        SpawnStringEffect.GetSpawnEffectObjectVBombCrush(0).ShowAt(Transform.Position, 1.2f);
        var blast = new Blast(0);
        // Starts at 1 to leave out its own cell. Going up to height - 1 reaches both ends from any
        // row: with a height of 9, a piece in row 0 needs 8 steps upwards.
        for (var away = 1; away < BoardManager.height; away++)
        {
            blast.Crush(slot.x, slot.y + away, Side.Top, slot.IsPaintedJelly);
            blast.Crush(slot.x, slot.y - away, Side.Bottom, slot.IsPaintedJelly);
        }
        Blast.Score(slot, ScoreType.CrushItem4x1);
    }
}
