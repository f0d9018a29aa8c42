/*
 * Sets off charged pieces of the board, mostly by queueing commands. Jam jars, popcorn buckets and
 * bubble nozzles are picked by GetWaitingTriggerCells, while lawnmowers and the train have tests
 * of their own. Each trigger method returns a bool that tells its caller whether anything was set
 * going. StartMouseMoveCmd serves MiceHelper, which sets the target cell of a mouse before it
 * calls.
 */
namespace Velvet.GridCore;

/// <summary>What acts as soon as it is charged.</summary>
public sealed partial class Engine
{
    /// <summary>Seconds that jam flies where the level is played without being shown.</summary>
    private const float JamFlightTime = 0.7f;
    private const float BubbleDelay = 0.2f;

    public bool LawnmowersToRun()
    {
        var full = GetActiveCells(board, static cell => cell.element is { type: ElementType.Lawnmower, isInvincible: true }, false, int.MaxValue) ?? [];
        foreach (var cell in full) commander.AddCommand(new DelayElimLawnmower(cell));
        return full.Length > 0;
    }

    public bool TriggerJamJars()
    {
        var isAnySpread = false;
        foreach (var cell in GetWaitingTriggerCells(ElementType.JamJar))
        {
            var jar = cell.element!;
            currGridView?.GetElement(jar)?.ShowTriggerAnim();
            foreach (var target in GetJamJarTargets(cell))
            {
                SprawlJam(target, EffectController.current?.PlayTriggerFlyAnim(jar, target.pos) ?? JamFlightTime);
                isAnySpread = true;
            }
            // A jar without targets is reset as well, but only jam that really spread makes the
            // result true.
            jar.ResetTriggerCD();
        }
        return isAnySpread;
    }

    public bool TriggerPopcorns()
    {
        var full = GetWaitingTriggerCells(ElementType.PopcornBucket);
        if (full.Count == 0) return false;
        // One command takes all the buckets together; their charge is not reset here, as it is for
        // jars and nozzles.
        commander.AddCommand(new TriggerPopcornBucketCmd(full));
        return true;
    }

    /// <summary>No two nozzles aim at one piece. The pipes at the rim blow with them.</summary>
    public bool TriggerBubbleNozzles()
    {
        var nozzles = GetWaitingTriggerCells(ElementType.BubbleNozzle);
        if (nozzles.Count == 0) return false;
        var free = GetActiveCells(board, CellModel.VerifyBubbleWrapped, true, int.MaxValue) ?? [];
        var each = GameConfig.GetSpawnNumber(ElementType.BubbleNozzle);
        for (var i = 0; i < nozzles.Count; i++)
        {
            var nozzle = nozzles[i].element!;
            currGridView?.GetElement(nozzle)?.ShowTriggerAnim();
            // Each nozzle takes its own slice of the free cells, which keeps targets apart. With 7
            // free cells and 3 for each, nozzle 0 gets cells 0 to 2, nozzle 1 gets 3 to 5, nozzle
            // 2 only cell 6, and nozzle 3 none, as 7 > 9 fails.
            if (free.Length > i * each) commander.AddCommand(new SprayBubblesCmd(nozzle, [.. free.Skip(i * each).Take(each)]), BubbleDelay);
            nozzle.ResetTriggerCD();
        }
        foreach (var pipe in board.outBubbleNozzles) currGridView?.GetOutBubbleNozzle(pipe)?.ShowPopAnim();
        return free.Length > 0;
    }

    public bool TryRollToyTrain()
    {
        if (board.trainModel is not { ticketCount: > 0 } train || !train.IsActive()) return false;
        commander.AddCommand(new TrainRollingCmd());
        return true;
    }

    /// <summary>
    /// The list is complete before the first piece acts, so resetting a charge inside a caller's
    /// loop cannot disturb it. The pattern also guarantees an element, on which the callers'
    /// null-forgiving reads rely.
    /// </summary>
    private List<CellModel> GetWaitingTriggerCells(ElementType type) =>
        [.. ActiveCells().Where(cell => cell.element is { isReadyToTrigger: true } trigger && trigger.type == type)];

    /// <summary>A mouse that finds no other box hides where it was.</summary>
    public void StartMouseMoveCmd(MouseModel mouse) =>
        commander.AddCommand(mouse.toCell == mouse.fromCell ? new MouseMoveBackCmd(mouse, miceHelper) : new MouseMoveCmd(mouse, miceHelper));
}
