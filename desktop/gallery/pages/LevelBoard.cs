/*
 * Builds a nine by nine board from a map of letters. New walks it column by column, makes a cell
 * for each letter and records it in that column's LevelColumn; Cell draws the piece and its ice
 * and wires a click to LevelPlay.Take, which later asks the same column to refill.
 */
using System.Collections.Generic;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A full board with some ice in the lower rows.</summary>
internal static class LevelBoard
{
    /// <summary>
    /// Each string in Rows needs this many characters, and there must be this many rows, as New
    /// indexes both up to it.
    /// </summary>
    private const int Cells = 9;
    private const float CellSize = 108;

    /// <summary>
    /// Keys are lower case, because Cell lowers a letter before it looks it up. A letter in Rows
    /// without an entry here throws.
    /// </summary>
    private static readonly Dictionary<char, string> Pieces = new()
    {
        ['s'] = "strawberry",
        ['o'] = "orange",
        ['l'] = "lemon",
        ['p'] = "pear",
        ['d'] = "gem",
        ['g'] = "grapes",
        ['c'] = "pancakes",
        ['r'] = "rainbow",
        ['b'] = "gift",
    };

    /// <summary>A letter is a piece; a capital one lies in ice.</summary>
    private static readonly string[] Rows =
    [
        " lsgppos ",
        "spdlsoddl",
        "lcslosgcl",
        "oolgglsdg",
        "pdoorlsdl",
        "slbgldopp",
        "dlppoolls",
        "ssPGLDDgp",
        " lOGOSPo ",
    ];

    public static SceneObject New(LevelPlay play)
    {
        // New pieces come from under the frame.
        var inside = new SceneObject("Inside", new RectTransform().Fill()) { new ClipArea() };
        // Columns are the outer loop so that each LevelColumn is filled from the top down. Spaces
        // add a gap, which keeps a piece's index in the column equal to its row.
        for (var column = 0; column < Cells; column++)
        {
            var pieces = new LevelColumn(CellSize);
            for (var row = 0; row < Cells; row++)
                if (Rows[row][column] is not ' ' and var letter) inside.Add(Cell(letter, column, row, pieces, play));
                else pieces.AddGap();
        }
        return new Panel("Board", "kit/board", Pinned(Alignment.UpperLeft, 36, -420, 1008, 1008)) { inside };
    }

    private static SceneObject Cell(char letter, int column, int row, LevelColumn pieces, LevelPlay play)
    {
        // Middle is 4, so column 0 lies at x = -4 * 108 = -432 and row 0 at y = 432, and the board
        // is centred in its frame.
        const float Middle = (Cells - 1) / 2f;
        var name = Pieces[char.ToLowerInvariant(letter)];
        var piece = new Icon("Piece", "pieces/" + name, At(0, 0, 92, 92));
        var cell = new Panel(name, (row + column) % 2 == 0 ? "kit/cell-a" : "kit/cell-b", At((column - Middle) * CellSize, (Middle - row) * CellSize, CellSize, CellSize)) { piece };
        var ice = char.IsUpper(letter) ? new Icon("Ice", "kit/ice-1", At(0, 0, 102, 102)) : null;
        if (ice is not null) cell.Add(ice);
        pieces.Add(piece, ice);
        // The click captures this cell's own piece, ice and column, so Take always works on the
        // cell that was pressed.
        cell.Add(new Button { Clicked = { () => play.Take(piece, ice, pieces) } });
        return cell;
    }
}
