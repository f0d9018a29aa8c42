using System.Text.Json.Nodes;

namespace Velvet.Tools.Grids;

/// <summary>Something to be learned on a level: what to do, what is pointed at, and on which cells, counted from the upper left.</summary>
public sealed record GridLesson(string Kind, string Target, (int Column, int Row)[] Cells)
{
    /// <summary>Kaya says it, not Nerys.</summary>
    public bool IsByKaya { get; init; }
}

/// <summary>A level of the third board, read from its file. <see cref="ToRecord"/> and <see cref="ToSeeds"/> write it as the game reads it.</summary>
public sealed class GridLevel(GridText text)
{
    public GridText Text => text;
    public int Moves { get; set; }
    public List<GridGoal> Goals { get; } = [];

    /// <summary>How often each colour falls, in the order of their numbers from 1.</summary>
    public int[] Colours { get; set; } = [];

    /// <summary>The colours that the board begins with, when they are others.</summary>
    public int[] StartColours { get; set; } = [];

    public List<GridSpawn> Spawns { get; } = [];
    public List<GridLesson> Lessons { get; } = [];

    /// <summary>Whenever so many moves have gone by, jellies fall in as twins of one colour.</summary>
    public (int Least, int Most)? Pairs { get; set; }

    /// <summary>Hardly ever the same colour twice running.</summary>
    public bool IsMixed { get; set; }

    /// <summary>A roll of carpet falls in when less carpet than this lies there or is still rolled up.</summary>
    public int Carpet { get; set; }

    /// <summary>What clovers fly to first.</summary>
    public GridThing? Clovers { get; set; }

    public bool ShowsArrows { get; set; }

    /// <summary>Bombs are not taken along to the next screen.</summary>
    public bool LeavesBombs { get; set; }

    /// <summary>The size of its screens and their upper left corners, counted from 1. Without any, the camera shows the whole board.</summary>
    public (int Columns, int Rows, (int Column, int Row)[] Corners)? Screens { get; set; }

    /// <summary>How many rows are under water, screen by screen.</summary>
    public int[] Water { get; set; } = [];

    /// <summary>One for the first attempts, others for later ones or by turns.</summary>
    public GridBoard[] Boards { get; set; } = [];

    /// <summary>How many of them take turns in the first attempts.</summary>
    public int FirstBoards => text.Boards.Count(board => board.Attempt == text.Boards[0].Attempt);

    public GridScreen[] ScreensOf(int rows, int columns)
    {
        GridScreen[] screens = Screens is var (width, height, corners)
            ? [.. corners.Select(corner => new GridScreen(rows - (corner.Row + height - 1), corner.Column - 1, height, width))]
            : [new(0, 0, rows, columns)];
        if (screens.Any(screen => screen.Row < 0 || screen.Top >= rows || screen.Column < 0 || screen.Column + screen.Columns > columns))
            throw text.Fault("board", "a screen reaches beyond the board");
        return [.. screens.Select((screen, index) => screen with { Water = Water.ElementAtOrDefault(index) })];
    }

    public JsonObject ToRecord(int id)
    {
        var record = new JsonObject
        {
            ["id"] = id,
            ["moves"] = Moves,
            ["targets"] = new JsonArray([.. Goals.Select(goal => goal.ToJson(Boards))]),
        };
        if (Boards.Length > 1) record["diff"] = Attempts();
        if (ShowsArrows) record["isShowDirection"] = true;
        if (LeavesBombs) record["keepBombsToNextBoard"] = false;
        return record;
    }

    public JsonArray ToSeeds() => new([.. Boards.Select((board, index) => new GridSeed(this, board).ToJson(index))]);

    /// <summary>Which board an attempt gets: "4:0;1" changes with the fourth, "0,1" takes turns.</summary>
    private string Attempts()
    {
        var turns = text.Boards.Select(static (board, index) => (board.Attempt, Index: index))
            .GroupBy(static board => board.Attempt, static board => board.Index).ToArray();
        return string.Join(';', turns.Select((turn, index) => (index < turns.Length - 1 ? $"{turns[index + 1].Key}:" : "") + string.Join(',', turn)));
    }
}
