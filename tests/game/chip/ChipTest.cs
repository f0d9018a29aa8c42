using System;
using System.Linq;
using Velvet.ChipCore;
using VelvetEngine;

namespace Velvet.Tests.Chip;

/// <summary>Sets up boards of chips and moves on them without a window.</summary>
public abstract class ChipTest : GameTest
{
    /// <summary>Steps in which nothing may begin any more.</summary>
    private const int Rest = 20;

    protected static GameMain Level => GameMain.main;
    protected static BoardManager Board => BoardManager.main;

    /// <summary>Starts a level on a board that is drawn from its upper left, one word a cell.</summary>
    protected static void Play(string[][] rows, GoalTarget target = GoalTarget.Score, string goals = "N1:99", int moves = 30, string road = "", string options = "", Action? prepare = null)
    {
        var cells = Enumerable.Repeat("0", MapData.MaxWidth * MapData.MaxHeight).ToArray();
        for (var row = 0; row < rows.Length; row++)
            for (var x = 0; x < rows[row].Length; x++) cells[(rows.Length - 1 - row) * MapData.MaxWidth + x] = ChipPicture.TokensOf(rows[row][x]);
        MapData.ReceiveServerGameData([new() { gid = 1, game_mode = (int)target, move_count = moves, collect_data = goals, map_mode = options }]);
        MapData.ReceiveServerMapData([new() { gid = 1, mid = 1, board_data = string.Join(',', cells), road = road }]);
        ChipStage.BuildScene(null);
        Steps(2);
        prepare?.Invoke();
        Level.StartProto(1);
        Settle();
    }

    protected static void Swap(Slot cell, Side side) => ControlAssistant.Draw(cell.GetChip()!, side);

    /// <summary>Steps until the player may move and everything collected has arrived, or the level is over.</summary>
    protected static void Settle(int most = 6000)
    {
        for (var (step, rested) = (0, 0); step < most; step++)
        {
            World.Step();
            rested = Level.isGameResult || Level.canSwap && Level.isPlaying && Level.CanIWait() && Level.isTurnResultEnd && Level.IsCompletedThrowCollectItem() ? rested + 1 : 0;
            if (rested > Rest) return;
        }
        throw new TimeoutException($"The board does not come to rest: playing {Level.isPlaying}, swaps {Level.canSwap}, turn over {Level.isTurnResultEnd}, animate {Level.animate}, matching {Level.matching}, gravity {Level.gravity}, rolling {Level.rolling}, milk {Level.fillingMilkEffectCount}, moves {Level.throwingMoveEffectCount}, flying {Level.throwingCollectItemCount}");
    }
}
