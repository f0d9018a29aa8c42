namespace Velvet.GridCore;

/// <summary>Sweeps three rows, then three columns.</summary>
public sealed class ElimSquareStripedCmd : BaseCommand
{
    public ElimSquareStripedCmd(ElementModel element1, ElementModel element2, CellModel? jamSourceCell)
    {
    }

    public override void Start() => Done();
}
