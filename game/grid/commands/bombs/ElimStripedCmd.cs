namespace Velvet.GridCore;

/// <summary>A line bomb sweeps its row, its column or both, cell by cell.</summary>
public class ElimStripedCmd : BaseCommand
{
    public const float MAGIC_MIRROR_DELAY = 0.35f;

    public ElimStripedCmd(int row, int col, BombType bombType, ElementColor bombColor, CellModel? jamSourceCell)
    {
    }

    public ElimStripedCmd(ElementModel element)
    {
    }

    public override void Start() => Done();
}
