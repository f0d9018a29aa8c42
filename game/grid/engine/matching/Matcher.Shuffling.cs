namespace Velvet.GridCore;

public sealed partial class Matcher
{
    /// <summary>Gives the jellies of a board new places, with moves and without matches. False when there is no way, and the board is as it was.</summary>
    public bool Shuffle(GridModel grid, out List<CellModel> swappedCellModels) => new ShufflePlanner(grid).Shuffle(out swappedCellModels);
}
