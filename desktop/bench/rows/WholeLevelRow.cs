using Velvet.Shop;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>A level from its first step to its last move, as tools play them by the thousand.</summary>
internal abstract class WholeLevelRow : IBenchRow
{
    private const int Games = 20;
    private const double Most = 0.1;

    public abstract string What { get; }
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        var time = 0d;
        // The first half only warms up.
        for (var seed = -Games; seed < Games; seed++)
        {
            World.Begin(seed);
            Build();
            // The store is open before a level begins.
            _ = IAPManager.Instance;
            World.Step();
            var start = ThreadTime.Now;
            Play();
            if (seed >= 0) time += (ThreadTime.Now - start) / Games;
        }
        return new($"{time:0.000}", time <= Most);
    }

    /// <summary>The world that the level is played in.</summary>
    protected abstract void Build();

    protected abstract void Play();
}
