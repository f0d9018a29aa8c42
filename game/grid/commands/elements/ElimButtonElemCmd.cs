/*
 * Bursts a dead button's sewn neighbours wave by wave, or only shakes the threads if the button
 * survives the hit. FindWaves gathers the buttons of the same subType, locks them to this one and
 * sorts them by distance. Update takes a wave from the end of the list after each interval, and
 * the threads of a wave break one interval before it bursts. With no waves, as for a surviving
 * button, the first Update ends the command.
 */
namespace Velvet.GridCore;

/// <summary>Buttons that are sewn together burst in waves around the one that came off.</summary>
public sealed partial class ElimButtonElemCmd : ElimElementCmd
{
    private const float ButtonCellRecv = 0.5f;
    private const float BoomInterval = 0.17f;

    private readonly GridModel gridModel = Controller.level.currGrid;

    /// <summary>The cells of each wave, the nearest last.</summary>
    private readonly List<CellModel[]> waves = [];
    private float timeCount;

    public ElimButtonElemCmd(ElementModel element, int targetIndex) : base(element, targetIndex) { }

    public override void Start()
    {
        if (!_element.isDead)
        {
            base.Start();
            ShakeThreads();
            return;
        }
        Engine.SetCellRecvDelayTime(_element.range, ButtonCellRecv);
        if (_view != null) _view.OnHPChange();
        FindWaves();
        if (waves.Count > 0) BreakThreads(waves[^1]);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (waves.Count == 0)
        {
            Done();
            return;
        }
        timeCount += deltaTime;
        if (timeCount <= BoomInterval) return;
        timeCount = 0;
        // The last wave bursts now and the one before it is next, so its threads get a head start
        // of 0.17 seconds. Start has done the same for the first wave.
        if (waves.Count > 1) BreakThreads(waves[^2]);
        foreach (var cell in waves[^1]) Burst(cell);
        waves.RemoveAt(waves.Count - 1);
    }

    public override string ToString() => "[ElimButtonElemCmd]";

    /// <summary>Nothing else hits them until it is their turn.</summary>
    private void FindWaves()
    {
        var cells = Engine.GetActiveCells(gridModel, IsSewnToThis, false, int.MaxValue) ?? [];
        foreach (var cell in cells) cell.element!.elimLocker = _element;
        // Cells at one distance form one wave. Distances 1, 2 and 3 are stored as 3, 2, 1, so the
        // nearest is waves[^1] and removing from the end shifts nothing.
        waves.AddRange(cells.GroupBy(cell => _element.position.DistanceTo(cell.row, cell.col))
            .OrderByDescending(static wave => wave.Key).Select(static wave => wave.ToArray()));
    }

    private bool IsSewnToThis(CellModel cell) =>
        !cell.HasObstacle() && cell.element is { isButton: true, isElimLocked: false } button && button.subType == _element.subType;

    private void Burst(CellModel cell)
    {
        // The cell may have been emptied since the waves were found.
        if (cell.element is not { } button) return;
        var hp = button.hp;
        button.elimLocker = null;
        // The lock is lifted and hp set to 1 before the hit, however much was left. The old number
        // goes into lastHp before the view hears of the change: a button that had 3 leaves 3
        // there, not 1.
        button.hp = 1;
        Engine.EliminateCell(cell, ElimSource.Undefined, true, null, null);
        Engine.SetCellRecvDelayTime(cell, ButtonCellRecv);
        button.lastHp = hp;
        GridView?.GetElement(button)?.OnHPChange();
    }
}
