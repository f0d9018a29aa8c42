/*
 * Marks a lamp that survives its hit as invincible. When that leaves no active lamp without the
 * mark, this command schedules them by their distance from its own lamp, and Update puts each one
 * out as its time passes. If the lamp is dead or others are still unlit, nothing is scheduled, end
 * stays 0 and the first Update finishes.
 */
namespace Velvet.GridCore;

/// <summary>A lamp lights up. Once all of them shine they go together, the nearest first.</summary>
public sealed class ElimLampCmd(ElementModel element) : BaseCommand
{
    private const float TimeBeforeFirst = 0.6f;
    private const float TimeBetweenRings = 0.05f;
    private const float TimeAfterLast = 0.5f;

    private readonly Element? view = GridView?.GetElement(element);

    /// <summary>The lamps that go, with their time.</summary>
    private readonly List<(CellModel Cell, float Time)> lamps = [];
    private float timeCount;
    private float end;

    public override void Start()
    {
        if (view != null && element.hp != element.lastHp) view.OnHPChange();
        if (element.isDead)
        {
            Engine.SetCellRecvDelayTime(element.range, GameConfig.ELIMINATE_TIME);
            return;
        }
        element.isInvincible = true;
        var cells = GridCore.Engine.GetActiveCells(Controller.level.currGrid, ElementType.Lamp, ElementColor.None, false, int.MaxValue) ?? [];
        if (Array.TrueForAll(cells, static cell => cell.element!.isInvincible)) Collect(cells);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        var before = timeCount;
        timeCount += deltaTime;
        foreach (var (cell, time) in lamps)
        {
            // The window includes its start but not its end, so successive updates share no
            // moment: each lamp goes once, even when a long update spans several rings.
            if (time >= before && time < timeCount) PutOut(cell);
        }
        if (timeCount >= end) Done();
    }

    private void Collect(CellModel[] cells)
    {
        Sound?.PlayLampSound(SoundManager_N.LampSoundType.ClearAndCollect, TimeBeforeFirst);
        foreach (var cell in cells)
        {
            // A diagonal step counts as one: a lamp 2 rows and 3 columns away is in ring 3 and
            // goes at 0.6 + 0.05 * 3 = 0.75 s.
            var ring = Math.Max(Math.Abs(cell.row - element.row), Math.Abs(cell.col - element.col));
            lamps.Add((cell, TimeBeforeFirst + TimeBetweenRings * ring));
        }
        end = lamps.Max(static lamp => lamp.Time) + TimeAfterLast;
    }

    private static void PutOut(CellModel cell)
    {
        // The cell may have changed since it was scheduled, so its element is checked again.
        if (cell.element is not { type: ElementType.Lamp } lamp) return;
        lamp.isInvincible = false;
        Engine.EliminateCell(cell, ElimSource.Undefined, false, null, null);
    }
}
