/*
 * Plays moves by chance on drawn boards and on the stages of the game, and looks for pieces that
 * are lost, doubled, hidden or stuck. PlayGame seeds the world, starts a stage and repeats
 * MoveByChance, with CheckPieces after every move. Chance comes from RandomSource, so the name,
 * seed and move in a message are enough to play a failure again. The seed has to be set before
 * Play.
 */
using Velvet.BoardCore;
using BoardCell = Velvet.BoardCore.Board;

namespace Velvet.Tests.Board;

/// <summary>
/// Plays moves by chance and now and then a booster. BOARD_MOVES=10000 ./test game RandomPlay plays so many on each drawn board and on all stages,
/// where a run of all tests only has a look.
/// </summary>
public sealed class RandomPlayTests : BoardTest
{
    private const int MovesOfGame = 40;

    private const int MovesOfLook = 4;

    /// <summary>Steps after which all that flies has landed.</summary>
    private const int Landing = 120;

    /// <summary>
    /// Read once for the whole class; without the variable it is 80.
    /// </summary>
    private static readonly int Moves = int.Parse(Environment.GetEnvironmentVariable("BOARD_MOVES") ?? "80");
    private static readonly string[] Spawning = ["food", "Spiral", "Donut", "TimeBomb", "Mystery", "Chameleon", "Key"];

    public static TheoryData<string, string> Boards => Showcase.Read("play");

    [Theory, MemberData(nameof(Boards))]
    public void AnyMovesLeaveEachPieceInItsPlace(string name, string text)
    {
        // The moves are split into games of at most 40, each with the next seed: 80 moves make two
        // games if none ends early. PlayGame answers at least 1, so the loop ends even when no
        // move was possible.
        for (var (left, seed) = (Moves, 1); left > 0; seed++) left -= PlayGame(NewStage(text), seed, int.Min(left, MovesOfGame), name);
    }

    [Fact]
    public void EachStageCanBePlayed()
    {
        var stages = LevelRoad.LevelsOf(LevelBoard.Jellies).ToArray();
        // Four moves each, on as many of them as there are moves for.
        for (var i = 0; i < stages.Length; i += int.Max(1, MovesOfLook * stages.Length / Moves))
            PlayGame(DataManager.LoadStage(stages[i])!, stages[i], int.Max(MovesOfLook, Moves / stages.Length), $"stage {stages[i]}");
    }

    [Fact]
    public void TheSameMovesEndInTheSameState()
    {
        var ends = new List<string>();
        for (var i = 0; i < 2; i++)
        {
            // Both rounds start from the same seed; any difference at the end comes from state
            // that outlived the first round or from chance drawn elsewhere.
            World.Begin(5);
            Play(NewStage((string)Boards.First()[1]));
            for (var move = 0; move < 10; move++) MoveByChance();
            ends.Add($"{Match.GameScore} {string.Join(' ', Match.m_ListBoard.Select(BoardPicture.WordOf))}");
        }
        Assert.Equal(ends[0], ends[1]);
    }

    /// <summary>Answers how many moves it took.</summary>
    private int PlayGame(Stage stage, int seed, int moves, string name)
    {
        World.Begin(seed);
        Play(stage);
        var played = 0;
        while (played < moves && MoveByChance()) CheckPieces($"{name}, seed {seed}, move {++played}");
        Steps(Landing);
        // More items in the world than in cells means that some were taken off the board but never
        // removed. A level that is over is not counted.
        Assert.True(
            !Match.TakesTouches || World.All<Item>().Count() == Match.m_ListBoard.Count(static cell => cell.IsItemExist),
            $"{name}, seed {seed}: pieces are left over");
        return int.Max(1, played);
    }

    /// <summary>False when the level is over.</summary>
    private static bool MoveByChance()
    {
        if (!Match.TakesTouches) return false;
        // One turn in ten is a booster on any cell.
        if (RandomSource.Range(0, 10) == 0)
        {
            UseBooster(Match.m_ListBoard[RandomSource.Range(0, MatchDefine.Cells)]);
            Settle();
            return true;
        }
        // Lists every allowed switch as a pair and draws one of them evenly. A board that takes
        // touches has to offer at least one.
        var moves = Match.m_ListBoard.SelectMany(static cell => Match.GetCanSwitching(cell).Select(to => (cell, to))).ToList();
        var (from, to) = moves[RandomSource.Range(0, moves.Count)];
        Match.Switching(from.m_Item!, to.m_Item!);
        Settle();
        return true;
    }

    private static void UseBooster(BoardCell cell)
    {
        var ability = AbilityManager.Instance;
        // A cell without a piece, or with a colourless one, gets the hammer; the other two
        // boosters are kept for coloured pieces.
        if (cell.m_Item is null or { m_Color: ColorType.None }) ability.Hammer(cell, null);
        else if (RandomSource.Range(0, 2) == 0) ability.CrossBomb(cell, null);
        else ability.ColorThunder(cell, null);
    }

    /// <summary>
    /// Both scales are multiplied, as either can shrink a piece. Above half its size and within
    /// 0.01 of its cell it counts as seen.
    /// </summary>
    private static bool IsSeen(Item item) =>
        item.Look.Transform.LocalScale.X * item.Transform.LocalScale.X > 0.5f && (item.Transform.Position.XY - item.m_Board.GetBoardPos().XY).Length < 0.01f;

    /// <summary>
    /// Errors are checked first, since they explain best what the later checks would only show as a
    /// symptom. An empty cell is a fault when it has no cell to draw from, or when that cell holds
    /// a piece ready to drop.
    /// </summary>
    private void CheckPieces(string moment)
    {
        var pieces = Match.m_ListBoard.Select(static cell => cell.m_Item).OfType<Item>().ToList();
        Assert.True(Errors.Count == 0, $"{moment}: {string.Join('\n', Errors)}");
        Assert.True(pieces.TrueForAll(static item => item.Owner.ActiveInScene && item.m_Board.m_Item == item), $"{moment}: a piece is not where it belongs");
        Assert.True(pieces.TrueForAll(IsSeen), $"{moment}: a piece is not seen in its cell");
        Assert.True(
            pieces.TrueForAll(static item => !item.m_Board.IsNowItemMatch || item.m_Board.FindMatchesAround(2).Count == 0), $"{moment}: a match lies still");
        // The check of places above cannot find this: a piece listed in two cells still points to
        // one that holds it, and passes both times.
        Assert.True(pieces.Distinct().Count() == pieces.Count, $"{moment}: a piece is in two places");
        // At an exit a piece that has been through every warp may wait for the next move.
        Assert.True(
            !Match.m_ListBoard.Exists(static cell => cell is { IsNowItemEmpty: true, IsPanelFixed: false, m_IsWarpOutBoard: false }
                && (cell.GetDropBoard() is not { } source || source.IsNowItemDrop)),
            $"{moment}: a cell stays empty");
    }

    private static Stage NewStage(string text)
    {
        // The high limits and the goal of 999 keep a game from ending through moves, bombs or
        // success before its moves are played.
        var stage = new ShownMove(text).Stage;
        (stage.limit_Move, stage.TimeBomb_FirstCount, stage.isFoodMission, stage.Bear_MaxExist) = (1000, 1000, true, 3);
        Array.Fill(stage.defaultSpawnLine, true);
        stage.missionInfo.Add(new() { type = MissionType.Food, kind = MissionKind.StrawberryCake, count = 999 });
        // The fields are found by name, so each word here needs its four fields in Stage. Renaming
        // one there compiles and fails only when this runs.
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
