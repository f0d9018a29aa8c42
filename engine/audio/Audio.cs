using System.IO;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Audio;

namespace VelvetEngine;

/// <summary>Everything that sounds. The player's two switches are preferences and silence running voices too.</summary>
public static class Audio
{
    /// <summary>So many are mixed at once at most: one more stops the eldest effect.</summary>
    private const int MostVoices = 64;

    private static readonly List<Voice> Running = [];

    static Audio()
    {
        World.OnStep(Phase.Visibility, Step);
        World.OnReset(Reset);
    }

    /// <summary>Whether anything can be heard.</summary>
    internal static bool IsOpen { get; private set; }

    /// <summary>Holds the music where it is, as a full-screen advert does. Effects run on unheard, or they would all be heard at once afterwards.</summary>
    public static bool IsPaused { get; set; }

    /// <summary>What runs now, heard or not.</summary>
    public static IReadOnlyList<Voice> Voices => Running;

    /// <summary>Lets the world be heard. Without a sound card the game goes on in silence.</summary>
    public static void Open()
    {
        SoundLibrary.Silence();
        try
        {
            SoundEffect.Initialize();
            SoundLibrary.HoldPeaks();
            IsOpen = true;
        }
        catch (NoAudioHardwareException error)
        {
            Log.Warning($"There is no sound: {error.Message}");
        }
    }

    /// <summary>Starts a clip; none when there is no clip. Long ones can begin some seconds into them.</summary>
    public static Voice? Play(SoundClip? clip, float volume = 1, float pitch = 1, bool loop = false, float delay = 0, bool isMusic = false, float from = 0)
    {
        if (clip is null) return null;
        if (Running.Count >= MostVoices) Running.Find(static voice => voice is { IsPlaying: true, Loop: false, IsMusic: false })?.Stop();
        var voice = new Voice(clip, delay, from) { Volume = volume, Pitch = pitch, Loop = loop, IsMusic = isMusic };
        Running.Add(voice);
        return voice;
    }

    /// <summary>What the player's switch for music or for effects says.</summary>
    public static bool IsOn(bool music) => Preferences.GetInt(music ? "music_enabled" : "sfx_enabled", 1) == 1;

    /// <summary>Holds everything while the window is minimised: nothing steps then, and loops would go on by themselves.</summary>
    internal static void Rest()
    {
        if (!IsOpen) return;
        foreach (var voice in Running) Hear(voice, isHeld: true);
    }

    private static void Step()
    {
        if (IsOpen) FrameworkDispatcher.Update();
        for (var i = Running.Count - 1; i >= 0; i--)
        {
            var voice = Running[i];
            var isHeld = IsPaused && voice.IsMusic;
            if (voice.IsPlaying && !isHeld) voice.Step();
            if (!voice.IsPlaying) Running.RemoveAt(i);
            if (IsOpen) Hear(voice, isHeld);
        }
    }

    private static void Hear(Voice voice, bool isHeld)
    {
        if (!voice.IsPlaying)
        {
            voice.Speaker?.Dispose();
            voice.Speaker = null;
        }
        else if (voice.HasBegun)
        {
            try
            {
                voice.Speaker ??= Speaker.For(voice);
                voice.Speaker?.Update(voice, isHeld);
            }
            catch (Exception error) when (error is IOException or InvalidDataException or InvalidOperationException)
            {
                Log.Error($"The sound {voice.Clip.Name} is damaged: {error.Message}");
                voice.Stop();
            }
        }
    }

    private static void Reset()
    {
        foreach (var voice in Running) voice.Speaker?.Dispose();
        Running.Clear();
        IsPaused = false;
    }
}
