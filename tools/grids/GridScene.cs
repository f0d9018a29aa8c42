using Velvet.GridCore;

namespace Velvet.Tools.Grids;

/// <summary>Plays levels of the third board in a world without a window.</summary>
public static class GridScene
{
    /// <summary>Steps within which any turn has to come to rest.</summary>
    private const int LongestTurn = 7200;

    /// <summary>The board with which an attempt begins, coloured and ready for its first move.</summary>
    public static LevelController Begin(GridLevel level, int id, int board)
    {
        var controller = new SceneObject("Level").Add<LevelController>();
        controller.Take(Read(level, id, board));
        return controller;
    }

    /// <summary>An attempt as the game reads it.</summary>
    public static LevelModel Read(GridLevel level, int id, int board)
    {
        var record = new LevelConfig(JxJSON.Deserialize(level.ToRecord(id).ToJsonString())!);
        record.SetSeeds(JxJSON.Deserialize(level.ToSeeds().ToJsonString())!);
        return new(record, board);
    }

    public static void Swap(Engine engine, SwapablePair pair)
    {
        LevelController.Current!.level.moves--;
        engine.DoSwapping(pair);
        JxCore.ModelBinder.OnPropChanged("SuccessfulSwitch");
        AwaitRest(engine);
    }

    public static void AwaitRest(Engine engine)
    {
        for (var step = 0; engine.isRoundRunning; step++)
        {
            if (step > LongestTurn) throw new TimeoutException("the board never comes to rest");
            World.Step();
        }
    }

    /// <summary>Does what a lesson asks for. False when it cannot be done.</summary>
    public static bool Follow(Engine engine, GridLesson lesson)
    {
        var cells = lesson.Cells.Select(place => engine.grid.GetCellAt(engine.grid.rowSpan - place.Row, place.Column - 1)).ToArray();
        switch (lesson.Kind, cells)
        {
            case ("swap", [{ } from, { } to]) when engine.TrySwapping(from, to) is { } pair:
                Swap(engine, pair);
                return true;
            case ("touch", [{ } bomb]) when engine.TriggerBombByClick(bomb): break;
            case ("spoon", [{ } cell]) when cell.CanUseProp(PropsType.Spoon):
                engine.UseProps(PropsType.Spoon, cell);
                break;
            default: return lesson.Kind == "look";
        }
        AwaitRest(engine);
        return true;
    }
}
