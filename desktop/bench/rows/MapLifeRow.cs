using Velvet.Desktop.Running;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>The finished house with everybody who lives there: what nearly every step stays below.</summary>
internal sealed class MapLifeRow : IBenchRow
{
    private const int Tasks = 32;

    private int steps;

    public string What => "the finished house and its people: 99 of 100 steps, milliseconds";
    public string Goal => StepTimes.Goal;

    public Figure Measure()
    {
        World.Begin(seed: 1);
        Scenes.ComeToLife(static () => MapScene.Build(Tasks, MapType.House));
        return StepTimes.Measure(Step, () => steps);
    }

    private void Step()
    {
        World.Step();
        steps++;
    }
}
