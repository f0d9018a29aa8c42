namespace Velvet.GridCore;

/// <summary>A run of climbers rises by a cell, and the piece above it drops to its lower end.</summary>
/// <param name="bubbleTargetChain">The cell of that piece, then the climbers from the top down.</param>
public sealed partial class MoveClimberCmd(List<CellModel> bubbleTargetChain) : BaseCommand
{
    private const float AnimClimberMoveTime = 0.933f;

    private readonly List<CellModel> chain = bubbleTargetChain;
    private float animTime;

    public override void Start()
    {
        chain[0].element!.isMoving = true;
        ShowMoves();
    }

    public override void Update(float deltaTime)
    {
        animTime += deltaTime;
        ShowCrossings();
        if (animTime > AnimClimberMoveTime) Done();
    }

    public override string ToString() => nameof(MoveClimberCmd);

    protected override void Done()
    {
        var dropped = chain[0].element!;
        var layers = chain.Select(static cell => (cell.element!, cell.obstacle)).ToList();
        for (var i = chain.Count - 1; i > 0; i--) layers[i].Item1.SwapMinPosWeights(layers[i - 1].Item1);
        for (var i = 0; i < chain.Count; i++) Put(chain[i], layers[(i + 1) % chain.Count]);
        dropped.isMoving = false;
        foreach (var cell in chain) ShowAtRest(cell);
        base.Done();
    }

    private static void Put(CellModel cell, (ElementModel Element, ObstacleModel? Obstacle) layers)
    {
        cell.ReplaceElement(layers.Element);
        cell.obstacle = layers.Obstacle;
        layers.Element.SetPosition(cell.row, cell.col);
        layers.Obstacle?.SetPosition(cell.row, cell.col);
    }
}
