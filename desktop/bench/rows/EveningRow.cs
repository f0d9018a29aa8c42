using System;
using System.Globalization;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>Somebody plays the real game for an hour, which takes some minutes.</summary>
internal sealed class EveningRow : IBenchRow
{
    private const int Minutes = 60;

    /// <summary>What a level may leave behind for good: nothing that adds up.</summary>
    private const double MostGrowth = 40;

    public string What => "memory after ten levels and after an hour, megabytes";
    public string Goal => $"at most {MostGrowth} more";

    public Figure Measure()
    {
        using var player = new KnownPlayer();
        var megabytes = Array.ConvertAll(OtherProgram.RunSelf($"--by-itself --no-sound --window 360x640 --speed 60 --quit-after {Minutes * 60} --data {player.Data}").Split(' '), static text => double.Parse(text, CultureInfo.InvariantCulture));
        return new(FormattableString.Invariant($"{megabytes[0]:0} and {megabytes[1]:0}"), megabytes[1] - megabytes[0] <= MostGrowth);
    }
}
