/*
 * Turns a board back into the texts that the readers of this class take. For the cells,
 * GetBoardJsonFormat asks GetSlotInfoJsonFormat for one after the other; WordsOf yields the words,
 * with the first from BaseOf and the direction from DirectionOf. The chips must still be numbered
 * as in levels, colours from 1 on: after FirstChipGeneration the first colour is 0 and would come
 * out as a random chip. Nothing here changes the board.
 */
namespace Velvet.ChipCore;

/// <summary>Writes a board down as the board table holds it.</summary>
public sealed partial class MapBoardData
{
    /// <summary>All cells, the lowest row first.</summary>
    public string GetBoardJsonFormat(GoalTarget goalTarget) =>
        string.Join(',', Enumerable.Range(0, Cells).Select(cell => GetSlotInfoJsonFormat(cell % width, cell / width, goalTarget)));

    public string GetSlotInfoJsonFormat(int x, int y, GoalTarget goalTarget) => string.Join(':', WordsOf(x, y, goalTarget));

    public string GetRoadJsonFormat() => $"{gateEnterX}{gateEnterY}:{gateExitX}{gateExitY}";
    public string GetDropBlockProbJsonFormat() => string.Join(',', dropBlockProb);

    public string GetGeneratorDropJsonFormat() =>
        string.Join(',', dicGeneratorDropBlock.Values.Select(static generator => generator.GetJsonFormat()).Where(static list => list != ""));

    public string GetGeneratorSpecialDropJsonFormat() =>
        string.Join(',', dicGeneratorSpecialDropBlock.Values.Select(static generator => generator.GetJsonFormat()));
    public string GetMovingJsonFormat() => string.Join(',', listMovingSlot.Select(static slot => slot.GetJsonFormat()));
    public string GetRotaitonJsonFormat() => string.Join(',', listRotationSlot.Select(static slot => slot.GetJsonFormat()));

    public string GetMapParamJsonFormat() =>
        tutorial1X == -1 || tutorial1Y == -1 || tutorial2X == -1 || tutorial2Y == -1 ? "" : $"Tutorial:{tutorial1X},{tutorial1Y},{tutorial2X},{tutorial2Y}";

    /// <summary>The words of a cell in their order; of a missing one only what lies on its floor.</summary>
    private IEnumerable<string> WordsOf(int x, int y, GoalTarget goalTarget)
    {
        var exists = slots[x, y];
        yield return exists ? BaseOf(x, y) : "0";
        if (exists)
        {
            // Has to follow the first word directly, because ReadBase takes the order from
            // words[1].
            if (MapData.IsNumberChocolate(blocks[x, y])) yield return $"{inOrder[x, y]}";
            // ReadBase takes no numbers from a pastry bag, so the cell begins with "E" and this
            // word, read by ReadBlock, brings both block and numbers.
            if (blocks[x, y] == IBlockType.PastryBag) yield return $"{MapData.GetBlockJsonFormat(IBlockType.PastryBag)}.{param1[x, y]}.{param2[x, y]}";
            if (dicGeneratorSpecialDropBlock.ContainsKey(new(x, y))) yield return "GS";
            else if (dicGeneratorDropBlock.ContainsKey(new(x, y))) yield return "G";
            // An empty word must not get out, as ReadCell throws on one.
            if (DirectionOf(x, y) is var direction and not "") yield return direction;
            if (blocks[x, y] == IBlockType.ChocolateJail) yield return MapData.GetBlockJsonFormat(IBlockType.ChocolateJail);
            var size = rescueGinerManSize[x, y];
            if (size != RescueGingerManSize.Null) yield return $"RB{Utils.GetRescueGingerManSizeWidth(size)}{Utils.GetRescueGingerManSizeHeight(size)}";
        }
        if (rockCandyTile[x, y] > 0) yield return $"B{rockCandyTile[x, y]}";
        if (jellyTile[x, y]) yield return "J";
        if (milkTile[x, y]) yield return "MK";
        if (exists)
        {
            // With other goals these marks are not written. On a cell with both, the generator
            // wins.
            if (goalTarget is GoalTarget.BringDown or GoalTarget.CollectCracker)
            {
                if (bringDownGenerator[x, y]) yield return "BDS";
                else if (bringDownGoal[x, y]) yield return "BDE";
            }
            // The picture takes two digits, as ReadRail looks for it only in words of eight
            // characters: column 4, row 5, picture 7 give "RAIL4507".
            if (dicRailNextPosition.TryGetValue(new(x, y), out var next))
                yield return $"RAIL{next.x}{next.y}{(railImage[x, y] > 0 ? $"{railImage[x, y]:00}" : "")}";
            if (safeObsSlot[x, y]) yield return "SAFE";
            if (tunnel[x, y] > 0) yield return $"TN{tunnel[x, y]}";
            // Undoes SetTeleport: column 4, row 5 is stored as 4 * 12 + 5 + 1 = 54, and 53 / 12 =
            // 4 with 5 left over gives "TP45".
            if (teleport[x, y] > 0) yield return $"TP{(teleport[x, y] - 1) / TeleportColumn}{(teleport[x, y] - 1) % TeleportColumn}";
            if (ribbon[x, y] > 0) yield return $"RBN{ribbon[x, y]:00}{(knot[x, y] > 0 ? $".{knot[x, y]}" : "")}";
            if (yarn[x, y]) yield return $"YARN{(clothButton[x, y] > 0 ? $".{clothButton[x, y]}" : "")}";
        }
        if (wallsH[x, y]) yield return "WH";
        if (wallsV[x, y]) yield return "WV";
    }

    /// <summary>What stands on the cell, or else its chip. The numbers of a pastry bag follow in a word of their own.</summary>
    private string BaseOf(int x, int y)
    {
        var block = blocks[x, y];
        if (block == IBlockType.PastryBag) return "E";
        // A block that shares its cell with a chip is passed over, so that the chip becomes the
        // first word.
        if (!MapData.IsBlockTypeIncludingChip(block) && MapData.GetBlockJsonFormat(block) is var standing and not "") return standing;
        if (chips[x, y] > 0 || powerUps[x, y] != Powerup.None) return MapData.GetChipJsonFormat(MapData.GetChipTypeFromPower(powerUps[x, y]), chips[x, y]);
        // Here 0 is a random chip. ReadBase does nothing on "R", so the cell keeps its 0 when read
        // again.
        return chips[x, y] == -1 ? "E" : "R";
    }

    /// <summary>
    /// Downwards is the default and is written only with a lock, as "DDL". The lock has to be a
    /// third letter, since "DL" alone means left.
    /// </summary>
    private string DirectionOf(int x, int y)
    {
        var direction = dropDirection[x, y] switch
        {
            DropDirection.Right => "DR",
            DropDirection.Up => "DU",
            DropDirection.Left => "DL",
            _ => dropLock[x, y] ? "DD" : "",
        };
        return dropLock[x, y] ? direction + "L" : direction;
    }
}
