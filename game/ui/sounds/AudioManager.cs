using System;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>The music and the sounds of the dress-up side. There is none before a scene has brought it.</summary>
public sealed partial class AudioManager : Component
{
    public static AudioManager? Instance { get; private set; }

    public static void Play_SFX(AudioClipId key) => Instance?.PlaySFX(key);

    public void PlaySFX(AudioClipId key) => throw new NotImplementedException();

    /// <summary>Music that already plays goes on, unless the new one is forced.</summary>
    public void PlayMusic(AudioClipId key, bool forceReplay) => throw new NotImplementedException();
    public void StopMusic() => throw new NotImplementedException();
    public void StopEffect() => throw new NotImplementedException();
    public void SetMusicEnable(bool enabled) => throw new NotImplementedException();
    public void SetEffectEnable(bool enabled) => throw new NotImplementedException();

    /// <summary>Fades the music out; a later <see cref="CrossIn"/> makes it heard again.</summary>
    public Tween CrossOut(float duration, bool stop, Action? callback) => throw new NotImplementedException();
    public Tween CrossIn(float duration) => throw new NotImplementedException();
}
