namespace Velvet.GridCore;

/// <summary>
/// A piece falls or slides into the next cell. It gains speed, keeps it for the cell after, and waits halfway for a piece that is still in its way.
/// What covers it and can fall goes with it.
/// </summary>
public sealed partial class MoveElementCmd : BaseCommand
{
    /// <summary>From the centre of a cell to just inside of its edge.</summary>
    private const float NearlyHalf = 0.499f;

    private readonly GridModel grid = Engine.grid;
    private readonly CellModel targetCell;
    private readonly ObstacleModel? obstacle;
    private readonly Vector2 direction;
    private readonly float acceleration = Controller.elemMoveSpeedController.Acceleration;
    private readonly float maxSpeed = Controller.elemMoveSpeedController.MaxVelocity;

    private ElementModel element;

    /// <summary>The cell by which a new piece comes in; none once the piece has reached it.</summary>
    private CellModel? genCell;
    private Vector2 nextPos;

    /// <summary>On its way through a portal or shafts.</summary>
    private bool isCrossing;

    public MoveElementCmd(ElementModel elem, Vector2 direction, CellModel targetCell, CellModel? generatorCell)
    {
        element = elem;
        this.direction = direction;
        this.targetCell = targetCell;
        genCell = generatorCell;
        isGenCellArrived = generatorCell is null;
        if (isGenCellArrived && CellOfElement is { obstacle: { } cover } && cover.MoveWithElement()) obstacle = cover;
    }

    /// <summary>Whether the piece has entered the board.</summary>
    public bool isGenCellArrived { get; private set; }
    public int currRow => element.row;
    public int currCol => element.col;

    /// <summary>In cells, across and up.</summary>
    public Vector2 currViewPos { get; set; }

    private CellModel? CellOfElement => grid.GetCellAt(element.row, element.col);
    private Vector2 CentreOfElement => new(element.col, element.row);

    public override void Start()
    {
        var info = element.moveInfo;
        var falls = info.velocity != 0;
        element.isMoving = true;
        info.destCell = targetCell;
        if (!falls) info.velocity = Controller.elemMoveSpeedController.InitialVelocity;
        TakeViews();
        if (!falls || Turns(info.moveEndDirection)) ShowFalling();
        if (!isGenCellArrived) Mask();
        Show(currViewPos + direction * info.lengthLeft);
        info.lengthLeft = 0;
        UpdateNextPos();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        while (element.alternateElement is { } other) GoOnWith(other);
        if (element.isDead) Done();
        else Move(DistanceIn(deltaTime));
    }

    public override string ToString() => nameof(MoveElementCmd);

    protected override void Done()
    {
        isGenCellArrived = true;
        if (element.isDead)
        {
            targetCell.ForbidToReceive();
            Engine.SetCellRecvDelayTime(targetCell, 0);
        }
        else
        {
            Land();
        }
        Unmask();
        base.Done();
    }

    private float DistanceIn(float deltaTime)
    {
        var info = element.moveInfo;
        var before = info.velocity;
        info.velocity = MathF.Min(maxSpeed, before + acceleration * deltaTime);
        return (before + info.velocity) / 2 * deltaTime;
    }

    /// <summary>What is left of the way once the piece has arrived is for its next move.</summary>
    private void Move(float distance)
    {
        while (distance > 0 && !isDone)
        {
            var to = currViewPos + direction * distance;
            var beyond = Vector2.Dot(to - nextPos, direction) / direction.LengthSquared;
            if (beyond < 0)
            {
                ChangePosition(to);
                return;
            }
            if (!ChangePosition(isCrossing ? FarSide() : nextPos)) return;
            UpdateNextPos();
            distance = beyond;
        }
        if (isDone) element.moveInfo.lengthLeft = distance;
    }

    private void UpdateNextPos()
    {
        nextPos = CentreOfElement;
        if (isCrossing)
        {
            isCrossing = false;
            return;
        }
        if (genCell is null && CellOfElement == targetCell)
        {
            Done();
            return;
        }
        nextPos += direction;
        if (direction.X != 0 && direction.Y != 0) return;
        if (genCell is not null)
        {
            if (nextPos == new Vector2(genCell.col, genCell.row)) genCell = null;
            return;
        }
        isGenCellArrived = true;
        if (!LeavesThroughFloor()) return;
        isCrossing = true;
        nextPos -= direction / 2;
        Mask();
    }

    private bool LeavesThroughFloor() =>
        CellOfElement is { isInTeleporter: true } || grid.GetCellByDirection(element.row, element.col, direction) is { isShaft: true };

    /// <summary>Where pieces come out of a portal or shafts.</summary>
    private Vector2 FarSide()
    {
        var into = targetCell.inDirection != Vector2.Zero ? targetCell.inDirection : targetCell.direction;
        return new Vector2(targetCell.col, targetCell.row) - into * NearlyHalf;
    }

    /// <summary>A piece belongs to the next cell from halfway on, and never before that is free.</summary>
    private bool ChangePosition(Vector2 to)
    {
        var (row, col) = (Nearest(to.Y), Nearest(to.X));
        if ((row != element.row || col != element.col) && !TryEnter(row, col)) return false;
        Show(to);
        return true;
    }

    private static int Nearest(float place) => (int)MathF.Round(place, MidpointRounding.AwayFromZero);

    private bool TryEnter(int row, int col)
    {
        if (genCell is null)
        {
            var cell = grid.GetCellAt(row, col);
            if (cell?.element is { isDead: false } ahead && ahead != element)
            {
                element.moveInfo.velocity = MathF.Min(element.moveInfo.velocity, ahead.moveInfo.velocity);
                return false;
            }
            Leave(CellOfElement);
            Enter(cell);
        }
        element.SetPosition(row, col);
        obstacle?.SetPosition(row, col);
        return true;
    }

    private void Leave(CellModel? cell)
    {
        if (cell is null || cell.element != element) return;
        cell.element = null;
        if (obstacle is not null && cell.obstacle == obstacle) cell.obstacle = null;
        TakeSoundOf(cell);
    }

    private void Enter(CellModel? cell)
    {
        if (cell is null) return;
        cell.element = element;
        if (obstacle is { isDead: false }) cell.obstacle = obstacle;
        TakeSoundOf(cell);
    }

    /// <summary>A piece that falls into a cell which has just become empty is heard when it lands.</summary>
    private void TakeSoundOf(CellModel cell)
    {
        element.soundFlag |= cell.hasSoundFlag;
        cell.hasSoundFlag = false;
    }

    private void Land()
    {
        element.isMoving = false;
        targetCell.AddElement(element);
        element.UpdateMinPosWeight(targetCell);
        if (element is { isGift: true, willElimGift: true } && Controller.level.GenerateGiftElement() is { } content) Unwrap(content);
        element.moveInfo.moveEndDirection = direction;
        Engine.OnElementMoveDone(element, direction);
    }

    private void Unwrap(ElementModel content)
    {
        Engine.ReplaceElement(element, content, true, true);
        element = content;
        TakeViews();
        elemView?.ShowBombAnim();
    }
}
