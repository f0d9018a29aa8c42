namespace Velvet.ChipCore;

/// <summary>What the level and the board wait for while a mix works. All of it ends with the mix, however it ends.</summary>
public partial class BombMixEffect
{
    /// <summary>How many mixes let nothing fall.</summary>
    private static int holding;

    private readonly List<Slot> heldCells = [];
    private bool isRolling;
    private bool holdsFalling;

    static BombMixEffect() => World.OnReset(static () => holding = 0);

    /// <summary>The turn goes on as long as something rolls.</summary>
    private protected bool IsRolling
    {
        set
        {
            if (isRolling == value) return;
            isRolling = value;
            GameMain.main.rolling += value ? 1 : -1;
        }
    }

    /// <summary>Nothing falls on the whole board until the last mix lets go.</summary>
    private protected bool HoldsFalling
    {
        set
        {
            if (holdsFalling == value) return;
            holdsFalling = value;
            holding += value ? 1 : -1;
            GameMain.main.isLockDrop = holding > 0;
        }
    }

    /// <summary>Nothing falls into or out of the cell until it is released.</summary>
    private protected void Hold(Slot cell)
    {
        if (!heldCells.Contains(cell)) heldCells.Add(cell);
        cell.PauseGravity(0);
    }

    private protected void Release(Slot? cell)
    {
        if (cell != null && heldCells.Remove(cell)) cell.ResumeGravity();
    }

    private protected void ReleaseCells()
    {
        while (heldCells.Count > 0)
        {
            var cell = heldCells[^1];
            heldCells.RemoveAt(heldCells.Count - 1);
            if (cell != null) cell.ResumeGravity();
        }
    }
}
