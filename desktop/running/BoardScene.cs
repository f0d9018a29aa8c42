using Velvet.BoardCore;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Running;

/// <summary>A level of the first board by itself, as "--core board --level N" asks for it.</summary>
internal static class BoardScene
{
    public const string Name = "board";

    static BoardScene() => World.OnReset(static () => Level = 1);

    public static int Level { get; set; } = 1;

    public static void Build()
    {
        // The moves are those that players get.
        var player = TrialPlayer.Begin();
        (player.match3Data.level, player.giam_limitmove) = (Level, PopupGameStart.MoveReduction(Level));
        BoardStage.BuildScene(Level);
    }
}
