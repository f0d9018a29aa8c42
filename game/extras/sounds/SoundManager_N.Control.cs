using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>The music as something to be turned up and down, and sounds by their paths in the asset bundles.</summary>
public sealed partial class SoundManager_N
{
    /// <summary>What was stopped goes on.</summary>
    public static void ResumeBGMusic() => MusicPlayer.Resume(FadeInOutTimeMax);

    /// <summary>The piece that plays is the last of its row.</summary>
    public static void StopOrderedBgm() => MusicPlayer.ForgetFollowing();

    public static void SetBGVol(float volume) => MusicPlayer.FadeTo(volume, 0);
    public static float GetBGVol() => MusicPlayer.Volume;

    public void PlaySoundBundle([Names<SoundClip>] string path, float delay = 0, float volumeScale = 1) =>
        PlaySound(AssetBundleManager.Instance?.LoadAsset<SoundClip>(path), delay, volumeScale);
}
