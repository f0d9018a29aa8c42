using System.Collections;
using Velvet.Extras;

namespace Velvet.ChipCore;

/// <summary>Sounds by groups, of which a clip by chance is heard, and two pieces of music. It plays through the first two sources of its object.</summary>
public sealed class AudioAssistant : Component
{
    /// <summary>In this time a group sounds once.</summary>
    private const float MixBufferClearDelay = 0.05f;
    private const float FadeTime = 1;
    private const string MuteKey = "Mute";

    private readonly HashSet<string> mixBuffer = [];
    private AudioSource music = null!, sfx = null!;
    private Routine? fading;
    private float clearAt;

    static AudioAssistant() => World.OnReset(static () => main = null);

    public static AudioAssistant? main { get; private set; }

    /// <summary>The groups by name, such as "ChipHit" and "YouWin".</summary>
    public Dictionary<string, SoundClip[]> data { get; init; } = [];

    /// <summary>The tracks "Menu" and "Field".</summary>
    public SoundClip? menuMusic { get; init; }
    public SoundClip? fieldMusic { get; init; }

    public float musicVolume { get; set; } = 1;
    public bool mute { get; private set; }
    public string currentTrack { get; private set; } = "";

    public void Shot(string clip)
    {
        if (data.TryGetValue(clip, out var clips) && clips.Length > 0 && mixBuffer.Add(clip)) sfx.PlayOnce(clips[AnimRandom.Range(0, clips.Length)]);
    }

    /// <summary>Fades over to a track; one that it does not know is silence, and an empty name keeps the track.</summary>
    public void PlayMusic(string track)
    {
        if (track != "") currentTrack = track;
        fading?.Stop();
        fading = StartRoutine(CrossFade(track switch { "Menu" => menuMusic, "Field" => fieldMusic, _ => null }));
    }

    public void MuteButton()
    {
        mute = !mute;
        Preferences.SetInt(MuteKey, mute ? 1 : 0);
        Preferences.Save();
        PlayMusic(currentTrack);
    }

    protected override void OnCreate()
    {
        main = this;
        var sources = Owner.GetAll<AudioSource>();
        (music, sfx) = (sources[0], sources[1]);
        mute = Preferences.GetInt(MuteKey) == 1;
    }

    protected override void OnFrame()
    {
        if (Clock.UnscaledNow < clearAt) return;
        mixBuffer.Clear();
        clearAt = Clock.UnscaledNow + MixBufferClearDelay;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(main, this)) main = null;
    }

    private IEnumerator CrossFade(SoundClip? next)
    {
        if (music.Clip is not null) yield return Fade(musicVolume, 0);
        music.Clip = next;
        music.Stop();
        if (mute || next is null) yield break;
        music.Play();
        yield return Fade(0, musicVolume);
    }

    private IEnumerator Fade(float from, float to)
    {
        for (var start = Clock.UnscaledNow; Clock.UnscaledNow < start + FadeTime;)
        {
            music.Volume = Numbers.Lerp(from, to, (Clock.UnscaledNow - start) / FadeTime);
            yield return null;
        }
        music.Volume = to;
    }
}
