using System;
using Velvet.App;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>The music and the sounds of the home map and its levels. There is none before the start has made it.</summary>
public sealed partial class SoundManager_N : Component
{
    public static SoundManager_N? Instance { get; private set; }

    /// <summary>Makes the one manager.</summary>
    public static void InitInstance() => throw new NotImplementedException();

    public void OnSceneSwitched(SceneType type) => throw new NotImplementedException();

    public void PlayBGMusic(string name, bool loop, bool overrideMode) => throw new NotImplementedException();
    public void StopBGMusic() => throw new NotImplementedException();
    public void ResumeBGMusic() => throw new NotImplementedException();
    public void PlayOrderedBgm(params string[] names) => throw new NotImplementedException();
    public void PlayMapBGM(MapType mapType) => throw new NotImplementedException();
    public void PlayLevelStartMelody() => throw new NotImplementedException();

    public void PlaySound(string name, float delay = 0, float volumeScale = 1) => throw new NotImplementedException();
    public void ButtonOn() => throw new NotImplementedException();
    public void WindowOpen(int type) => throw new NotImplementedException();
    public void WindowClose(int type) => throw new NotImplementedException();
    public void GainCoins() => throw new NotImplementedException();
    public void SpendCoins() => throw new NotImplementedException();
    public void GainLife() => throw new NotImplementedException();
    public void GainStar() => throw new NotImplementedException();
    public void SpendStar() => throw new NotImplementedException();
}
