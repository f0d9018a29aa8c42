using Velvet.GridCore;
using Velvet.Tools.Grids;

namespace Velvet.Tools.Balance;

/// <summary>Plays one level of the third board to its end in a world without a window.</summary>
public static class GridGame
{
    /// <summary>Who needs more moves has lost.</summary>
    private const int MostMoves = 50;

    /// <summary>Plays on past the level's own moves, so that the answer tells how any number of them would do.</summary>
    public static GameResult Play(GridLevel level, int seed)
    {
        var given = level.Moves;
        World.Begin(seed);
        level.Moves = MostMoves;
        var game = GridScene.Begin(level, 1, seed % level.FirstBoards).level;
        level.Moves = given;

        var (engine, shuffles) = (Engine.Instance!, 0);
        // Whoever is given a spoon uses it.
        foreach (var spoon in level.Lessons.Where(static lesson => lesson.Kind == "spoon")) GridScene.Follow(engine, spoon);
        var rests = new List<float>();
        while (!game.isComplete && game.moves > 0 && LevelController.Current!.LevelFailState == LevelFailReason.None)
        {
            rests.Add(Clock.Now);
            if (GridPlayer.Choose() is { } move) GridScene.Swap(engine, move);
            else if (!engine.TriggerBombByClick(engine.grid.BombToTap))
            {
                if (engine.Shuffle().Count == 0) break;
                shuffles++;
            }
            GridScene.AwaitRest(engine);
        }
        return new(
            game.isComplete ? MostMoves - game.moves : null,
            shuffles,
            engine.grid.AllCells(engine.grid.activeRange).Count(static cell => cell is { isEmpty: true }),
            rests);
    }
}
