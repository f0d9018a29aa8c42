using System.Globalization;
using System.IO;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>Somebody plays the real game for an hour, which takes some minutes.</summary>
internal sealed class EveningRow : IBenchRow
{
    private const int Minutes = 60;

    /// <summary>This much depends on when unused memory was last given back. Levels that leave their pictures behind would add hundreds.</summary>
    private const double MostGrowth = 60;

    public string What => "memory after fifteen levels and after an hour, megabytes";
    public string Goal => $"at most {MostGrowth} more";

    public Figure Measure()
    {
        var player = Directory.CreateTempSubdirectory("velvet-bench-").FullName;
        var options = "--by-itself --seed 4 --clock 2027-03-01T20:00 --no-sound --window 360x640 --speed 60 "
            + $"--quit-after {Minutes * 60} --data {Path.Combine(player, "data")}";
        var megabytes = Array.ConvertAll(OtherProgram.RunSelf(options).Split(' '), static text => double.Parse(text, CultureInfo.InvariantCulture));
        Directory.Delete(player, recursive: true);
        return new(FormattableString.Invariant($"{megabytes[0]:0} and {megabytes[1]:0}"), megabytes[1] - megabytes[0] <= MostGrowth);
    }
}
