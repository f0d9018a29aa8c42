using Velvet.Assets;
using Velvet.Desktop.Gallery;
using Velvet.GridCore;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>A board of the house that is full of bombs, and all of them go off, again and again: what nearly every step stays below.</summary>
internal sealed class GridBlastsRow : IBenchRow
{
    private const int WarmUp = 1200;
    private const int Steps = 3000;
    private const double Most = 4;

    private static readonly BombType[] Bombs = [BombType.Horizontal, BombType.Vertical, BombType.Square, BombType.Cross];

    private int rounds;

    public string What => "the house's board full of bombs that all go off: 99 of 100 steps, milliseconds";
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        World.Begin(seed: 1);
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(BombShow.NewLevel());
        for (var i = 0; i < WarmUp; i++) Step();
        var times = new double[Steps];
        for (var i = 0; i < Steps; i++)
        {
            var start = ThreadTime.Now;
            Step();
            times[i] = (ThreadTime.Now - start) * 1000;
        }
        Array.Sort(times);
        var time = times[Steps * 99 / 100];
        return new($"{time:0.00}, {rounds} times", time <= Most && rounds > 0);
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
