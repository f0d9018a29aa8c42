namespace VelvetEngine;

/// <summary>One piece of music at a time: whoever asks last is heard. Its fades are no tweens, so nothing kills them.</summary>
public static class MusicPlayer
{
    /// <summary>What plays now, and what is still fading out.</summary>
    private static readonly List<Track> Tracks = [];
    private static readonly Queue<(SoundClip? Clip, float FadeIn, bool Resumes)> Following = new();

    /// <summary>How many seconds of each piece had played when it gave way to another.</summary>
    private static readonly Dictionary<SoundClip, float> Places = [];
    private static Track? current;

    /// <summary>What began last, also when it has ended.</summary>
    private static (SoundClip? Clip, bool Loop) latest;

    static MusicPlayer()
    {
        World.OnStep(Phase.Tweens, Step);
        World.OnReset(() =>
        {
            Tracks.Clear();
            Following.Clear();
            Places.Clear();
            (current, latest, Mute) = (null, default, false);
        });
    }

    /// <summary>What plays now, or is about to begin.</summary>
    public static SoundClip? Current => current?.Voice.Clip;

    /// <summary>How loud the piece that plays now is, from 0 to 1.</summary>
    public static float Volume => current?.Voice.Volume ?? 0;

    /// <summary>Music runs on without being heard.</summary>
    public static bool Mute { get; set; }

    /// <summary>
    /// Changes to a piece: the old one fades out, then the new one in. The piece that already plays goes on.
    /// What plays only once does not fade in, so that its first notes are heard.
    /// </summary>
    /// <param name="after">Seconds of a jingle that is heard first.</param>
    /// <param name="resumes">Goes on where it gave way the last time.</param>
    public static void Play(SoundClip? clip, bool loop = true, float fadeOut = 0, float fadeIn = 0, float after = 0, bool resumes = false)
    {
        Following.Clear();
        if (clip != Current) Begin(clip, loop, fadeOut, fadeIn, after, resumes);
    }

    /// <summary>Plays pieces one after another and repeats the last, as a jingle that leads into a loop.</summary>
    public static void PlayInOrder(float fadeIn, params SoundClip?[] clips)
    {
        Play(clips[0], loop: clips.Length == 1, fadeIn: fadeIn);
        foreach (var clip in clips.Skip(1)) Following.Enqueue((clip, fadeIn, Resumes: false));
    }

    /// <summary>Plays a piece once between two parts of a loop.</summary>
    public static void PlayBetween(SoundClip? clip, float fadeOut, float fadeIn)
    {
        if (clip == Current) return;
        if (current is { Voice.Loop: true }) Following.Enqueue((Current, fadeIn, Resumes: true));
        Begin(clip, loop: false, fadeOut, fadeIn: 0);
    }

    /// <summary>Ends the music at once or over some seconds.</summary>
    public static void Stop(float fade = 0)
    {
        Following.Clear();
        Leave(fade);
    }

    /// <summary>Plays the piece again that was stopped last, from where it was.</summary>
    public static void Resume(float fadeIn = 0)
    {
        if (current is null) Begin(latest.Clip, latest.Loop, fadeOut: 0, fadeIn, resumes: true);
    }

    /// <summary>Lets nothing follow the piece that plays now.</summary>
    public static void ForgetFollowing() => Following.Clear();

    /// <summary>Makes the piece that plays now louder or quieter.</summary>
    public static void FadeTo(float volume, float seconds) => current?.FadeTo(volume, seconds);

    /// <summary>Lets the piece that plays now rise from silence, as after it was muted.</summary>
    public static void FadeIn(float seconds) => current?.FadeIn(seconds);

    private static void Begin(SoundClip? clip, bool loop, float fadeOut, float fadeIn, float after = 0, bool resumes = false)
    {
        Leave(fadeOut);
        latest = (clip, loop);
        if (Tracks.Find(track => track.Voice is { IsPlaying: true } voice && voice.Clip == clip) is { } leaving)
        {
            leaving.Return(fadeIn);
            current = leaving;
            return;
        }
        foreach (var track in Tracks) after = MathF.Max(after, track.TimeLeft);
        var from = resumes && clip is not null ? Places.GetValueOrDefault(clip) : 0;
        if (Audio.Play(clip, loop: loop, delay: after, isMusic: true, from: from) is not { } voice) return;
        voice.Mute = Mute;
        current = new(voice);
        current.FadeIn(loop ? fadeIn : 0);
        Tracks.Add(current);
    }

    /// <summary>Fades out the piece that plays now. One that is already fading out keeps its pace.</summary>
    private static void Leave(float fade)
    {
        if (current is null) return;
        Places[current.Voice.Clip] = current.Voice.Position;
        current.Leave(fade);
        current = null;
    }

    private static void Step()
    {
        foreach (var track in Tracks) track.Step();
        Tracks.RemoveAll(static track => !track.Voice.IsPlaying);
        if (current is { Voice.IsPlaying: false }) current = null;
        if (current is null && Following.TryDequeue(out var next)) Begin(next.Clip, loop: Following.Count == 0, fadeOut: 0, next.FadeIn, resumes: next.Resumes);
    }

    /// <summary>A piece that plays, with the fade that it is in.</summary>
    private sealed class Track(Voice voice)
    {
        private float volume = 1;
        private float speed;
        private bool isLeaving;

        public Voice Voice => voice;

        /// <summary>Seconds for which it is still heard while it fades out.</summary>
        public float TimeLeft => isLeaving && voice is { IsPlaying: true, Volume: > 0 } ? voice.Volume / speed : 0;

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

        /// <summary>Lets a piece that was fading out rise again, because it is wanted before it has fallen silent.</summary>
        public void Return(float seconds)
        {
            isLeaving = false;
            FadeTo(1, seconds);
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
