namespace Velvet.GridCore;

/// <summary>Its place among the cells that pieces fall through.</summary>
public sealed partial class CellModel
{
    /// <summary>Steps to the end of its stream.</summary>
    public int posWeight { get; set; }

    /// <summary>The way in which pieces fall without water.</summary>
    public Vector2 rawDirection { get; set; }

    /// <summary>The way in which pieces fall now.</summary>
    public Vector2 direction { get; set; }

    /// <summary>The way in which they come in after shafts.</summary>
    public Vector2 inDirection { get; set; }

    public CellModel? root { get; set; }
    public CellModel? prev { get; set; }
    public CellModel? next { get; set; }
    public List<CellModel> sidePrevs { get; } = [];

    /// <summary>Pieces cross it as they do a shaft.</summary>
    public bool couldBeCross { get; set; }

    /// <summary>Whether pieces of another cell can slide in: both fall the same way, or their ways lead here together.</summary>
    public bool HasValidDirectionTobeSlideBy(CellModel cell)
    {
        var way = cell.direction + direction;
        return cell.direction == direction || (way.Y == row - cell.row && way.X == col - cell.col);
    }
}
