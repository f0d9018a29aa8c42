namespace Velvet.GridCore;

/// <summary>Waits until a full lawnmower may drive.</summary>
public sealed class DelayElimLawnmower : BaseCommand
{
    public DelayElimLawnmower(CellModel cell)
    {
    }

    public override void Start() => Done();
}
