namespace Velvet.GridCore;

/// <summary>
/// What acts when the board rests after a move: one thing after another, and each once a round. The first one that starts something ends the check, which goes
/// on behind it when the board rests again.
/// </summary>
public sealed partial class Engine
{
    public bool CheckRoundEndTasks() =>
        First(ref round.isClimberMoved) && MoveClimbers()
        || First(ref round.isConveyorMoved) && ConveyorsRun()
        || First(ref round.isDyeRugsTakEffect) && DyeRugsTakeEffect()
        || First(ref round.isAlternaterChanged) && ChangeAlternater()
        || First(ref round.isLittleMushroomGrowuped) && LittleMushroomGrowUp()
        || First(ref round.isBubbleMoved) && BreakBubbles()
        || !round.isCottonEliminated && First(ref round.isCottonSprawled) && SprawlCottonCandy()
        || !round.isClockChecked && TryTriggerClockCountDown()
        || First(ref round.isCuckooClockCountDown) && TryTriggerCuckooClockCountDown()
        || First(ref round.isTelephoneRinged) && TryRingNextTelephone()
        || First(ref round.isCurtainSwitched) && TrySwitchCurtains()
        || First(ref round.isClimberGenerated) && GenerateClimbers();

    /// <summary>After a booster only telephones act.</summary>
    public bool CheckRoundEndTasksUseProp() =>
        First(ref round.isTelephoneRinged) && board.telephoneCurrent?.Value.isDead == true && TryRingNextTelephone();

    public bool TryTriggerClockCountDown()
    {
        round.isClockChecked = true;
        // No clock ends a level that the robot only walks through.
        if (LevelRobot.IsSimulating()) return false;
        return Start(GetActiveCells(board, static cell => cell is { element.type: ElementType.Clock, HasChain: false }, false, int.MaxValue),
            static clocks => new CountDownClockCmd(clocks, -1));
    }

    /// <summary>Alarm clocks gain the moves that were bought, and do not count this round.</summary>
    public bool TryTriggerClockCountUp(int value)
    {
        round.isClockChecked = true;
        if (!Start(CellsWith(ElementType.Clock), clocks => new CountUpClockCmd(clocks, value))) return false;
        isStable = false;
        return true;
    }

    /// <summary>Cuckoo clocks that are half open close again, one round later.</summary>
    public bool TryTriggerCuckooClockCountDown()
    {
        var closing = new List<CellModel>();
        foreach (var cell in CellsWith(ElementType.CuckooClock) ?? [])
        {
            var clock = cell.element!;
            if (clock.recoverHp) closing.Add(cell);
            clock.recoverHp = !clock.recoverHp && clock.hp == 1;
        }
        if (closing.Count == 0) return false;
        commander.AddCommand(new ResetCuckooClockCmd(closing));
        return true;
    }

    public bool TryRingNextTelephone()
    {
        if (board.telephoneSorted.Count < 2) return false;
        commander.AddCommand(new RingNextTelephoneCmd());
        return true;
    }

    public bool TrySwitchCurtains()
    {
        var curtains = board.AllCells().Where(static cell => cell.isCellInCurtainLeftCornor).Select(static cell => cell.Curtain!).ToList();
        if (curtains.Count == 0) return false;
        commander.AddCommand(new CurtainSwitchCmd(curtains));
        return true;
    }

    /// <summary>Dyes what lies on rugs. True wherever there are rugs, even if none of them has anything to dye.</summary>
    public bool DyeRugsTakeEffect()
    {
        var rugs = GetActiveCells(board, CellModel.VerifyHasDyeRug, false, int.MaxValue) ?? [];
        foreach (var cell in rugs)
        {
            if (!cell.HasObstacle() && cell.element?.CanDyeing() == true) commander.AddCommand(new DyeRugTakeEffectCmd(cell));
        }
        return rugs.Length > 0;
    }

    public bool ChangeAlternater() => Start(CellsWith(ElementType.Alternater), static cells => new SwitchAlternaterStateCmd(cells));

    public void ObstacleDisappear(CellModel cell)
    {
        if (cell.obstacle is not { } obstacle) return;
        cell.RemoveObstacle();
        obstacle.hp = 0;
        commander.AddCommand(new ObstacleDisappearCmd(obstacle));
    }

    private static bool First(ref bool isDone)
    {
        if (isDone) return false;
        isDone = true;
        return true;
    }

    private CellModel[]? CellsWith(ElementType type) => GetActiveCells(board, type, ElementColor.None, false, int.MaxValue);

    private bool Start(CellModel[]? cells, Func<CellModel[], BaseCommand> command)
    {
        if (cells is null) return false;
        commander.AddCommand(command(cells));
        return true;
    }

    /// <summary>Mushrooms that are full-grown now may match when the board is looked at again.</summary>
    private bool LittleMushroomGrowUp()
    {
        var mushrooms = board.GetAllLittleMushroomModels();
        foreach (var mushroom in mushrooms)
        {
            mushroom.subType--;
            currGridView?.GetElement(mushroom)?.UpdateView();
        }
        return mushrooms.Count > 0;
    }

    /// <summary>Bubbles that have risen to the top of what is shown burst.</summary>
    private bool BreakBubbles()
    {
        var isAnyLeft = false;
        foreach (var cell in GetActiveCells(board, static cell => cell.HasBubble, false, int.MaxValue) ?? [])
        {
            if (board.IsActiveCell(cell.prev)) isAnyLeft = true;
            else ObstacleDisappear(cell);
        }
        return isAnyLeft;
    }
}
