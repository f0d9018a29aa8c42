namespace Velvet.GridCore;

/// <summary>One hit on a piece, and what it met on the cells of the piece.</summary>
internal sealed class ElementHit(Engine engine, ElementModel element, ElimSource source, SideElimData? side)
{
    public readonly List<AdditionModel> Additions = [];

    /// <summary>Around the piece.</summary>
    public readonly List<CellModel> SideCells = [];

    public Engine Engine => engine;
    public ElementModel Element => element;
    public ElimSource Source => source;

    /// <summary>The piece beside it that went.</summary>
    public SideElimData? Side => side;

    /// <summary>Square bombs have gone with their first hit, whatever hit points are left.</summary>
    public bool Gone { get; } = element.isDead || element is { isBomb: true, isSquareBomb: true };

    /// <summary>The spoon and lawnmowers reach no further than the cell that they hit.</summary>
    public bool IsExact => source.Has(ElimSource.Lawnmower | ElimSource.Spoon);

    public bool MetRoad { get; set; }

    /// <summary>The goal that it counts for, or -1.</summary>
    public int TargetIndex { get; set; } = -1;

    public bool IsCounted => element.kind.Counted switch
    {
        CountedHits.Each => true,
        CountedHits.Last => Gone,
        _ => false,
    };
}
