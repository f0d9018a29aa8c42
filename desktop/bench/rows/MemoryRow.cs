using System.Globalization;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class MemoryRow : IBenchRow
{
    private const double Most = 300;

    public string What => "memory after the gallery was walked, megabytes";
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        var megabytes = double.Parse(OtherProgram.RunSelf($"--scene {GalleryWalk.Name}"), CultureInfo.InvariantCulture);
        return new($"{megabytes}", megabytes <= Most);
    }
}
