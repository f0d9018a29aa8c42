namespace VelvetEngine;

/// <summary>Music that plays one piece at a time. Each named channel stops and fades by itself; its fades are no tweens, so nothing kills them.</summary>
public sealed class MusicChannel
{
    private static readonly Dictionary<string, MusicChannel> Channels = new(StringComparer.Ordinal);

    private readonly List<Track> tracks = [];
    private string next = "";

    static MusicChannel()
    {
        World.OnStep(Phase.Tweens, StepAll);
        World.OnReset(Channels.Clear);
    }

    private MusicChannel() { }

    /// <summary>The name of what plays now, or is fading in; empty when nothing does.</summary>
    public string Current { get; private set; } = "";

    public float Volume { get; set; } = 1;
    public bool Mute { get; set; }

    /// <summary>The channel of a name, such as "BGM".</summary>
    public static MusicChannel Named(string name)
    {
        if (!Channels.TryGetValue(name, out var channel)) Channels[name] = channel = new();
        return channel;
    }

    /// <summary>Changes to a piece, fading the old one out and the new one in. The piece that already plays goes on unless it is to start again.</summary>
    public void Play([Names<SoundClip>] string name, bool loop = true, float fade = 0, bool restart = false)
    {
        if (name == Current && !restart) return;
        Stop(fade);
        if (Audio.Play(SoundClip.Find(name), loop: loop, isMusic: true) is not { } voice) return;
        Current = name;
        var track = new Track(voice) { Level = fade > 0 ? 0 : 1 };
        track.FadeTo(1, fade);
        tracks.Add(track);
        Tune(track);
    }

    /// <summary>Plays a jingle once and then a loop.</summary>
    public void PlayThen([Names<SoundClip>] string jingle, [Names<SoundClip>] string loop)
    {
        Play(jingle, loop: false, restart: true);
        next = loop;
    }

    /// <summary>Ends the music at once or over some seconds.</summary>
    public void Stop(float fade = 0)
    {
        Current = next = "";
        foreach (var track in tracks) track.FadeTo(0, fade);
        RemoveSilent();
    }

    private static void StepAll()
    {
        foreach (var channel in Channels.Values) channel.Step();
    }

    private void Step()
    {
        if (tracks.Count == 0 && next.Length == 0) return;
        foreach (var track in tracks)
        {
            track.Step();
            Tune(track);
        }
        RemoveSilent();
        if (tracks.Count > 0) return;
        var following = next;
        Current = next = "";
        if (following.Length > 0) Play(following);
    }

    private void Tune(Track track)
    {
        track.Voice.Volume = track.Level * Volume;
        track.Voice.Mute = Mute;
    }

    private void RemoveSilent() => tracks.RemoveAll(static track =>
    {
        if (track.IsFadedOut) track.Voice.Stop();
        return !track.Voice.IsPlaying;
    });

    /// <summary>A piece with its place in a fade.</summary>
    private sealed class Track(Voice voice)
    {
        private float target = 1;
        private float speed;

        public Voice Voice => voice;
        public float Level { get; set; }
        public bool IsFadedOut => target == 0 && Level <= 0;

        public void FadeTo(float level, float seconds)
        {
            target = level;
            if (seconds > 0) speed = 1 / seconds;
            else Level = level;
        }

        public void Step() =>
            Level = Level < target ? MathF.Min(Level + speed * Clock.StepLength, target) : MathF.Max(Level - speed * Clock.StepLength, target);
    }
}
