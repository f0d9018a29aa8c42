/*
 * Lets a person pick a bomb, a booster or another event by name and plays it on a real level
 * board. BuildScene sets up configuration, pools and board, then lays a canvas with the card of
 * names over them. The nested Player fills the names on its first frame and starts a routine for
 * each later choice. That routine waits for the board to rest, then looks the name up in one table
 * after another; a table without it is passed over. Names are the only link between the row and
 * the tables, so they must differ across all of them.
 */
using System.Collections;
using Velvet.Assets;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>
/// Puts bombs into the middle of a board and sets them off: one alone is tapped, two are swapped, boosters fall on a jelly.
/// It shuffles the board and wins the level too.
/// </summary>
internal sealed class BombShow : Part
{
    /// <summary>
    /// Rows and columns of the board. It shapes the level data and also bounds the rows that
    /// HitObstacles uses.
    /// </summary>
    private const int Cells = 9;
    /// <summary>
    /// The centre of the indices 0 to 8; the second bomb goes to the neighbour at 5.
    /// </summary>
    private const int Middle = 4;
    /// <summary>
    /// The count at the start, given back before each play so that the shows do not use up the
    /// level.
    /// </summary>
    private const int Moves = 99;

    /// <summary>Moves that are left when the finale begins.</summary>
    private const int MovesOfFinale = 14;

    /// <summary>Over the boosters below the board, which nobody needs here.</summary>
    private const int AboveScreen = 50;

    /// <summary>
    /// None as the second bomb means that the first stands alone. None as the first must not occur
    /// here, since Play takes it as the sign that a name is not in this table.
    /// </summary>
    private static readonly (string Name, BombType First, BombType Second)[] Shows =
    [
        ("row", BombType.Horizontal, BombType.None),
        ("column", BombType.Vertical, BombType.None),
        ("square", BombType.Square, BombType.None),
        ("cross", BombType.Cross, BombType.None),
        ("row, column", BombType.Horizontal, BombType.Vertical),
        ("square, row", BombType.Square, BombType.Horizontal),
        ("two squares", BombType.Square, BombType.Square),
        ("square, cross", BombType.Square, BombType.Cross),
        ("cross, row", BombType.Cross, BombType.Horizontal),
        ("two crosses", BombType.Cross, BombType.Cross),
        ("colour, jelly", BombType.Color, BombType.None),
        ("colour, row", BombType.Color, BombType.Horizontal),
        ("colour, square", BombType.Color, BombType.Square),
        ("colour, cross", BombType.Color, BombType.Cross),
        ("two colours", BombType.Color, BombType.Color),
    ];

    /// <summary>
    /// Play reads PropsType.None as "not found". Array.Find gives a tuple of defaults then, so this
    /// depends on None being the zero value of the enum.
    /// </summary>
    private static readonly (string Name, PropsType Type)[] Boosters =
    [
        ("spoon", PropsType.Spoon),
        ("use cross", PropsType.Cross),
        ("use colour", PropsType.ColorBomb),
    ];

    private static readonly (string Name, Action Begin)[] Moments =
    [
        ("shuffle", static () => LevelController.current!.CheatShuffle()),
        ("finale", ShowFinale),
    ];

    private const string Obstacles = "obstacles";

    /// <summary>Obstacles that need nothing around them, with the hits that they take.</summary>
    private static readonly (ElementType Type, int Hits)[] Blocks =
    [
        (ElementType.Waffle, 4), (ElementType.AntiqueBox, 4), (ElementType.MiceBox, 3), (ElementType.Stone, 2), (ElementType.Statue, 3), (ElementType.CupCake, 1),
        (ElementType.CottonCandy, 1), (ElementType.CuckooClock, 2), (ElementType.Lamp, 2), (ElementType.Telephone, 1), (ElementType.Alternater, 1),
        (ElementType.Mushroom, 2), (ElementType.Clock, 1), (ElementType.Gift, 1), (ElementType.FlyMob, 2), (ElementType.FireWork, 3),
        (ElementType.HoneyJar, 1), (ElementType.ColorCopier, 1), (ElementType.WaterPot, 1), (ElementType.MarkedJelly, 1), (ElementType.EndlessWell, 1),
        (ElementType.PopcornBucket, 1), (ElementType.JamJar, 1),
    ];

    private readonly Choices names = new("Names", Pinned(Alignment.LowerCenter, 0, 128, 1000, 124));

