using System.Globalization;
using System.Linq;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class StartRow : IBenchRow
{
    private const int Starts = 5;
    private const double Most = 1.5;

    public string What => "process start to first picture, seconds";
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        var seconds = Enumerable.Range(0, Starts).Select(_ => Start()).Order().ElementAt(Starts / 2);
        return new($"{seconds:0.00}", seconds <= Most);
    }

    private static double Start() => double.Parse(OtherProgram.RunSelf("--time-start"), CultureInfo.InvariantCulture);
}
