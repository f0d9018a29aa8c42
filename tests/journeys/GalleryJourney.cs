using System.IO;
using Xunit;

namespace Velvet.Tests;

public sealed class GalleryJourney
{
    private static readonly string Walk = Path.Combine("recordings", "gallery.txt");

    /// <summary>Pages and answers of their controls, in the order in which the recording comes to them.</summary>
    private static readonly string[] Stations =
    [
        "Buttons", "The large Pink button", "It is awake", "Small things", "Mail: 2", "Surfaces", "Controls", "Tab 2", "On", "80 %", "Hello, Mila!",
        "Lists", "waves back", "Messages", "Pictures", "room/rug", "Languages", "(ko)", "Texts", "Particles", "confetti", "Trails", "Masks", "A window",
        "Tweens", "InOutQuad", "Sounds", "Music: event", "camera", "Level", "Home", "Clock comes along", "Popup", "17 pages",
    ];

    [Fact]
    public void AWalkThroughAllPagesFindsEveryControlWorkingAndCanBeRepeatedExactly()
    {
        var heard = Path.GetTempFileName();
        var first = GameRun.To("--scene", "gallery", "--seed", "5", "--speed", "20", "--input", Walk, "--record", heard, "--quit-after", "54");
        Assert.Equal((0, ""), (first.ExitCode, first.Errors));
        var at = 0;
        foreach (var station in Stations)
        {
            while (at < first.Output.Length && !first.Output[at].Contains(station)) at++;
            Assert.True(at < first.Output.Length, $"\"{station}\" was not reached:\n{string.Join('\n', first.Output)}");
        }

        // A recording knows the scene and the seed that it was made with.
        var second = GameRun.To("--speed", "12", "--input", heard, "--quit-after", "54");
        Assert.StartsWith("State after 3240 steps", second.State);
        Assert.Equal(first.State, second.State);
        File.Delete(heard);
    }
}
