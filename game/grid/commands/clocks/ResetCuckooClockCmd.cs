using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>Cuckoo clocks that nobody hit again close.</summary>
public sealed class ResetCuckooClockCmd : BaseCommand
{
    public ResetCuckooClockCmd(List<CellModel> cells)
    {
    }

    public override void Start() => Done();
}
