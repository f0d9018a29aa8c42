/*
 * Runs the scene-change scene in a process of its own with a known player's data, reads two
 * numbers from its output, and passes only when the second is no larger than the first.
 */
using System.Globalization;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class PicturesRow : IBenchRow
{
    public string What => "pictures after two and after ten scene changes, megabytes";
    public string Goal => "no growth";

    public Figure Measure()
    {
        using var player = new KnownPlayer();
        var megabytes = Array.ConvertAll(
            OtherProgram.RunSelf($"--scene {SceneChanges.Name} --data {player.Data}").Split(' '),
            static line => double.Parse(line, CultureInfo.InvariantCulture));
        return new($"{megabytes[0]} and {megabytes[1]}", megabytes[1] <= megabytes[0]);
    }
}
