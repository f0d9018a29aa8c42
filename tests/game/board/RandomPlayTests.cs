using System;
using System.Collections.Generic;
using System.Linq;
using Velvet.BoardCore;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Board;

/// <summary>
/// Plays moves by chance. BOARD_MOVES=10000 ./test game RandomPlay plays so many on each board, where a run of all tests only has a look.
/// </summary>
public sealed class RandomPlayTests : BoardTest
{
    private const int MovesOfGame = 40;

    private static readonly int Moves = int.Parse(Environment.GetEnvironmentVariable("BOARD_MOVES") ?? "80");
    private static readonly string[] Spawning = ["food", "Spiral", "Donut", "TimeBomb", "Mystery", "Chameleon", "Key"];

    public static TheoryData<string, string> Boards => Showcase.Read("play");

    [Theory, MemberData(nameof(Boards))]
    public void AnyMovesLeaveEachPieceInItsPlace(string name, string text)
    {
        for (var (played, seed) = (0, 1); played < Moves; seed++)
        {
            World.Begin(seed);
            Play(NewStage(text));
            for (var i = 0; i < MovesOfGame && played < Moves && MoveByChance(); i++, played++)
            {
                CheckPieces($"{name}, seed {seed}, move {i}");
            }
        }
    }

    [Fact]
    public void TheSameMovesEndInTheSameState()
    {
        var ends = new List<string>();
        for (var i = 0; i < 2; i++)
        {
            World.Begin(5);
            Play(NewStage((string)Boards.First()[1]));
            for (var move = 0; move < 10; move++) MoveByChance();
            ends.Add($"{Match.GameScore} {string.Join(' ', Match.m_ListBoard.Select(BoardPicture.WordOf))}");
        }
        Assert.Equal(ends[0], ends[1]);
    }

    /// <summary>False when the level is over.</summary>
    internal static bool MoveByChance()
    {
        if (!Match.TakesTouches) return false;
        var moves = Match.m_ListBoard.SelectMany(static cell => Match.GetCanSwitching(cell).Select(to => (cell, to))).ToList();
        var (from, to) = moves[RandomSource.Range(0, moves.Count)];
        Match.Switching(from.m_Item!, to.m_Item!);
        Settle();
        return true;
    }

    private void CheckPieces(string moment)
    {
        var pieces = Match.m_ListBoard.Select(static cell => cell.m_Item).OfType<Item>().ToList();
        Assert.True(Errors.Count == 0, $"{moment}: {string.Join('\n', Errors)}");
        Assert.True(pieces.TrueForAll(static item => item.Owner.ActiveInScene && item.m_Board.m_Item == item), $"{moment}: a piece is not where it belongs");
        Assert.True(pieces.Distinct().Count() == pieces.Count, $"{moment}: a piece is in two places");
        // At an exit a piece that has been through every warp may wait for the next move.
        Assert.True(!Match.m_ListBoard.Exists(static cell => cell is { IsNowItemEmpty: true, IsPanelFixed: false, m_IsWarpOutBoard: false } && (cell.GetDropBoard() is not { } source || source.IsNowItemDrop)), $"{moment}: a cell stays empty");
    }

    internal static Stage NewStage(string text)
    {
        var stage = new ShownMove(text).Stage;
        (stage.limit_Move, stage.TimeBomb_FirstCount, stage.isFoodMission, stage.Bear_MaxExist) = (1000, 1000, true, 3);
        Array.Fill(stage.defaultSpawnLine, true);
        stage.missionInfo.Add(new() { type = MissionType.Food, kind = MissionKind.StrawberryCake, count = 999 });
        foreach (var kind in Spawning)
        {
            Array.Fill((bool[])typeof(Stage).GetField($"{kind}SpawnLine")!.GetValue(stage)!, true);
            typeof(Stage).GetField($"{kind}_MaxExist")!.SetValue(stage, 3);
            typeof(Stage).GetField($"{kind}_SpawnCnt")!.SetValue(stage, 1);
            typeof(Stage).GetField($"{kind}_Interval")!.SetValue(stage, 2);
        }
        return stage;
    }
}
