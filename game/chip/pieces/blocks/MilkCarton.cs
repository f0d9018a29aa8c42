/*
 * The height of the milk lies in GameMain and is shared by all cartons: a hit on any of them adds
 * a row, and the hit that reaches the target clears bells and cartons together.
 */
namespace Velvet.ChipCore;

/// <summary>Every hit pours a row of milk onto the board. With the last row all cartons and bells go.</summary>
public sealed class MilkCarton : BlockInterface
{
    public override bool EnableBoosterHammer => true;
    public override bool EnableBoosterCandyPack => true;

    public override void BlockCrush(int fromCrushId, int subId)
    {
        if (destroying) return;
        var (game, board) = (GameMain.main, BoardManager.main);
        Sounds.PlayLimited("milk");
        animator.SetTrigger("setClick");
        board.GenerateMilkTileRow(++game.curCreamMilkHeight);
        // The height has already been raised: with a target of 3, the third hit goes on from here.
        if (game.curCreamMilkHeight != game.targetCreamMilkHeight) return;
        destroying = game.canMakeCreamCracker = true;
        foreach (var bell in board.listCowBell) World.Destroy(bell);
        board.listCowBell.Clear();
        // DestroyMilkCarton must not take the carton off this list, as the loop is still going
        // through it; the list is cleared afterwards.
        foreach (var carton in board.listMilkCarton) carton.DestroyMilkCarton();
        board.listMilkCarton.Clear();
    }

    public void DestroyMilkCarton()
    {
        LeaveCell();
        World.Destroy(Owner);
    }
}
