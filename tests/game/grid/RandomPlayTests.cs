using System;
using System.Collections.Generic;
using System.Linq;
using Velvet.App;
using Velvet.Foundation;
using Velvet.GridCore;
using Velvet.Levels;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Grid;

/// <summary>
/// Plays swaps by chance on the game's levels. GRID_MOVES=10000 ./test game Grid.RandomPlay plays so many, where a run of all tests only has a look.
/// </summary>
public sealed class RandomPlayTests : GridTest
{
    private const int MovesOfLevel = 5;
    private const int Levels = 60;

    private static readonly int Moves = int.Parse(Environment.GetEnvironmentVariable("GRID_MOVES") ?? "300");

    [Fact]
    public void AnyMovesLeaveTheBoardAtRest()
    {
        var faults = new List<string>();
        for (var game = 0; game < Moves / MovesOfLevel; game++)
        {
            var number = 1 + game % Levels;
            if (PlayLevel(number, game) is { } fault) faults.Add($"level {number}, seed {game}: {fault}");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void TheSameSeedPlaysTheSameGame()
    {
        Assert.Null(PlayLevel(9, 4));
        var end = Picture();
        Assert.Null(PlayLevel(9, 4));
        Assert.Equal(end, Picture());
    }

    private string? PlayLevel(int number, int seed)
    {
        World.Begin(seed);
        Errors.Clear();
        try
        {
            Play(Load(number));
            for (var i = 0; i < MovesOfLevel && !Controller.level.isComplete; i++)
            {
                if (Engine.GetRandomSwapablePairs(Board, Board.activeRange) is not { } pair) break;
                Controller.level.moves--;
                Engine.DoSwapping(pair);
                Settle();
                if (FaultAtRest() is { } fault) return $"move {i + 1}: {fault}";
            }
        }
        catch (Exception stuck) when (stuck is not Xunit.Sdk.XunitException)
        {
            return string.Join("; ", [stuck.ToString(), .. Errors]);
        }
        return Errors.Count > 0 ? Errors[0] : null;
    }

    internal static LevelModel Load(int number)
    {
        var id = LevelRoad.LevelsOf(LevelBoard.Grid)[number - 1];
        var level = new LevelConfig(GameConfig.Instance!.GetConfig("levels")!["levels"].Entries().First(level => level.GetInt("id") == id));
        level.SetSeeds(GameConfig.Instance.GetConfig($"seeds_{id}")!["seeds"]);
        return new(level, level.seeds![0].id);
    }

    /// <summary>Each piece knows its place, nothing moves, and no cell that something could fall into is left open.</summary>
    private static string? FaultAtRest()
    {
        foreach (var cell in Board.AllCells())
        {
            if (cell.element is not { } piece) continue;
            if (!piece.range.Contains(cell.row, cell.col)) return $"{cell.pos} holds the {piece.type} of {piece.position}";
            if (piece.isMoving || piece.isDead) return $"{cell.pos}: a {piece.type} that {(piece.isDead ? "is dead" : "moves")}";
            if (!cell.isForbidReceive) return $"{cell.pos}: a {piece.type} in a cell that is {cell.mode}";
        }
        return Board.AllCells().FirstOrDefault(static cell => cell is { isEmpty: true, HasGenerator: true, generatorEnable: true }) is { } open ? $"{open.pos} stays empty" : null;
    }

    private static string Picture() => string.Join(' ', Board.AllCells().Select(static cell => $"{cell.element?.type}{cell.element?.color}{cell.element?.hp}{cell.obstacle?.hp}{cell.addition?.hp}"));
}
