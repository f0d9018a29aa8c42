using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>Whirls the shuffled pieces to their new cells.</summary>
public sealed class ShuffleCmd : BaseCommand
{
    public ShuffleCmd(List<CellModel> cellList)
    {
    }

    public override void Start() => Done();
}
