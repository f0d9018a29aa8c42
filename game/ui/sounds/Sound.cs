namespace gemRound;

/// <summary>
/// A clip of the board, and the sources on which it may start. It starts on a few of them at a time and never twice at once, so that many alike bursts
/// sound as one.
/// </summary>
public sealed class Sound(SoundClip clip)
{
    private const int MostAlike = 2;

    /// <summary>Steps between two starts: what is closer adds up to a single sound that is too loud.</summary>
    private const int Apart = 6;

    /// <summary>The step of the last start.</summary>
    private long? nowtime;

    public SoundClip Clip => clip;
    public List<AudioSource> List_Source { get; } = [];

    /// <summary>The source that was started last.</summary>
    public AudioSource? PlayAudio { get; private set; }

    /// <summary>Starts on the first source that is free. With none of them, only what goes on and on gets one of its own.</summary>
    public void Play(bool loop, float volume)
    {
        if (Clock.Step < nowtime + Apart) return;
        nowtime = Clock.Step;
        if (List_Source.Count(source => source.IsPlaying && source.Clip == clip) >= MostAlike) return;
        if (List_Source.Find(static source => !source.IsPlaying) is { } free) Start(free, loop, volume);
        else if (PlayAudio is null)
        {
            JxDebug.LogError("MaxSound 적습니다. 일부 Effect사운드가 출력되지 않았습니다.");
            if (loop) Start(AddSource(), loop, volume);
        }
    }

    /// <summary>Ends what goes on and on.</summary>
    public void BGMStop()
    {
        if (PlayAudio is not { } source) return;
        source.Stop();
        source.Clip = null;
        (PlayAudio, nowtime) = (null, null);
    }

    public void SetSpeed(float speed)
    {
        foreach (var source in List_Source) source.Pitch = speed;
    }

    private void Start(AudioSource source, bool loop, float volume)
    {
        source.Owner.Active = true;
        (source.Clip, source.Loop, source.Volume) = (clip, loop, volume);
        source.Play();
        PlayAudio = source;
    }

    private AudioSource AddSource()
    {
        var source = new AudioSource();
        SoundManager.Instance!.Owner.Add(new SceneObject("MaxSoundOver") { source });
        List_Source.Add(source);
        return source;
    }
}
