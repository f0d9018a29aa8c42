using Velvet.Foundation;
using Velvet.GridCore;
using VelvetEngine;

namespace Velvet.Tools.Grids;

/// <summary>Begins levels of the third board in a world without a window.</summary>
public static class GridScene
{
    /// <summary>The board with which an attempt begins, coloured and ready for its first move.</summary>
    public static LevelController Begin(GridLevel level, int id, int board)
    {
        var record = new LevelConfig(JxJSON.Deserialize(level.ToRecord(id).ToJsonString())!);
        record.SetSeeds(JxJSON.Deserialize(level.ToSeeds().ToJsonString())!);
        var controller = new SceneObject("Level").Add<LevelController>();
        controller.Take(new(record, board));
        return controller;
    }
}
