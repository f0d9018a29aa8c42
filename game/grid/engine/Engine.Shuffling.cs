namespace Velvet.GridCore;

public sealed partial class Engine
{
    /// <summary>Gives pieces new places when there is no swap left. The cells that took part; none when there is no way.</summary>
    public List<CellModel> Shuffle()
    {
        GamePlayTracker.Instance?.TrackShuffle();
        if (!matcher.Shuffle(board, out var swappedCellModels)) return [];
        board.InitPosWeights();
        return swappedCellModels;
    }
}
