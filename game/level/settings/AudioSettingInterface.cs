namespace Velvet.Levels;

/// <summary>The player's two switches for all that is heard. They are remembered, and on as long as nobody touches them.</summary>
public static class AudioSettingInterface
{
    private const string Music = "music_enabled";
    private const string Effects = "sfx_enabled";

    public static bool IsMusicEnabled => Preferences.GetInt(Music, 1) == 1;
    public static bool IsSFXEnabled => Preferences.GetInt(Effects, 1) == 1;

    public static void SetMusicEnabled(bool flag)
    {
        Preferences.SetInt(Music, flag ? 1 : 0);
        AudioManager.Instance?.SetMusicEnable(flag);
        if (UserModel.Current is { } user) user.MusicEnabled = flag;
    }

    public static void SetSFXEnabled(bool flag)
    {
        Preferences.SetInt(Effects, flag ? 1 : 0);
        AudioManager.Instance?.SetEffectEnable(flag);
        if (UserModel.Current is { } user) user.SoundEnabled = flag;
    }
}
