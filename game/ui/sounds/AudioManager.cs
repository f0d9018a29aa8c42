using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>The music and the sounds of the dress-up side, by their ids. It comes with the first scene and stays.</summary>
public sealed class AudioManager : Component
{
    /// <summary>So many sources are kept before one that has finished is used again.</summary>
    private const int FewSources = 3;

    /// <summary>What answers a finger has to be ready the first time, too.</summary>
    [Names<SoundClip>]
    private static readonly string[] Interface =
    [
        "button_press", "button_release", "select", "tab", "toggle_on", "toggle_off", "popup_open", "popup_close", "page_turn",
    ];

    private readonly AudioSource effectsSource = new();
    private readonly List<AudioSource> soundEffects = [];
    private Dictionary<AudioClipId, string>? audioClipDict;

    /// <summary>How loud a piece begins: the last fade has left it so.</summary>
    private float musicVolume = 1;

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
        if (forceReplay) MusicPlayer.Stop();
        if (MusicPlayer.Current is not null) return;
        MusicPlayer.Play(clip);
        MusicPlayer.FadeTo(musicVolume, 0);
    }

    public void StopMusic() => MusicPlayer.Stop();
    public void StopEffect() => effectsSource.Stop();

    /// <summary>Muted music runs on, and is there at once when it is wanted again.</summary>
    public void SetMusicEnable(bool enabled) => MusicPlayer.Mute = !enabled;
    public void SetEffectEnable(bool enabled) => effectsSource.Mute = !enabled;

    /// <summary>Fades the music out. What <see cref="PlayMusic(AudioClipId, bool)"/> begins then is silent until <see cref="CrossIn"/> lets it be heard.</summary>
    public void CrossOut(float duration, bool stop, Action? callback)
    {
        musicVolume = 0;
        if (stop) MusicPlayer.Stop(duration);
        else MusicPlayer.FadeTo(0, duration);
        if (callback is not null) CallLater(callback, duration);
    }

    public void CrossIn(float duration) => MusicPlayer.FadeTo(musicVolume = 1, duration);

    /// <summary>Fades over to other music, which goes on where it was left.</summary>
    /// <param name="after">Seconds of a jingle that leads into its beginning.</param>
    public void ChangeMusic(AudioClipId music, float seconds, float after = 0)
    {
        musicVolume = 1;
        if (ClipOf(music) is { } clip) MusicPlayer.Play(clip, fadeOut: seconds, fadeIn: seconds, after: after, resumes: after == 0);
    }

    /// <summary>Fades over to the beginning of other music.</summary>
    public void BeginMusic(AudioClipId music, float fadeOut, float fadeIn)
    {
        musicVolume = 1;
        if (ClipOf(music) is { } clip) MusicPlayer.Play(clip, fadeOut: fadeOut, fadeIn: fadeIn);
    }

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
        Owner.Add(effectsSource);
        foreach (var name in Interface) SoundClip.Find(name)?.LoadAhead();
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
