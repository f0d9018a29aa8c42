/*
 * Merges the lines and squares found around one cell into a single shape and names the special
 * piece it forms. The constructor passes each model to Add, which collects the cells, narrows the
 * common range and sums up the match types. FormComplex then reads that sum together with the line
 * lengths.
 */
namespace Velvet.GridCore;

/// <summary>What the lines and squares around one cell make together.</summary>
internal sealed class MatchShape
{
    private readonly Dictionary<MatchType, int> counts = [];
    /// <summary>
    /// A sum and not a set of flags: two squares give 8, which no case accepts, where flags would
    /// still show one square.
    /// </summary>
    private int pattern;

    /// <param name="models">The longest first.</param>
    public MatchShape(IEnumerable<MatchModel> models)
    {
        foreach (var model in models) Add(model);
    }

    public List<CellModel> Cells { get; } = [];

    /// <summary>What the lines and squares have in common.</summary>
    public GridRange Range { get; private set; } = GridRange.invalid;

    /// <summary>Where the pieces fall to.</summary>
    public Vector2 Direction { get; private set; }

    /// <summary>
    /// A line of three that shares two cells with a square has 3 + 4 - 2 = 5 cells.
    /// </summary>
    public bool IsSquareAndOneMore => Count(MatchType.Foursquare) > 0 && Cells.Count == 5;

    /// <summary>None for shapes that stand for nothing, such as two squares.</summary>
    public ElementModel? FormComplex(ElementColor color) => pattern switch
    {
        1 or 5 => OfLine(Count(MatchType.Horizontal), BombType.Vertical, color),
        2 or 6 => OfLine(Count(MatchType.Vertical), BombType.Horizontal, color),
        3 or 7 when Cells.Count >= 5 => ElementModel.CreateBomb(BombType.Cross, ElementColor.None),
        4 => ElementModel.CreateBomb(BombType.Square, ElementColor.None),
        _ => null,
    };

    /// <summary>
    /// The bomb lies across its line: four in a row make a vertical one. Five make a colour bomb,
    /// and three form something only with a square beside them.
    /// </summary>
    private ElementModel? OfLine(int length, BombType across, ElementColor color) => length switch
    {
        4 => ElementModel.CreateBomb(across, ElementColor.None),
        5 => ElementModel.CreateBomb(BombType.Color, color),
        _ when Count(MatchType.Foursquare) > 0 => ElementModel.CreateBomb(BombType.Square, ElementColor.None),
        _ => null,
    };

    private int Count(MatchType type) => counts.GetValueOrDefault(type);

    private void Add(MatchModel model)
    {
        counts[model.type] = model.count;
        pattern += (int)model.type;
        Range = Range == GridRange.invalid ? model.range : Range.intersection(model.range);
        foreach (var cell in model.cells)
        {
            if (!Cells.Contains(cell)) Cells.Add(cell);
            // Range is already narrowed by this model here. The first direction that is not zero
            // stays, so the longest model has the first say.
            if (Direction == Vector2.Zero && cell.row == Range.minRow && cell.col == Range.minCol) Direction = cell.direction;
        }
    }
}
