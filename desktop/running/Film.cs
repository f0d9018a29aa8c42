using System.Globalization;
using System.IO;

namespace Velvet.Desktop.Running;

/// <summary>"film 6.5" in a recording keeps pictures and sound of the next six and a half seconds, and then closes the window.</summary>
internal sealed class Film
{
    private const int PicturesPerSecond = 30;
    private static readonly long StepsPerPicture = Session.StepsIn(1.0 / PicturesPerSecond);

    private readonly Window window;
    private readonly string folder;
    private readonly int length;
    private readonly long start = Clock.Step;
    private readonly SoundTrack sound;
    private int taken;

    private Film(Window window, string folder, double seconds)
    {
        (this.window, this.folder) = (window, folder);
        length = (int)Math.Round(seconds * PicturesPerSecond);
        sound = new(Path.Combine(folder, "sound.f32"));
        window.IsPictureWanted = IsDue;
        window.Drawn += Take;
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

    private bool IsDue() => taken < length && Clock.Step > start + taken * StepsPerPicture;

    private void Take()
    {
        if (IsDue()) Screenshot.Save(Path.Combine(folder, $"{taken++:0000}.png"));
    }

    private void Hear()
    {
        sound.AddStep();
        if (Clock.Step < start + length * StepsPerPicture) return;
        sound.Dispose();
        window.Close();
    }
}
