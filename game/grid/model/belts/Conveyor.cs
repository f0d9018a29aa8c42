namespace Velvet.GridCore;

/// <summary>A piece of a conveyor belt under a cell.</summary>
public sealed class Conveyor(ConveyorConfig config)
{
    /// <summary>The number of its belt; -1 until it belongs to one.</summary>
    public int id { get; set; } = -1;
    public GridPosition pos { get; private set; }

    /// <summary>The way in which things leave the cell.</summary>
    public Vector2 outDirection { get; } = config.outDirection;
    public Vector2 inDirection { get; } = config.inDirection;
    public int teleInId { get; } = config.teleInId;
    public int teleOutId { get; } = config.teleOutId;

    public bool isTeleIn => teleInId > 0;
    public bool isTeleOut => teleOutId > 0;
    public bool HasTele => isTeleIn || isTeleOut;

    /// <summary>It passes under the belt beside it.</summary>
    public bool isLowered { get; set; }

    public bool isTurn => outDirection != inDirection;
    public bool isClockWise => outDirection.X * inDirection.Y - outDirection.Y * inDirection.X > 0;

    /// <summary>The name of what shows a straight or a turning piece.</summary>
    public static string GetConveyorViewResource(bool isConveyorTurn) => isConveyorTurn ? "ConveyorTurn" : "ConveyorForward";

    public void SetPosition(int row, int col) => pos = new(row, col);

    public override string ToString() => $"[Conveyor: outd:{outDirection} ind:{inDirection} teleId:{teleInId}]";
}
