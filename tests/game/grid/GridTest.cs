using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>Plays levels of the third board without a window and without views.</summary>
public abstract class GridTest : GameTest
{
    /// <summary>No round takes so many steps: three minutes.</summary>
    private const int Endless = 60 * 180;

    protected static Engine Engine => Engine.Instance!;
    protected static LevelController Controller => LevelController.current!;
    protected static GridModel Board => Engine.grid;

    protected static void Play(LevelModel level)
    {
        var controller = new LevelController();
        _ = new SceneObject("Level") { controller };
        controller.Take(level);
    }

    /// <summary>Steps until the board is at rest.</summary>
    protected static void Settle()
    {
        for (var i = 0; i < Endless; i++)
        {
            if (!Engine.isRoundRunning) return;
            World.Step();
        }
        throw new TimeoutException("The board does not come to rest.");
    }

    protected static List<CellModel> Cells()
    {
        var cells = new List<CellModel>();
        foreach (var cell in Board.AllCells()) cells.Add(cell);
        return cells;
    }
}
