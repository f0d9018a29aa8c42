/*
 * Runs a line blast outward from a centre cell along up to four rays, one cell per step. Start
 * opens the rays for the directions that _bombType asks for and either shows the blast or sets a
 * delay for the mirror colour. Update first uses up that delay, then calls ElimCurrStep for the
 * steps that are due, and calls Done when each ray has ended and the effect time is over. A
 * subclass may change the type and colours after construction, as long as it does so before this
 * Start runs.
 */
namespace Velvet.GridCore;

/// <summary>A line bomb sweeps its row, its column or both, cell by cell, until something blocks it.</summary>
public class ElimStripedCmd : BaseCommand
{
    /// <summary>A magic mirror shines before it goes off.</summary>
    public static readonly float MAGIC_MIRROR_DELAY = 0.35f;

    private const float CloseTime = 0.4f;
    private const float ShakeSize = 0.2f;
    private const float ShakeTime = 0.2f;

    private static readonly Vector2[] AboveAndBelow = [new(0, 1), new(0, -1)];
    private static readonly Vector2[] LeftAndRight = [new(1, 0), new(-1, 0)];

    protected readonly Grid? _gridView = GridView;
    protected readonly ElementModel? _element;
    protected readonly Element? _view;
    protected readonly int _row;
    protected readonly int _col;

    protected BombType _bombType;
    protected ElementColor _hColor;
    protected ElementColor _vColor;
    protected float _timeCount;

    private readonly GridModel gridModel = Controller.level.currGrid;
    private readonly CellModel? jamSource;
    private readonly BlastRay left = new(Direction.Left);
    private readonly BlastRay right = new(Direction.Right);
    private readonly BlastRay down = new(Direction.Down);
    private readonly BlastRay up = new(Direction.Up);
    private int elimStep;
    private bool isCentreHit;

    /// <summary>Seconds until the blast shows; below 0 it has begun.</summary>
    private float bombEffectDelay;

    /// <summary>A blast without a bomb.</summary>
    public ElimStripedCmd(int row, int col, BombType bombType, ElementColor bombColor, CellModel? jamSourceCell)
    {
        (_row, _col, _bombType, _hColor, _vColor) = (row, col, bombType, bombColor, bombColor);
        // A given cell counts only if it holds jam; otherwise, and for a real bomb, which passes
        // null, the centre cell is the source.
        jamSource = jamSourceCell is { hasJam: true } ? jamSourceCell : gridModel.GetCellAt(row, col);
    }

    public ElimStripedCmd(ElementModel element) : this(element.row, element.col, (BombType)element.subType, element.color, null) =>
        (_element, _view) = (element, _gridView?.GetElement(element));

    private bool SweepsRow => _bombType is BombType.Horizontal or BombType.Cross;
    private bool SweepsColumn => _bombType is BombType.Vertical or BombType.Cross;
    /// <summary>
    /// Needs all four, so a ray that the type does not use must already be done after its Begin.
    /// </summary>
    private bool IsSwept => left.IsDone && right.IsDone && down.IsDone && up.IsDone;

    /// <summary>An obstacle held the bomb: it blasts all the same, and stays as a jelly.</summary>
    private bool IsSpared => _element is { notElim: true };

    public override void Start()
    {
        (_timeCount, elimStep, isCentreHit) = (0, 0, false);
        if (_bombType is BombType.Horizontal or BombType.Vertical) GlobalEventObserver.InvokeRocketEvent(SweepsRow);
        left.Begin(jamSource, SweepsRow);
        right.Begin(jamSource, SweepsRow);
        down.Begin(jamSource, SweepsColumn);
        up.Begin(jamSource, SweepsColumn);
        if (_hColor == ElementColor.MagicMirror)
        {
            bombEffectDelay = MAGIC_MIRROR_DELAY;
            if (_element is { isDead: true } && _view != null) _view.UpdateAnimSkin("FireworkPillows_eliminate", false, 0);
            return;
        }
        bombEffectDelay = -1;
        if (_view != null && !IsSpared) _view.SwellAway();
        PlayBombEffect();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (bombEffectDelay > 0)
        {
            bombEffectDelay -= deltaTime;
            // The sweep itself waits for the next Update, and its clock has not moved during the
            // delay.
            if (bombEffectDelay <= 0) PlayBombEffect();
            return;
        }
        _timeCount += deltaTime;
        while (!IsSwept && elimStep < (int)(_timeCount * GameConfig.STRIPED_EXPLODE_SPEED) + 1) ElimCurrStep();
        if (IsSwept && _timeCount >= GameConfig.STRIPED_EXPLODE_TIME) Done();
    }

