using System.Globalization;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class MemoryRow : IBenchRow
{
    /// <summary>About 295 are usual. At times the graphics driver's memory is more fragmented, which takes some more.</summary>
    private const double Most = 315;

    /// <summary>What fits most desktops. Without a graphics card the window's pixels lie in the program's own memory.</summary>
    public const string UsualSize = "540x960";

    public string What => "memory after the gallery was walked, megabytes";
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        using var player = new KnownPlayer();
        var megabytes =
            double.Parse(OtherProgram.RunSelf($"--scene {GalleryWalk.Name} --window {UsualSize} --data {player.Data}"), CultureInfo.InvariantCulture);
        return new($"{megabytes}", megabytes <= Most);
    }
}
