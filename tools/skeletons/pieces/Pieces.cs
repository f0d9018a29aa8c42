namespace Velvet.Tools.Skeletons;

/// <summary>Everything that lies on the cells of a board, on one page: a full board is drawn in few calls.</summary>
public sealed partial class Pieces : Family
{
    /// <summary>The side of a board cell in the drawings; the views shrink pieces to 0.61 of 100 pixels a cell.</summary>
    private const float Cell = 164;

    private const float Middle = 100;

    public override string Page => "Level/Elements/pieces";

    public override IEnumerable<Rig> Make() => [Jellies(), Bombs(), Ice()];

    private static Rig CellRig(string path) => new(path, Middle, Middle, 2 * Middle, 2 * Middle);
}
