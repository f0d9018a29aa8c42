using System.Globalization;
using System.IO;

namespace Velvet.Desktop.Running;

/// <summary>"film 6.5" in a recording keeps pictures and sound of the next six and a half seconds, and then closes the window.</summary>
internal sealed class Film
{
    private const double PicturesPerSecond = 30;

    private readonly Window window;
    private readonly long end;
    private readonly SoundTrack sound;

    private Film(Window window, string folder, double seconds)
    {
        this.window = window;
        var count = (int)Math.Round(seconds * PicturesPerSecond);
        end = Clock.Step + Session.StepsIn(count / PicturesPerSecond);
        // Each picture shows the middle of its time.
        new Shots(folder, [.. Enumerable.Range(0, count).Select(static picture => (picture + 0.5) / PicturesPerSecond)]).Take(window);
        sound = new(Path.Combine(folder, "sound.f32"));
        window.Stepping += Hear;
    }

    /// <summary>Lets recordings film into a folder.</summary>
    public static void Allow(Window window, string folder)
    {
        StartException.Open(() => Directory.CreateDirectory(folder));
        // A board that is busy asks for the same act again.
        Film? film = null;
        Recording.Moves["film"] = seconds =>
        {
            film ??= new(window, folder, double.Parse(seconds, CultureInfo.InvariantCulture));
            return default;
        };
    }

    private void Hear()
    {
        sound.AddStep();
        if (Clock.Step < end) return;
        sound.Dispose();
        window.Close();
    }
}
