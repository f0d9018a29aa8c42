/*
 * Lets a second run of this program show the house in a large window and reads the megabytes it
 * prints.
 */
using System.Globalization;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class MapPicturesRow : IBenchRow
{
    private const double Most = 120;

    public string What => "pictures of the whole house in the evening, megabytes";
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        // Disposed only when the method ends, so the player's data is there for the whole run.
        using var player = new KnownPlayer();
        var megabytes = double.Parse(OtherProgram.RunSelf($"--scene {MapPictures.Name} --window 1080x1920 --data {player.Data}"), CultureInfo.InvariantCulture);
        return new($"{megabytes}", megabytes <= Most);
    }
}
