namespace VelvetEngine;

/// <summary>
/// Plays a film on the <see cref="Picture"/> of its object. A film is a bundle or folder of pictures in the order of their names.
/// What cannot be played is told, and the game goes on.
/// </summary>
public sealed class VideoPlayer : Component
{
    /// <summary>So many pictures are decoded ahead.</summary>
    private const int Ahead = 4;

    private readonly Queue<Texture> next = [];
    private Texture? shown;
    private string[] frames = [];
    private float passed;
    private int decoded;

    /// <summary>A path or a "file://" address.</summary>
    public string Source { get; set; } = "";

    public float FramesPerSecond { get; set; } = 24;
    public bool Loop { get; set; }

    public Handlers Prepared { get; } = [];
    public Handlers Ended { get; } = [];
    public Handlers<string> Failed { get; } = new();

    public bool IsPrepared => frames.Length > 0;
    public bool IsPlaying { get; private set; }

    /// <summary>Seconds; 0 until it is prepared.</summary>
    public float Length => frames.Length / FramesPerSecond;

    /// <summary>Plays a film over everything and calls back when it has ended or cannot be played.</summary>
    public static void PlayFullScreen(string source, Action ended)
    {
        var player = new VideoPlayer { Source = source };
        var canvas = new SceneObject("Film", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.OverAll, SortingOrder = short.MaxValue },
            new CanvasTouches(),
            new SceneObject("Picture", new RectTransform().Fill()) { new Picture(), player },
        };
        void End()
        {
            World.Destroy(canvas);
            ended();
        }
        player.Ended.Add(End);
        player.Failed.Add(_ => End());
        player.Play();
    }

    /// <summary>Reads what the film consists of; the answer comes in the next step.</summary>
    public void Prepare() => MainThread.Post(() =>
    {
        if (Gone || IsPrepared) return;
        var path = WebRequest.FilePathOf(Source) ?? Source;
        if (Bundle.Open(path) is { } film) frames = [.. film.Names.Where(IsPicture).Order(StringComparer.Ordinal).Select(name => film.FindFile(name)!)];
        if (IsPrepared) Prepared.Call();
        else
        {
            IsPlaying = false;
            Failed.Call($"\"{Source}\" is no film");
        }
    });

    public void Play()
    {
        if (!IsPrepared) Prepare();
        IsPlaying = true;
    }

    /// <summary>Ends the film; it begins anew when it is played again.</summary>
    public void Stop()
    {
        IsPlaying = false;
        (passed, decoded) = (0, 0);
        next.Clear();
    }

    protected internal override void OnFrame()
    {
        if (!IsPlaying || !IsPrepared) return;
        while (next.Count < Ahead && decoded < frames.Length && Texture.FromFile(Source, frames[decoded]) is { } texture)
        {
            next.Enqueue(texture);
            decoded++;
        }
        if (passed <= 0 && next.TryDequeue(out var frame))
        {
            passed += 1 / FramesPerSecond;
            shown?.Release();
            Owner.Get<Picture>()!.Texture = shown = frame;
        }
        else if (passed <= 0) End();
        passed -= Clock.UnscaledDelta;
    }

    private void End()
    {
        Stop();
        if (Loop) Play();
        else Ended.Call();
    }

    private static bool IsPicture(string name) => name.EndsWith(".png", StringComparison.Ordinal) || name.EndsWith(".webp", StringComparison.Ordinal);
}
