namespace gemRound;

/// <summary>
/// The sounds and the music of the board, by the names of their clips, on sources that all of them share.
/// The player's switches are heard at every call. It comes with the first sound and stays.
/// </summary>
public sealed partial class SoundManager : StagehandSingleton<SoundManager>
{
    private const int MaxSound = 30;
    private const float FadeTime = 0.5f;

    private readonly Dictionary<string, Sound> dicSound = new(StringComparer.Ordinal);
    private readonly List<AudioSource> audioObjs = [];

    public static void PlayEffect([Names<SoundClip>] string clip, bool loop, float volume)
    {
        if (Preferences.GetInt("sfx_enabled", 1) == 1) Instance?.dicSound.GetValueOrDefault(clip)?.Play(loop, volume);
    }

    /// <summary>Makes a clip the music, unless it is that already. Without one the music stays.</summary>
    public static void PlayBGM([Names<SoundClip>] string? clip, bool loop, bool useFade, float volume)
    {
        if (clip is not null && Preferences.GetInt("music_enabled", 1) == 1) Instance?.ChangeTo(clip, loop, useFade ? FadeTime : 0, volume);
    }

    public static void StopBGM(bool useFade, float fadetime) => MusicPlayer.Stop(useFade ? fadetime : 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance != this) return;
        for (var i = 0; i < MaxSound; i++)
        {
            var source = new AudioSource();
            var item = new SceneObject($"AuidoSource{i}") { source };
            item.Active = false;
            Owner.Add(item);
            audioObjs.Add(source);
        }
        foreach (var name in ListSound)
        {
            if (SoundClip.Find(name) is not { } clip) continue;
            var sound = dicSound[name] = new(clip);
            sound.List_Source.AddRange(audioObjs);
        }
    }

    /// <summary>Sources that have finished sleep.</summary>
    protected override void OnFrame()
    {
        foreach (var source in audioObjs)
        {
            if (!source.IsPlaying) source.Owner.Active = false;
        }
    }

    private void ChangeTo(string clip, bool loop, float fade, float volume)
    {
        if (!dicSound.TryGetValue(clip, out var next)) JxDebug.LogError("clip이 없습니다. clip 이름을 확인하세요!");
        MusicPlayer.Play(next?.Clip, loop, fadeOut: fade, fadeIn: fade);
        MusicPlayer.FadeTo(volume, fade);
    }
}
