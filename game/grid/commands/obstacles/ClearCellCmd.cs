namespace Velvet.GridCore;

/// <summary>A lawnmower clears a cell, which takes no new piece meanwhile.</summary>
public sealed class ClearCellCmd(CellModel cell, float recieveDelayTime) : BaseCommand
{
    private CellClearing? clearing;

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (recieveDelayTime > 0) Engine.SetCellRecvDelayTime(cell, recieveDelayTime);
        if (clearing == null) clearing = new(cell, ElimSource.Lawnmower);
        else if (!clearing.HitOnce()) Done();
    }

    public override string ToString() => "ClearCellCmd";
}
