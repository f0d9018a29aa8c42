namespace Velvet.Desktop.Bench.Rows;

internal sealed class MemoryRow : IBenchRow
{
    private const double Most = 300;

    public string What => "memory after the gallery was walked, megabytes";
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        var (_, megabytes) = OtherProgram.RunSelf($"--scene {GalleryWalk.Name}");
        return new($"{megabytes:0}", megabytes is > 0 and <= Most);
    }
}
