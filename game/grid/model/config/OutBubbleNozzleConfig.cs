namespace Velvet.GridCore;

/// <summary>Where a bubble nozzle stands, and the way it blows.</summary>
public sealed record OutBubbleNozzleConfig(int row, int col, Vector2 direction)
{
    public OutBubbleNozzleConfig() : this(-1, -1, Direction.None) { }

    public OutBubbleNozzleConfig(int row, int col, Direction direction) : this(row, col, DirectionUtil.dirToV2(direction)) { }

    public OutBubbleNozzleConfig(JxJSONObject json) : this(json.Number("row"), json.Number("col"), json.Step("direction")) { }

    /// <summary>The nozzle that blows into a cell stands beside it, and looks at it.</summary>
    public static OutBubbleNozzleConfig Beside(int row, int col, NozzleConfig nozzle)
    {
        var side = nozzle.position is >= Direction.Up and <= Direction.Right ? DirectionUtil.dirToV2(nozzle.position) : Vector2.Zero;
        return new(row + (int)side.Y, col + (int)side.X, -side);
    }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        (json["row"], json["col"], json["direction"]) = (row, col, DirectionUtil.v2ToInt(direction));
        return json;
    }
}
