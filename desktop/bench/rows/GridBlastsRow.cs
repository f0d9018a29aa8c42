using Velvet.Assets;
using Velvet.Desktop.Gallery;
using Velvet.GridCore;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>A board of the house that is full of bombs, and all of them go off, again and again: what nearly every step stays below.</summary>
internal sealed class GridBlastsRow : IBenchRow
{
    private static readonly BombType[] Bombs = [BombType.Horizontal, BombType.Vertical, BombType.Square, BombType.Cross];

    private int rounds;

    public string What => "the house's board full of bombs that all go off: 99 of 100 steps, milliseconds";
    public string Goal => StepTimes.Goal;

    public Figure Measure()
    {
        World.Begin(seed: 1);
        GameConfig.Instance!.LoadAtOnce();
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(BombShow.NewLevel());
        return StepTimes.Measure(Step, () => rounds);
    }

    private void Step()
    {
        World.Step();
        if (Engine.Instance is not { isRoundEnded: true } engine) return;
        rounds++;
        foreach (var cell in engine.grid.AllCells())
        {
            if (cell.element is { } piece)
                engine.ReplaceElement(piece, ElementModel.CreateBomb(Bombs[RandomSource.Range(0, Bombs.Length)], ElementColor.None), true, true);
        }
        engine.TriggerBombByClick(engine.grid.GetCellAt(0, 0));
    }
}
