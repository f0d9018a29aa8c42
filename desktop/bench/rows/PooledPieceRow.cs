/*
 * Times taking a prefab from the pools and giving it back, in 200 rounds of 5000 pairs. The pools
 * have to finish preloading before the first round, so the world is stepped until they report it.
 * The row passes at 3 microseconds or less a pair, with no bytes allocated in the last round.
 */
using Velvet.Assets;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class PooledPieceRow : IBenchRow
{
    /// <summary>The first quarter of a second or so runs on code that the compiler has not optimised yet.</summary>
    private const int Rounds = 200;
    private const int Takings = 5000;
    private const double Most = 3;

    public string What => "taking a pooled piece and giving it back, microseconds";
    public string Goal => $"at most {Most}, 0 bytes";

    public Figure Measure()
    {
        World.Begin();
        var pools = GamePools.NewManager();
        _ = new SceneObject("Pools") { pools };
        pools.OnSceneLoad(PoolPlace.Level, null);
        while (pools.preloadProgress < 1) World.Step();
        var board = new SceneObject("Board").Transform;

        var (best, bytes) = (double.MaxValue, 0L);
        for (var round = 0; round < Rounds; round++)
        {
            var (start, before) = (ThreadTime.Now, GC.GetAllocatedBytesForCurrentThread());
            for (var i = 0; i < Takings; i++) TakeAndReturn(board);
            // Overwritten in each round, so only the last round counts and what the early ones
            // allocate drops out.
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            // The fastest round, as microseconds a pair: 0.01 seconds / 5000 * 1e6 = 2.
            best = double.Min(best, (ThreadTime.Now - start) / Takings * 1e6);
            World.Step();
        }
        return new($"{best:0.0}, {bytes / (double)Takings:0.#} bytes", best <= Most && bytes == 0);
    }

    private static void TakeAndReturn(Transform board)
    {
        var piece = AssetUtility.InstantiatePrefab(BreathingJelly.Path)!;
        piece.Transform.SetParent(board, keepWorld: false);
        AssetUtility.PoolDestroy(piece);
    }
}
