namespace Velvet.BoardCore;

/// <summary>The boosters that the player aims at a cell.</summary>
public sealed partial class AbilityManager
{
    /// <summary>One cell.</summary>
    public void Hammer(Board board, Action? complete)
    {
        Sound("bomb");
        Shake(0.02f);
        HitLater(board, 0);
        complete?.Invoke();
    }

    /// <summary>A row and a column.</summary>
    public void CrossBomb(Board board, Action? complete)
    {
        Sound("bomb2");
        Shake(0.05f);
        HitLater(board, 0);
        Ability_LineX(board, ColorType.None);
        Ability_LineY(board, ColorType.None);
        complete?.Invoke();
    }

    /// <summary>All pieces of the colour of a cell's piece.</summary>
    public void ColorThunder(Board board, Action? complete)
    {
        EffectMgr.CashItemEffect(board.GetBoardPos());
        if (board.CreateItem(ItemType.Rainbow, ColorType.None) is not { } rainbow) return;
        Run(SweepColor(board, rainbow, board.m_Item!.m_Color, OfBooster, () =>
        {
            rainbow.Destroy();
            complete?.Invoke();
        }));
    }
}
