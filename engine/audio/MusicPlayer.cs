namespace VelvetEngine;

/// <summary>One piece of music at a time: whoever asks last is heard. Its fades are no tweens, so nothing kills them.</summary>
public static class MusicPlayer
{
    /// <summary>What plays now, and what is still fading out.</summary>
    private static readonly List<Track> Tracks = [];
    private static readonly Queue<(SoundClip? Clip, float FadeIn)> Following = new();
    private static Track? current;

    static MusicPlayer()
    {
        World.OnStep(Phase.Tweens, Step);
        World.OnReset(() =>
        {
            Tracks.Clear();
            Following.Clear();
            (current, Mute) = (null, false);
        });
    }

    /// <summary>What plays now, or is about to begin.</summary>
    public static SoundClip? Current => current?.Voice.Clip;

    /// <summary>Music runs on without being heard.</summary>
    public static bool Mute { get; set; }

    /// <summary>Changes to a piece: the old one fades out, then the new one in. The piece that already plays goes on unless it is to start again.</summary>
    public static void Play(SoundClip? clip, bool loop = true, float fadeOut = 0, float fadeIn = 0, float volume = 1, bool restart = false)
    {
        Following.Clear();
        if (restart || clip != Current) Begin(clip, loop, fadeOut, fadeIn, volume);
    }

    /// <summary>Plays pieces one after another and repeats the last, as a jingle that leads into a loop.</summary>
    public static void PlayInOrder(float fadeIn, params SoundClip?[] clips)
    {
        Play(clips[0], loop: clips.Length == 1, fadeIn: fadeIn);
        foreach (var clip in clips.Skip(1)) Following.Enqueue((clip, fadeIn));
    }

    /// <summary>Ends the music at once or over some seconds.</summary>
    public static void Stop(float fade = 0)
    {
        Following.Clear();
        Leave(fade);
    }

    /// <summary>Makes the piece that plays now louder or quieter.</summary>
    public static void FadeTo(float volume, float seconds) => current?.FadeTo(volume, seconds);

    /// <summary>Lets the piece that plays now rise from silence, as after it was muted.</summary>
    public static void FadeIn(float seconds) => current?.FadeIn(seconds);

    private static void Begin(SoundClip? clip, bool loop, float fadeOut, float fadeIn, float volume)
    {
        Leave(fadeOut);
        if (Audio.Play(clip, loop: loop, delay: fadeOut, isMusic: true) is not { } voice) return;
        voice.Mute = Mute;
        current = new(voice, volume);
        current.FadeIn(fadeIn);
        Tracks.Add(current);
    }

    /// <summary>What fades out already keeps its pace.</summary>
    private static void Leave(float fade)
    {
        current?.Leave(fade);
        current = null;
    }

    private static void Step()
    {
        foreach (var track in Tracks) track.Step();
        Tracks.RemoveAll(static track => !track.Voice.IsPlaying);
        if (current is { Voice.IsPlaying: false }) current = null;
        if (current is null && Following.TryDequeue(out var next)) Begin(next.Clip, loop: Following.Count == 0, fadeOut: 0, next.FadeIn, volume: 1);
    }

    /// <summary>A piece with its place in a fade.</summary>
    private sealed class Track(Voice voice, float volume)
    {
        private float speed;
        private bool isLeaving;

        public Voice Voice => voice;

        public void FadeIn(float seconds)
        {
            if (seconds > 0) voice.Volume = 0;
            FadeTo(volume, seconds);
        }

        public void FadeTo(float level, float seconds)
        {
            volume = level;
            if (seconds > 0) speed = MathF.Abs(volume - voice.Volume) / seconds;
            else voice.Volume = volume;
        }

        public void Leave(float seconds)
        {
            isLeaving = true;
            FadeTo(0, seconds);
            if (seconds <= 0 || !voice.HasBegun) voice.Stop();
        }

        public void Step()
        {
            voice.Mute = Mute;
            if (!voice.HasBegun) return;
            var change = speed * Clock.StepLength;
            voice.Volume += Math.Clamp(volume - voice.Volume, -change, change);
            if (isLeaving && voice.Volume <= 0) voice.Stop();
        }
    }
}
