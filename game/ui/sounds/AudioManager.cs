using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>The music and the sounds of the dress-up side, by their ids. It comes with the first scene and stays.</summary>
public sealed class AudioManager : Component
{
    /// <summary>So many sources are kept before one that has finished is used again.</summary>
    private const int FewSources = 3;

    private readonly AudioSource musicSource = new() { IsMusic = true, Loop = true };
    private readonly AudioSource effectsSource = new();
    private readonly List<AudioSource> soundEffects = [];
    private Dictionary<AudioClipId, string>? audioClipDict;
    private Tween fade;
    private Action? fadeEnded;

    static AudioManager() => World.OnReset(static () => Instance = null);

    /// <summary>None before the first scene.</summary>
    public static AudioManager? Instance { get; private set; }

    /// <summary>In December the places where one looks around have music of their own.</summary>
    public static bool IsChristmas => DateTimeUtility.GetNow().Month == 12;

    public static void Play_SFX(AudioClipId key) => Instance?.PlaySFX(key);

    public void PlaySFX(AudioClipId key) => PlaySFX(ClipOf(key));
    public void PlaySFX(SoundClip? clip) => effectsSource.PlayOnce(clip);

    /// <summary>Music that already plays goes on, unless the new one is forced.</summary>
    public void PlayMusic(AudioClipId key, bool forceReplay)
    {
        if (ClipOf(key) is { } clip) PlayMusic(clip, forceReplay);
    }

    public void PlayMusic(SoundClip clip, bool forceReplay)
    {
        if (musicSource.IsPlaying && !forceReplay) return;
        musicSource.Clip = clip;
        musicSource.Play();
    }

    public void StopMusic() => musicSource.Stop();
    public void StopEffect() => effectsSource.Stop();

    /// <summary>Muted music runs on, and is there at once when it is wanted again.</summary>
    public void SetMusicEnable(bool enabled) => musicSource.Mute = !enabled;
    public void SetEffectEnable(bool enabled) => effectsSource.Mute = !enabled;

    /// <summary>Fades the music out. All music is silent then, until <see cref="CrossIn"/> lets it be heard again.</summary>
    public Tween CrossOut(float duration, bool stop, Action? callback) => Fade(0, duration, () =>
    {
        if (stop) StopMusic();
        callback?.Invoke();
    });

    public Tween CrossIn(float duration) => Fade(1, duration, null);

    /// <summary>Fades over to other music, which plays from its beginning.</summary>
    public void ChangeMusic(AudioClipId music, float seconds) => CrossOut(seconds, stop: false, () =>
    {
        PlayMusic(music, forceReplay: true);
        CrossIn(seconds);
    });

    /// <summary>Plays a clip by the name of its file, on a source of its own that the caller can change.</summary>
    public AudioSource? Play([Names<SoundClip>] string fileName)
    {
        if (fileName.Length == 0) return null;
        var source = GetSoundEffect();
        (source.Clip, source.Loop, source.Volume) = (LoaderUtility.Get()?.GetAsset<SoundClip>(fileName), false, 1);
        source.Play();
        return source;
    }

    protected override void OnCreate()
    {
        Instance = this;
        Scenes.Keep(Owner);
        Owner.Add(musicSource);
        Owner.Add(effectsSource);
    }

    /// <summary>A fade that is overtaken by the next one tells its end at once: somebody may wait for it.</summary>
    private Tween Fade(float volume, float duration, Action? then)
    {
        EndFade();
        fade.Kill();
        fadeEnded = then;
        return fade = Tween.Volume(musicSource, volume, duration).Lasting().Then(EndFade);
    }

    private void EndFade()
    {
        var waiting = fadeEnded;
        fadeEnded = null;
        waiting?.Invoke();
    }

    private SoundClip? ClipOf(AudioClipId key)
    {
        audioClipDict ??= AudioClipTable.Instance?.GetDictionary() ?? [];
        if (audioClipDict.TryGetValue(key, out var name)) return SoundClip.Find(name);
        JxDebug.LogWarning($"Audio Clip key {key} is not exist");
        return null;
    }

    /// <summary>Finished sources go to the end of the list, so that the oldest is looked at first.</summary>
    private AudioSource GetSoundEffect()
    {
        var source = soundEffects.Count > FewSources ? soundEffects.Find(static source => source is { Loop: false, IsPlaying: false }) : null;
        if (source is null) Owner.Add(new SceneObject("Audio Source") { (source = new()) });
        else soundEffects.Remove(source);
        soundEffects.Add(source);
        return source;
    }
}
