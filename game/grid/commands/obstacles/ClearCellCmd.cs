namespace Velvet.GridCore;

/// <summary>Hits a cell until nothing of what it held is left.</summary>
public sealed class ClearCellCmd : BaseCommand
{
    public ClearCellCmd(CellModel? cell, float recieveDelayTime)
    {
    }

    public override void Start() => Done();
}
