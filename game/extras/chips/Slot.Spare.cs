namespace Velvet.ChipCore;

/// <summary>Changes of a cell that stands already.</summary>
public sealed partial class Slot
{
    public void SetDropDirection(DropDirection direction) => DropDir = direction;
    public void SetDropLock(bool isLocked) => DropLock = isLocked;

    /// <summary>Counts as the cell above, and stays where it is.</summary>
    public void MoveGrid() => y++;

    /// <summary>Goes up by a cell.</summary>
    public void Dig()
    {
        MoveGrid();
        SetPositionByGrid();
    }
}
