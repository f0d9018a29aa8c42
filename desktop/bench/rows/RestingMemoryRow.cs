/*
 * Builds the resting scene, leaves its settling steps unmeasured, and passes only when the 600
 * steps after them allocate nothing.
 */
namespace Velvet.Desktop.Bench.Rows;

internal sealed class RestingMemoryRow : IBenchRow
{
    private const int Steps = 600;

    public string What => "500 objects at rest, bytes allocated a step";
    public string Goal => "0";

    public Figure Measure()
    {
        World.Begin();
        RestingScene.Build();
        var bytes = StepCost.Measure(RestingScene.Settling, Steps).Bytes;
        return new($"{bytes:0.#}", bytes == 0);
    }
}
