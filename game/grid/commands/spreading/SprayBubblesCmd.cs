namespace Velvet.GridCore;

/// <summary>Bubbles fly from a nozzle and wrap pieces.</summary>
public sealed class SprayBubblesCmd : BaseCommand
{
    public SprayBubblesCmd(ElementModel nozzle, CellModel[] targets)
    {
    }

    public override void Start() => Done();
}
