using System.IO;

namespace Velvet.Extras;

/// <summary>Plays the film that comes before everything else, and leads on to the name of the game.</summary>
public sealed class GoogleLogo : Component
{
    private const string Next = "logo";
    private const float Length = 2;

    /// <summary>When the film began, in real time: it takes as long at any speed of the game.</summary>
    public float Starttime { get; private set; }

    protected override void OnFirstFrame()
    {
        Starttime = Clock.RealNow;
        VideoPlayer.PlayFullScreen(Path.Combine(Folders.RawFiles, "play.mp4"), static () => { });
    }

    protected override void OnFrame()
    {
        if (Clock.RealNow - Starttime > Length) Scenes.Load(Next);
    }
}
