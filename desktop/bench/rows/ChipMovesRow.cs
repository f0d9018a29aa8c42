using Velvet.ChipCore;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>A level of chips in which one move follows the other, and that begins anew when it ends: what nearly every step stays below.</summary>
internal sealed class ChipMovesRow : IBenchRow
{
    private const int Level = 3;

    private int moves;

    public string What => "level of chips, move after move: 99 of 100 steps, milliseconds";
    public string Goal => StepTimes.Goal;

    public Figure Measure()
    {
        World.Begin(seed: 1);
        ServerDataTable.Instance!.LoadTableFromLocalFile();
        ChipStage.BuildScene(null);
        World.Step();
        GameMain.main.StartProto(Level);
        return StepTimes.Measure(Step, () => moves);
    }

    private void Step()
    {
        World.Step();
        if (GameMain.main.isGameResult) GameMain.main.StartProto(Level);
        if (!ControlAssistant.MayAct()) return;
        ChipLevelRow.Move(GameMain.FindMoves(false)[0]);
        moves++;
    }
}
