using System.Collections;
using Velvet.ChipCore;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>A tray of chips for pages that show what can happen on it: its moves never end.</summary>
internal static class EndlessTray
{
    public const int Moves = 99;

    /// <summary>Over the tray of helpers, which nobody needs here.</summary>
    private const int AboveScreen = 20;

    /// <summary>The scene of a page, with what leads it.</summary>
    public static void Build<TShow>(string name) where TShow : Part, new()
    {
        TrialPlayer.Begin();
        ChipStage.BuildScene(null);
        _ = new SceneObject(name, new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = AboveScreen },
            new CanvasTouches(),
            new TShow(),
        };
    }

    /// <summary>Lays out so many rows from below, which are filled from above.</summary>
    public static void Start(int rows)
    {
        var level = new MapData { moveCount = Moves };
        (level.collectBlocks[0].blockType, level.collectBlocks[0].count) = ("N1", 999);
        var board = level.listBoardData[0];
        for (var x = 0; x < MapData.MaxWidth; x++)
        {
            for (var y = rows; y < MapData.MaxHeight; y++) board.slots[x, y] = false;
            board.AddGeneratorDropList(new(x, rows - 1));
        }
        GameMain.main.StartProto(level);
    }

    /// <summary>Waits until the board is at rest, and gives back the moves.</summary>
    public static IEnumerator AwaitTurn()
    {
        yield return Wait.Until(static () => GameMain.main is { isPlaying: true, canSwap: true, isTurnResultEnd: true } level && level.CanIWait());
        GameMain.main.MoveCount = Moves;
    }
}