    /// <summary>
    /// Panel and player get the same Choices object. It stays empty until the player's first frame.
    /// </summary>
    private BombShow() : base("Show", new RectTransform().Fill())
    {
        Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 24, 1068, 340)));
        Add(names);
        Add(new Player { Names = names });
    }

    /// <summary>
    /// The order matters: the board is built before the overlay, because the player in the overlay
    /// works on the current level and engine.
    /// </summary>
    public static void BuildScene()
    {
        GameConfig.Instance!.LoadAtOnce();
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(NewLevel());
        _ = new SceneObject("Bombs", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = AboveScreen },
            new CanvasTouches(),
            new BombShow(),
        };
    }

    private static void ShowFinale()
    {
        var board = LevelController.current!;
        // Play has just set the moves to 99, so the smaller number must be written here, before
        // the win starts.
        board.level.moves = MovesOfFinale;
        board.CheatShowJammingWin();
    }

    /// <summary>An open board of five colours whose goal never comes.</summary>
    public static LevelModel NewLevel() => new(new(JxJSON.Deserialize($$"""
        {
          "id": 1, "moves": {{Moves}}, "targets": [{ "type": 3, "subType": 111, "num": 9 }],
          "seeds": [{
            "id": 1,
            "generators": [{ "id": 1, "elements": [{ "type": 1, "weight": 1, "useCustom": true, "colorWeight": [100, 100, 100, 100, 100, 0, 0, 0, 0, 0, 0] }] }],
            "levelGenerator": { "colorWeight": [100, 100, 100, 100, 100, 0, 0, 0, 0, 0, 0] },
            "grids": [{ "id": 0, "startRow": 0, "startCol": 0, "rowSpan": {{Cells}}, "colSpan": {{Cells}}, "cameraRowCount": {{Cells}}, "cameraColCount": {{Cells}},
              "cells": [{{string.Join(", ", Enumerable.Range(0, Cells * Cells).Select(NewCell))}}] }]
          }]
        }
        """)!), 1);

    /// <summary>
    /// Cells are numbered row by row, so the division gives the row: 71 / 9 is 7 and 72 / 9 is 8.
    /// Just the cells 72 to 80, the last row, name the generator with id 1 from the seed.
    /// </summary>
    private static string NewCell(int cell) =>
        cell / Cells == Cells - 1 ? """{ "element": { "type": 1 }, "generatorId": 1 }""" : """{ "element": { "type": 1 } }""";

    /// <summary>Plays what was chosen as soon as the board is at rest.</summary>
    private sealed class Player : Component
    {
        /// <summary>Seconds that the bombs are seen before they go off.</summary>
        private const float LookTime = 0.8f;

        public required Choices Names { get; init; }

        /// <summary>
        /// Looked up at each use, so a routine that has waited works with the engine of that
        /// moment. There must be one by then, as the mark only quiets the compiler.
        /// </summary>
        private static Engine Engine => Engine.Instance!;

        /// <summary>
        /// A missing level or engine fails its pattern and counts as not at rest, so waiting simply
        /// goes on.
        /// </summary>
        private static bool IsAtRest => LevelController.current is { PlayStep: LevelPlayStep.Playing } && Engine is { isRoundEnded: true, isStable: true };

        protected override void OnFirstFrame()
        {
            Names.Fill([.. Shows.Select(static show => show.Name), .. Boosters.Select(static booster => booster.Name), .. Moments.Select(static moment => moment.Name), Obstacles]);
            // Added after Fill on purpose of order: Fill chooses the first name and calls Changed,
            // which would otherwise set off "row" unasked.
            Names.Changed.Add(name => StartRoutine(Play(name)));
        }

        private static IEnumerator Play(string name)
        {
            yield return Wait.Until(static () => IsAtRest);
            LevelController.current!.level.moves = Moves;
            // For a name that is no moment, Find gives a default tuple whose Begin is null, and
            // nothing is called. After a real moment the lookups below find nothing and the
            // routine ends.
            Array.Find(Moments, moment => moment.Name == name).Begin?.Invoke();
            if (name == Obstacles) yield return HitObstacles();
            // Fetched after the wait, when the board has settled.
            var (cell, right) = (Engine.grid.GetCellAt(Middle, Middle)!, Engine.grid.GetCellAt(Middle, Middle + 1)!);
            var booster = Array.Find(Boosters, booster => booster.Name == name).Type;
            if (booster != PropsType.None)
            {
                Engine.UseProps(booster, cell);
                yield break;
            }
            var show = Array.Find(Shows, show => show.Name == name);
            // Moments and obstacles leave here, as their names are in no row of Shows.
            if (show.First == BombType.None) yield break;
            Put(cell, show.First);
            if (show.Second != BombType.None) Put(right, show.Second);
            yield return Wait.Seconds(LookTime);
            // "row" is tapped, "row, column" is swapped. "colour, jelly" has no second bomb but is
            // swapped too, with whatever piece lies in the neighbouring cell.
            if (show.Second == BombType.None && show.First != BombType.Color) Engine.TriggerBombByClick(cell);
            else LevelController.current!.Swap(cell, right);
        }

        /// <summary>Each stands alone among jellies, and all are hit together until none is left.</summary>
        private static IEnumerator HitObstacles()
        {
            // Takes every other cell, as on a chessboard, so no two chosen cells share a side, and
            // leaves out the first and last rows. With all cells filled that makes 16 in the odd
            // rows and 15 in the even ones. The array fixes the choice before any piece is
            // replaced.
            var cells = Engine.grid.AllCells().Where(static cell => cell is { row: > 0 and < Cells - 1, element: not null } && (cell.row + cell.col) % 2 == 0).ToArray();
            foreach (var (cell, (type, hits)) in cells.Zip(Blocks))
                Engine.ReplaceElement(cell.element!, ElementModel.Create(type, ElementColor.Blue, hp: hits), true, true);
            // Runs four rounds, as many as the toughest block needs.
            for (var hit = 0; hit < Blocks.Max(static block => block.Hits); hit++)
            {
                yield return Wait.Seconds(LookTime);
                // Each round looks at the cells anew, just before each hit: one that is empty or
                // holds a jelly by now is passed over. Take leaves out the cells that got no
                // block.
                foreach (var cell in cells.Take(Blocks.Length).Where(static cell => cell.element is { isJelly: false }))
                    Engine.EliminateCell(cell, ElimSource.None, false, null, null);
            }
            // Makes IsAtRest false, so the next choice waits until the flag is true again.
            Engine.isStable = false;
        }

        private static void Put(CellModel cell, BombType type)
        {
            // An empty cell stays empty, since a bomb only comes in place of another piece.
            if (cell.element is { } piece) Engine.ReplaceElement(piece, ElementModel.CreateBomb(type, ElementColor.None), true, true);
        }
    }
}
