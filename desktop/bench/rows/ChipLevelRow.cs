/*
 * Plays one level of chips from start to result, making the first move found whenever the game
 * lets one act. Build has to load the tables and the scene before Play can start the level.
 */
using Velvet.ChipCore;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class ChipLevelRow : WholeLevelRow
{
    private const int Level = 3;

    public override string What => "a whole level of chips without a window, seconds";

    protected override void Build()
    {
        ServerDataTable.Instance!.LoadTableFromLocalFile();
        ChipStage.BuildScene(null);
    }

    protected override void Play()
    {
        var level = GameMain.main;
        level.StartProto(Level);
        while (!level.isGameResult)
        {
            World.Step();
            if (ControlAssistant.MayAct()) Move(GameMain.FindMoves(false)[0]);
        }
    }

    /// <summary>
    /// Looks for the side on which the chip's neighbour is the move's target, as Swap wants a
    /// direction and not a cell.
    /// </summary>
    internal static void Move(GameMain.Move move) =>
        move.From.GetChip()!.Swap(Array.Find(Utils.straightSides, side => move.From[side] == move.To));
}
