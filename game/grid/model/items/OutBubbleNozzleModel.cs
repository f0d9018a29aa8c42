namespace Velvet.GridCore;

/// <summary>A nozzle at the edge of the board, which blows bubbles into a cell.</summary>
public sealed class OutBubbleNozzleModel : ItemModel
{
    public OutBubbleNozzleModel(OutBubbleNozzleConfig conf)
    {
        SetPosition(conf.row, conf.col);
        direction = conf.direction;
        name = $"OutBubbleNozzle:{row}_{col}";
    }

    public Vector2 direction { get; }
    public GridPosition targetPos => position.Add((int)direction.Y, (int)direction.X);

    public override string ToString() => name;
}
