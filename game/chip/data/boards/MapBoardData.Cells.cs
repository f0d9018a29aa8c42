namespace Velvet.ChipCore;

/// <summary>
/// Reads cells: "N3H:G:B1" is a yellow line bomb on a generator with rock candy below. The first word is the chip or what stands there,
/// the others may come in any order.
/// </summary>
public sealed partial class MapBoardData
{
    /// <summary>The places that teleports lead to are counted from 1 on, column by column, with gaps.</summary>
    private const int TeleportColumn = 12;

    private const int Cells = MapData.MaxWidth * MapData.MaxHeight;

    /// <summary>Words that mean one thing.</summary>
    private static readonly Dictionary<string, Word> WholeWords = new()
    {
        ["MK"] = static (board, cell, _) => board.milkTile[cell.x, cell.y] = true,
        ["WH"] = static (board, cell, _) => board.wallsH[cell.x, cell.y] = true,
        ["WV"] = static (board, cell, _) => board.wallsV[cell.x, cell.y] = true,
        ["G"] = static (board, cell, _) => board.AddGeneratorDropList(cell),
        ["GS"] = static (board, cell, _) => board.AddGeneratorSpecialDropList(cell),
        ["B1"] = static (board, cell, _) => board.rockCandyTile[cell.x, cell.y] = 1,
        ["B2"] = static (board, cell, _) => board.rockCandyTile[cell.x, cell.y] = 2,
        ["BDS"] = static (board, cell, _) => board.bringDownGenerator[cell.x, cell.y] = true,
        ["BDE"] = static (board, cell, _) => board.bringDownGoal[cell.x, cell.y] = true,
    };

    /// <summary>Words that go on after their beginning, at least to a length. The first that fits reads the word.</summary>
    private static readonly (string Start, int Length, Word Read)[] Beginnings =
    [
        ("RBN", 5, ReadRibbon),
        ("YARN", 4, ReadYarn),
        ("RAIL", 6, ReadRail),
        ("TN", 3, static (board, cell, word) => board.tunnel[cell.x, cell.y] = CompactText.Digit(word, 2)),
        ("TP", 4, static (board, cell, word) => board.SetTeleport(cell.x, cell.y, new(CompactText.Digit(word, 2), CompactText.Digit(word, 3)))),
        ("SAFE", 4, static (board, cell, _) => board.safeObsSlot[cell.x, cell.y] = true),
        ("D", 2, ReadDirection),
        ("J", 1, static (board, cell, _) => board.jellyTile[cell.x, cell.y] = true),
        ("O", 1, ReadBlock),
        ("R", 1, ReadGingerMan),
    ];

    private delegate void Word(MapBoardData board, BoardPosition cell, string word);

    private void ReadCells(string? text)
    {
        if (CompactText.IsAbsent(text)) return;
        var cells = text!.Split(',');
        if (cells.Length > Cells) throw new FormatException($"{cells.Length} cells are too many");
        for (var i = 0; i < cells.Length; i++) ReadCell(new(i % width, i / width), cells[i]);
    }

    private void ReadCell(BoardPosition cell, string text)
    {
        var words = text.Split(':');
        slots[cell.x, cell.y] = words[0] != "0";
        if (words[0] == "0") return;
        if (Array.IndexOf(words, "") >= 0) throw CompactText.Misread(text);
        ReadBase(cell, words);
        for (var i = 1; i < words.Length; i++) ReadWord(cell, words[i]);
    }

    /// <summary>Letters that say nothing here stand for a random chip.</summary>
    private void ReadBase(BoardPosition cell, string[] words)
    {
        var word = words[0];
        switch (word[0])
        {
            case 'E':
                chips[cell.x, cell.y] = -1;
                break;
            case 'N' when word != "N-1":
                chips[cell.x, cell.y] = CompactText.StrictNumber(word.AsSpan(1, Math.Min(1, word.Length - 1)), word);
                if (word.Length > 2) powerUps[cell.x, cell.y] = MapData.PowerupOfLetter(word.AsSpan(2, 1));
                break;
            case 'O':
                blocks[cell.x, cell.y] = MapData.GetBlockTypeFromString(word);
                if (MapData.IsNumberChocolate(blocks[cell.x, cell.y]))
                    inOrder[cell.x, cell.y] = Math.Clamp(words.Length > 1 ? CompactText.Number(words[1]) : 1, 1, NumberChocolateBlock.Highest);
                break;
        }
    }

    private void ReadWord(BoardPosition cell, string word)
    {
        if (WholeWords.TryGetValue(word, out var read))
        {
            read(this, cell, word);
            return;
        }
        foreach (var (start, length, readOn) in Beginnings)
        {
            if (!word.StartsWith(start, StringComparison.Ordinal)) continue;
            if (word.Length < length) throw CompactText.Misread(word);
            readOn(this, cell, word);
            return;
        }
    }

    /// <summary>"RBN01.2": the ribbon, and the knot on it.</summary>
    private static void ReadRibbon(MapBoardData board, BoardPosition cell, string word)
    {
        board.ribbon[cell.x, cell.y] = CompactText.Number(word.AsSpan(3, 2));
        if (word.Length == 7) board.knot[cell.x, cell.y] = CompactText.Digit(word, 6);
    }

    /// <summary>"YARN.3": with a button of three hits.</summary>
    private static void ReadYarn(MapBoardData board, BoardPosition cell, string word)
    {
        board.yarn[cell.x, cell.y] = true;
        if (word.Length == 6) board.clothButton[cell.x, cell.y] = CompactText.Digit(word, 5);
    }

    /// <summary>"RAIL4507": on to column 4, row 5, with picture 7.</summary>
    private static void ReadRail(MapBoardData board, BoardPosition cell, string word)
    {
        board.SetRailNextPosition(cell.x, cell.y, CompactText.Digit(word, 4), CompactText.Digit(word, 5));
        if (word.Length == 8) board.railImage[cell.x, cell.y] = CompactText.Number(word.AsSpan(6, 2));
    }

    /// <summary>"DR" to the right, "DRL" the same and never sideways. "DL" is left.</summary>
    private static void ReadDirection(MapBoardData board, BoardPosition cell, string word)
    {
        if (word is ['D', _, 'L']) board.dropLock[cell.x, cell.y] = true;
        board.dropDirection[cell.x, cell.y] = word[1] switch
        {
            'R' => DropDirection.Right,
            'L' => DropDirection.Left,
            'U' => DropDirection.Up,
            'D' => DropDirection.Down,
            _ => board.dropDirection[cell.x, cell.y],
        };
    }

    /// <summary>"O6.3.2" is a pastry bag that lets three turns pass between two shots. Its last number, chocolates a shot, changes nothing.</summary>
    private static void ReadBlock(MapBoardData board, BoardPosition cell, string word)
    {
        var block = board.blocks[cell.x, cell.y] = MapData.GetBlockTypeFromString(word);
        if (block != IBlockType.PastryBag) return;
        if (word.Split('.') is not [_, var turns, var chocolates, ..]) throw CompactText.Misread(word);
        (board.param1[cell.x, cell.y], board.param2[cell.x, cell.y]) = (CompactText.Number(turns), CompactText.Number(chocolates));
    }

    /// <summary>"RB24": two cells wide, four high.</summary>
    private static void ReadGingerMan(MapBoardData board, BoardPosition cell, string word)
    {
        if (word.Length != 4) return;
        var (columns, rows) = (CompactText.Digit(word, 2), CompactText.Digit(word, 3));
        if (columns != 0 && rows != 0) board.rescueGinerManSize[cell.x, cell.y] = Utils.GetRescueGingerManSize(columns, rows);
    }
}
