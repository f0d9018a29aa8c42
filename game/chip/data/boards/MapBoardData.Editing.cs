namespace Velvet.ChipCore;

/// <summary>Changes a board cell by cell, as tools do that make levels.</summary>
public sealed partial class MapBoardData
{
    /// <summary>What special generators can drop, in the order of their weights.</summary>
    public static readonly string[] blockListNames =
    [
        "N1", "N2", "N3", "N4", "N5", "N6",
        "N1H", "N2H", "N3H", "N4H", "N5H", "N6H",
        "N1V", "N2V", "N3V", "N4V", "N5V", "N6V",
        "N1B", "N2B", "N3B", "N4B", "N5B", "N6B",
        "N0W", "N0L", "N0R",
    ];

    /// <summary>-1 for a name that special generators do not know.</summary>
    public static int GetGeneratorSpecialBlockIndex(string name) => Array.IndexOf(blockListNames, name);

    /// <summary>Puts a chip onto a cell; what stood there goes, unless it lies over chips.</summary>
    public void SetChip(int x, int y, ChipType type, int color)
    {
        if (type is ChipType.None or ChipType.Empty) (chips[x, y], powerUps[x, y]) = (type == ChipType.None ? 0 : -1, Powerup.None);
        else if (MapData.KindOf(type) is { } kind) (chips[x, y], powerUps[x, y]) = (kind.HasColour ? color : 0, kind.Power);
        if (!MapData.IsBlockTypeIncludingChip(blocks[x, y])) blocks[x, y] = IBlockType.None;
    }

    public void SetBlock(int x, int y, IBlockType type) => blocks[x, y] = type;
    public void SetRescueBear(int x, int y, int width, int height) => rescueGinerManSize[x, y] = Utils.GetRescueGingerManSize(width, height);
    public void RemoveRescueBear(int x, int y) => rescueGinerManSize[x, y] = RescueGingerManSize.Null;

    /// <summary>Sends the chips of a cell on to another one.</summary>
    public void SetTeleport(int x, int y, BoardPosition target) => teleport[x, y] = target.x * TeleportColumn + target.y + 1;

    public void SetRailNextPosition(int x, int y, int nextX, int nextY)
    {
        dicRailNextPosition[new(x, y)] = new(nextX, nextY);
        rail[x, y] = true;
    }

    public void RemoveRail(int x, int y)
    {
        dicRailNextPosition.Remove(new(x, y));
        (rail[x, y], railImage[x, y]) = (false, 0);
    }

    public void AddGeneratorDropList(BoardPosition cell) => dicGeneratorDropBlock.TryAdd(cell, new(cell));
    public void AddGeneratorSpecialDropList(BoardPosition cell) => dicGeneratorSpecialDropBlock.TryAdd(cell, new(cell));
    public void RemoveGeneratorDropList(BoardPosition cell) => dicGeneratorDropBlock.Remove(cell);
    public void RemoveGeneratorSpecialDropList(BoardPosition cell) => dicGeneratorSpecialDropBlock.Remove(cell);

    /// <summary>Sets what a generator drops at its turn; makes the generator when there is none.</summary>
    public void SetGeneratorDropBlock(BoardPosition cell, int index, string token)
    {
        AddGeneratorDropList(cell);
        SetDrop(dicGeneratorDropBlock[cell].dropBlocks[index], token);
    }

    /// <summary>Sets how often a special generator drops a chip; makes the generator when there is none.</summary>
    public void SetGeneratorSpecialDropBlock(BoardPosition cell, int index, string token, int prob)
    {
        AddGeneratorSpecialDropList(cell);
        var drop = dicGeneratorSpecialDropBlock[cell].dropBlocks[index];
        SetDrop(drop, token);
        drop.prob = prob;
    }

    /// <summary>Adds a square that turns, unless one has the same centre.</summary>
    public void AddRotationSlot(bool isGrid, int centerX, int centerY, int size, bool isClockwork)
    {
        if (listRotationSlot.Exists(slot => slot.centerX == centerX && slot.centerY == centerY)) return;
        listRotationSlot.Add(new(centerX, centerY, size, isClockwork) { isGrid = isGrid });
    }

    public void RemoveRotationSlot(int centerX, int centerY) => listRotationSlot.RemoveAll(slot => slot.centerX == centerX && slot.centerY == centerY);
    public void RemoveMovingSlot(int startX, int startY) => listMovingSlot.RemoveAll(slot => slot.startX == startX && slot.startY == startY);
}