    protected override void Done()
    {
        Controller.levelLog.bombExplode++;
        if (IsSpared) BecomeJelly(_element!);
        else _gridView?.DestroyItem(_view, true);
        base.Done();
    }

    private static void BecomeJelly(ElementModel element)
    {
        // The flag goes first, so the element is no longer marked when ReplaceElement gets it.
        element.notElim = false;
        Engine.ReplaceElement(element, ElementModel.CreateJelly(element.color), true, true);
    }

    private void PlayBombEffect()
    {
        var madeByColorBomb = _bombType != BombType.Cross && _element is { isMadeByRainbow: true };
        if (SweepsRow) Effects?.ShowHBombEffect(_hColor, _row, _col, 1, madeByColorBomb);
        if (SweepsColumn) Effects?.ShowVBombEffect(_vColor, _row, _col, 1, madeByColorBomb);
        if (_bombType == BombType.Cross) Sound?.CrossBombExplode();
        else Sound?.StripedBombExplode();
    }

    private void ElimCurrStep()
    {
        Sweep(left, right);
        Sweep(down, up);
        Engine.StartSideEliminate();
        Engine.StartSideShake();
        elimStep++;
    }

    /// <summary>The centre belongs to the first of two opposite directions.</summary>
    private void Sweep(BlastRay first, BlastRay second)
    {
        Advance(first, elimStep == 0);
        // The first ray has hit the centre and the border on its own side, so at step 0 only the
        // border on the other side is left. If the centre stopped the first ray, that border is
        // not hit; the second ray starts at step 1.
        if (elimStep > 0) Advance(second, false);
        else if (!first.IsDone) HitBorder(_row, _col, second.Side);
    }

    private void Advance(BlastRay ray, bool isCentre)
    {
        if (ray.IsDone) return;
        // One of a ray's two steps is 0, so it keeps to its row or column: from row 4, column 4,
        // the left ray reaches row 4, column 2 at step 2.
        var (row, col) = (_row + ray.RowStep * elimStep, _col + ray.ColStep * elimStep);
        if (!gridModel.activeRange.Contains(row, col))
        {
            ray.IsDone = true;
            return;
        }
        if (!isCentre) ray.MoveJamSource(gridModel.GetCellAt(row - ray.RowStep, col - ray.ColStep));
        if (HitCell(row, col, ray, isCentre)) HitBorder(row, col, ray.Side);
        else ray.IsDone = true;
    }

    /// <summary>Whether the blast goes on behind the cell.</summary>
    private bool HitCell(int row, int col, BlastRay ray, bool isCentre)
    {
        // A gap in the board does not stop the ray. For a cross, left and down both arrive at the
        // centre in step 0; the second one finds it already hit and passes over it.
        if (gridModel.GetCellAt(row, col) is not { } cell || isCentre && isCentreHit) return true;
        isCentreHit |= isCentre;
        // Read before EliminateCell, which may change the cell.
        var blocks = cell.isBlockStripedBomb;
        Engine.TryAddSideShake(cell.pos, ray.RowStep == 0 ? AboveAndBelow : LeftAndRight, ShakeSize, ShakeTime);
        // A spared bomb's own cell is not cleared here, so the element is left for Done to turn
        // into a jelly.
        if (!isCentre || !IsSpared)
        {
            Engine.EliminateCell(cell, ElimSource.Bomb, false, ray.JamSource, null);
            Engine.SetCellRecvDelayTime(cell, CloseTime);
        }
        return !blocks;
    }

    private void HitBorder(int row, int col, Direction side) => Engine.EliminateBorder(gridModel.GetBorder(row, col, side));
}
