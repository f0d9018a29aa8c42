using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

/// <summary>Sets up boards of chips and moves on them without a window.</summary>
public abstract class ChipTest : GameTest
{
    /// <summary>Steps in which nothing may begin any more.</summary>
    private const int Rest = 20;

    protected static GameMain Level => GameMain.main;
    protected static BoardManager Board => BoardManager.main;

    /// <summary>Starts a level on a board that is drawn from its upper left, one word a cell; <paramref name="next"/> is what follows it.</summary>
    protected static void Play(
        string[][] rows,
        GoalTarget target = GoalTarget.Score,
        string goals = "N1:99",
        int moves = 30,
        string road = "",
        string options = "",
        string[][]? next = null,
        string turns = "",
        Action? prepare = null,
        Action? watch = null)
    {
        string[][][] boards = next is null ? [rows] : [rows, next];
        MapData.ReceiveServerGameData([new() { gid = 1, game_mode = (int)target, move_count = moves, collect_data = goals, map_mode = options }]);
        MapData.ReceiveServerMapData([.. boards.Select((board, i) => new PacketGameMapData { gid = 1, mid = i + 1, board_data = CellsOf(board), road = road, rotation = turns })]);
        ChipStage.BuildScene(null);
        Steps(2);
        prepare?.Invoke();
        Level.StartProto(1);
        Settle(watch: watch);
    }

    private static string CellsOf(string[][] rows)
    {
        var cells = Enumerable.Repeat("0", MapData.MaxWidth * MapData.MaxHeight).ToArray();
        for (var row = 0; row < rows.Length; row++)
            for (var x = 0; x < rows[row].Length; x++) cells[(rows.Length - 1 - row) * MapData.MaxWidth + x] = ChipPicture.TokensOf(rows[row][x]);
        return string.Join(',', cells);
    }

    protected static void Swap(Slot cell, Side side) => ControlAssistant.Draw(cell.GetChip()!, side);

    /// <summary>Uses a booster with the pointer, which costs no move. Without a player one is made who has all of them.</summary>
    protected static void Use<T>(int x, int y) where T : Booster
    {
        if (PlayerData.current is null)
        {
            PlayerData.current = new() { match3Data = { level = 50 } };
            PlayerData.current.match3Data.Repair();
        }
        var (moves, booster) = (Level.MoveCount, World.First<T>()!);
        booster.UseBooster();
        Steps(20);
        Assert.True(booster.onSelect);
        Tap(ScreenPoint(x, y));
        Assert.False(booster.onSelect);
        Settle();
        Assert.Equal((moves, true), (Level.MoveCount, LevelDeal.HasMoved));
    }

    protected static Vector2 ScreenPoint(int x, int y) => Camera.Main!.WorldToScreen(Board.GetSlot(x, y)!.Transform.Position).XY;

    /// <summary>Steps until the player may move and everything collected has arrived, or the level is over.</summary>
    protected static void Settle(int most = 6000, Action? watch = null)
    {
        for (var (step, rested) = (0, 0); step < most; step++)
        {
            World.Step();
            watch?.Invoke();
            rested =
                Level.isGameResult || Level.canSwap && Level.isPlaying && Level.CanIWait() && Level.isTurnResultEnd && Level.IsCompletedThrowCollectItem()
                ? rested + 1
                : 0;
            if (rested > Rest) return;
        }
        throw new TimeoutException(
            $"The board does not come to rest: playing {Level.isPlaying}, swaps {Level.canSwap}, turn over {Level.isTurnResultEnd}, "
            + $"animate {Level.animate}, matching {Level.matching}, gravity {Level.gravity}, rolling {Level.rolling}, "
            + $"milk {Level.fillingMilkEffectCount}, moves {Level.throwingMoveEffectCount}, flying {Level.throwingCollectItemCount}");
    }
}
