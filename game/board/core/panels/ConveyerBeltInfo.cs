namespace Velvet.BoardCore;

/// <summary>What a cell is to its belt, as stages store it.</summary>
public sealed class ConveyerBeltInfo
{
    public ConveyerBeltType Type;

    /// <summary>The side from which pieces come.</summary>
    public ConveyerBeltDir Dir_In;

    /// <summary>The side to which they go.</summary>
    public ConveyerBeltDir Dir_Out;

    /// <summary>Shared by the start and the end of a belt.</summary>
    public int WaropIndex;
}
