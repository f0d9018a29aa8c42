using VelvetEngine;

namespace gemRound;

/// <summary>The sounds and the music of the board, by name; the player's switches are heard at every call.</summary>
public static class SoundManager
{
    private const float FadeTime = 0.5f;

    private static MusicChannel Music => MusicChannel.Named("board");

    public static void PlayEffect([Names<SoundClip>] string clip, bool loop, float volume)
    {
        if (IsOn("sfx_enabled")) Sounds.PlayLimited(clip, volume: volume);
    }

    public static void PlayBGM([Names<SoundClip>] string clip, bool loop, bool useFade, float volume)
    {
        if (!IsOn("music_enabled")) return;
        Music.Volume = volume;
        Music.Play(clip, loop, useFade ? FadeTime : 0);
    }

    public static void StopBGM(bool useFade, float fadetime) => Music.Stop(useFade ? fadetime : 0);

    private static bool IsOn(string key) => Preferences.GetInt(key, 1) == 1;
}
