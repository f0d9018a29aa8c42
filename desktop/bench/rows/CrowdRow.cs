using System.Globalization;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>The engine against a program that does the same with nothing but the graphics library.</summary>
internal sealed class CrowdRow : IBenchRow
{
    private const int Width = 540;
    private const int Height = 960;
    private const int WarmUp = 50;
    private const int Measured = 80;

    /// <summary>The times of each program vary more than the two programs differ, so they are measured by turns.</summary>
    private const int Turns = 5;

    /// <summary>Slow enough that a busy machine, too, draws a picture for each step.</summary>
    private const float Speed = 0.25f;

    private const double Most = 1.5;

    public string What => $"{CrowdScene.Count} moving sprites, processor time of a picture against a bare program";
    public string Goal => $"at most {Most} times";

    public Figure Measure()
    {
        if (OtherProgram.Build("tests/bare") is not { } bare) return new("needs the repository and the .NET SDK", false);
        var turns = Measure(() => double.Parse(OtherProgram.Run(bare, $"{Width} {Height}"), CultureInfo.InvariantCulture));
        turns.Sort(static (one, other) => one.Times.CompareTo(other.Times));
        var (least, middle, most) = (turns[0], turns[Turns / 2], turns[^1]);
        return new(
            $"{middle.Times:0.00} times ({middle.Own:0.00} ms, bare {middle.Bare:0.00} ms), {least.Times:0.00} to {most.Times:0.00}, {middle.Bytes} bytes allocated",
            middle.Times <= Most);
    }

    /// <summary>The window stands still while the bare program has its turn.</summary>
    private static List<Turn> Measure(Func<double> measureBare)
    {
        World.Begin(seed: 1);
        var turns = new List<Turn>(Turns);
        var times = new List<double>(Measured);
        var allocated = new List<long>(Measured);
        var (pictures, steps, start, startBytes) = (0, 0, 0.0, 0L);
        using var window = new Window(new("Velvet Parade") { Width = Width, Height = Height, HearsPlayer = false, Speed = Speed });
        window.Stepping += () =>
        {
            if (steps++ == 0) (start, startBytes) = (ThreadTime.Now, GC.GetAllocatedBytesForCurrentThread());
        };
        window.Drawn += () =>
        {
            // A picture after a stall has several steps in it.
            if (++pictures > WarmUp && steps == 1)
            {
                times.Add((ThreadTime.Now - start) * 1000);
                allocated.Add(GC.GetAllocatedBytesForCurrentThread() - startBytes);
            }
            steps = 0;
            if (times.Count < Measured) return;
            times.Sort();
            allocated.Sort();
            turns.Add(new(times[Measured / 2], measureBare(), allocated[Measured / 2]));
            times.Clear();
            allocated.Clear();
            pictures = 0;
            if (turns.Count == Turns) window.Close();
        };
        CrowdScene.Build();
        window.Run();
        return turns;
    }

    /// <summary>Milliseconds of the middle picture in both programs, and what the engine allocated for it.</summary>
    private readonly record struct Turn(double Own, double Bare, long Bytes)
    {
        public double Times => Own / Bare;
    }
}
