namespace Velvet.GridCore;

/// <summary>The conveyor belts run once in a round.</summary>
public sealed partial class Engine
{
    /// <summary>Starts all belts that can be seen and that nothing on them stops.</summary>
    public bool ConveyorsRun()
    {
        var running = board.conveyorBelts?.Where(static belt => belt.isActive && !belt.conveyorCells.Exists(static cell => cell.isBlockConveyor)).ToList();
        if (running is not { Count: > 0 }) return false;
        commander.AddCommand(new ConveyorMoveCmd(running), ConveyorMoveCmd.CONVEYOR_MOVE_START_DELAY);
        return true;
    }
}
