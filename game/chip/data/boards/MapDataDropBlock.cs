namespace Velvet.ChipCore;

/// <summary>A chip that a generator drops. A simple one without colour is drawn anew each time.</summary>
public class MapDataDropBlock
{
    /// <summary>From 1 on.</summary>
    public int chipColor;

    public ChipType chipType = ChipType.SimpleChip;

    public bool IsRandom => chipType == ChipType.SimpleChip && chipColor == 0;
}

/// <summary>One that a special generator draws by its weight.</summary>
public sealed class MapDataDropProbBlock : MapDataDropBlock
{
    public int prob;
}
