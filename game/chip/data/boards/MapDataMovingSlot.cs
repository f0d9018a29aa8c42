namespace Velvet.ChipCore;

/// <summary>A part of the board that slides to and fro between two places, both given by their upper left cell.</summary>
public sealed class MapDataMovingSlot(int startX, int startY, int targetX, int targetY, int width, int height) : MapDataMovableSlots
{
    public int startX = startX;
    public int startY = startY;
    public int targetX = targetX;
    public int targetY = targetY;
    public int width = width;
    public int height = height;

    /// <summary>It stands at its target and goes back next.</summary>
    public bool isMoveReverse { get; set; }

    public override void InitForGamePlay()
    {
        base.InitForGamePlay();
        isMoveReverse = false;
    }

    /// <summary>Whether it takes a cell when it stands at its target.</summary>
    public bool CoversTarget(int x, int y) => IsWithin(x, y, targetX, targetY, width, height);

    public override void MoveEndGamePlay() => isMoveReverse = !isMoveReverse;

    public override bool Covers(int x, int y) =>
        isMoveReverse ? CoversTarget(x, y) : IsWithin(x, y, startX, startY, width, height);

    public override string GetJsonFormat() => $"{startX}{startY}{targetX}{targetY}:{width}{height}";
}
