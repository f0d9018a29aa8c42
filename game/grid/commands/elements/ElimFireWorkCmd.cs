/*
 * Shows each hit on a candelabra, and once it is dead sends up to three flames at other pieces.
 * Update then goes through timed phases: 0.8 seconds of Striking, 0.1 of Launching and 1.1 of
 * Flying, after which the targets are hit and the command ends. Launch picks the targets from the
 * cells that pass the filter, ranked with the finders. The static Targets is shared between these
 * commands: a cell is marked at launch and released on landing.
 */
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Each hit lights a candle of a candelabra. Once all are lit, their flames fly to what is wanted most.</summary>
public sealed class ElimFireWorkCmd : ElimElementCmd
{
    private const int DefaultMissileNum = 3;
    private const float StrikeTime = 0.8f;
    private const float LaunchTime = 0.1f;
    private const float FlightTime = 1.1f;
    private const string Particles = "Effects/Particle/Candlelabra/";

    /// <summary>
    /// One for all commands of this class, so it outlives each of them; ClearMarkedCells empties
    /// it.
    /// </summary>
    private static readonly FlightTargets Targets = new();

    private readonly GridModel gridModel = Controller.level.currGrid;
    private readonly List<TargetFinder> finders;
    private readonly List<CellModel> targets = [];
    private Phase phase;
    private float timeLeft;

    public ElimFireWorkCmd(ElementModel element, int targetIndex, List<TargetFinder> finders) : base(element, targetIndex) => this.finders = finders;

    private enum Phase
    {
        /// <summary>It has some hits left.</summary>
        Surviving,
        Striking,
        Launching,
        Flying,
    }

    public static void ClearMarkedCells() => Targets.Clear();

    public override void Start()
    {
        base.Start();
        // A candelabra with hits left stays in Surviving with no time to wait, so its first Update
        // falls through to Done.
        if (_element.isDead) Enter(Phase.Striking, StrikeTime);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeLeft -= deltaTime;
        if (timeLeft > 0) return;
        switch (phase)
        {
            case Phase.Striking:
                Effects?.ShowEffectAndDestroy(Particles + "candlelabra_break", _element.row, _element.col, 0, 1);
                Enter(Phase.Launching, LaunchTime);
                return;
            // Launch does its work inside the condition. When it finds no cells it returns false,
            // no case matches and the command ends without a flight.
            case Phase.Launching when Launch():
                Enter(Phase.Flying, FlightTime);
                return;
            case Phase.Flying:
                // The aim is worked out before the hit, while the target's piece can still tell
                // its size.
                foreach (var target in targets) OnMissileArrived(target, AimAt(target));
                break;
        }
        Done();
    }

    /// <summary>An obstacle alone decides for its cell.</summary>
    public static bool VerifyFireWorkTargetFilter(CellModel cell)
    {
        // A living obstacle gives the answer even when it is no, and the piece under it is not
        // asked. A dead one counts as none, and the element decides.
        if (cell.obstacle is { isDead: false } obstacle) return obstacle is { isElimByBomb: true, isInvincible: false };
        return cell.element is { isDead: false, isElimLocked: false, isReadyToTrigger: false, isInvincible: false } element
            && (element.isElimByBomb || element.isElimByFireWork);
    }

    /// <summary>A large piece is aimed at in its middle.</summary>
    private static Vector2 AimAt(CellModel target) => target.element is { isRanged: true } large
        ? new(large.col + (large.colSpan - 1) / 2f, large.row + (large.rowSpan - 1) / 2f)
        : new(target.col, target.row);

    private void Enter(Phase phase, float seconds) => (this.phase, timeLeft) = (phase, seconds);

    /// <summary>One flame for each piece, however many cells it covers.</summary>
    private bool Launch()
    {
        if (Engine.GetActiveCells(gridModel, VerifyFireWorkTargetFilter, true, int.MaxValue) is not { } cells) return false;
        // Doubles go before the three are taken: a piece that covers four cells uses up one flame,
        // and the other two go to other pieces. With fewer pieces fewer flames fly.
        targets.AddRange(Targets.Rank(cells, finders, null).DistinctBy(static cell => cell.element).Take(DefaultMissileNum));
        foreach (var target in targets)
        {
            Targets.Mark(target);
            // A piece of two by two cells at column 3 and row 5 is aimed at 3.5 and 5.5.
            ShowFlight(AimAt(target));
        }
        Sound?.PlayCandelabraSound(SoundManager_N.CandelabraSoundType.Fire);
        return true;
    }

    private void OnMissileArrived(CellModel target, Vector2 aim)
    {
        // The mark goes before the hit, so it is gone by the time the engine acts on the cell.
        Targets.Land(target);
        Effects?.ShowEffectAndDestroy(Particles + "candlelabra_arrived", aim.X, aim.Y, 0, 1);
        Engine.EliminateCell(target, ElimSource.FireWork, false, null, null);
        Engine.StartSideEliminate();
    }

    private void ShowFlight(Vector2 aim)
    {
        if (Effects is not { } effects || AssetUtility.InstantiatePrefab(Particles + "candlelabra_flying") is not { } flame) return;
        flame.Transform.HangIn(effects.gridEffectsHolder, new(_element.col, _element.row, 0));
        // The flame hangs at the candelabra, so the curve gets the way and not the goal: from
        // column 2, row 1 to column 5, row 3 it is 3 and 2.
        var flight = new AnimCurveInfo(flame, aim.X - _element.col, aim.Y - _element.row, 0, 0, FlightTime)
        {
            endCallBack = () => AssetUtility.PoolDestroy(flame, 0.5f),
        };
        AnimCurveManager.current?.CurveFlyTo(flight, "CandlelabraCurue");
    }
}
