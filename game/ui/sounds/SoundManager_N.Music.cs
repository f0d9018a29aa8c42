using Velvet.Sessions;

namespace Velvet.Ui;

/// <summary>One piece of music at a time, which fades in and out, alone or after others.</summary>
public sealed partial class SoundManager_N
{
    /// <summary>Seconds of a fade.</summary>
    private const float FadeInOutTimeMax = 1;

    [Names<SoundClip>]
    private static readonly string[] LevelBgMusics = ["Pellowick Grangery Gameplay Loopable Ver 2 Mastered", "AbResourcesPellowick_BGM_3_Ver_4"];

    [Names<SoundClip>] private string currLevelBgMusic = LevelBgMusics[0];

    [Names<SoundClip>] private static string MapMusic => AudioManager.IsChristmas ? "BGM_map_christmas" : "BGM_map";

    /// <summary>Levels take turns with two pieces.</summary>
    [Names<SoundClip>]
    private static string CurLevelBgMusic =>
        GameManager_N.Instance is { currLevel: > 0 and var level } ? LevelBgMusics[(level + 1) % LevelBgMusics.Length] : LevelBgMusics[0];

    /// <summary>Changes to a piece; the one that already plays goes on.</summary>
    public void PlayBGMusic([Names<SoundClip>] string name, bool loop) => MusicPlayer.Play(SoundClip.Find(name), loop, fadeIn: FadeInOutTimeMax);

    /// <summary>Plays pieces one after another and repeats the last.</summary>
    public void PlayOrderedBgm([Names<SoundClip>] params string[] names) => MusicPlayer.PlayInOrder(FadeInOutTimeMax, [.. names.Select(SoundClip.Find)]);

    public void StopBGMusic() => MusicPlayer.Stop(FadeInOutTimeMax);

    public void PlayMapBGM(MapType mapType)
    {
        if (mapType is MapType.BeachParty) PlaySocialBGM();
        else if (mapType is MapType.Island) PlayPlaceBGM("Assets/Art/AbResources/ZelEnv/Default/IslandDefault/Music/Tropical_BGM_Ver_6_Loopable");
        else PlayPlaceBGM(MapMusic);
    }

    public void PlaySocialBGM() => PlayPlaceBGM("Pellowick_Grangery_Social_Loop");

    public void PlayLevelStartMelody()
    {
        currLevelBgMusic = CurLevelBgMusic;
        PlayOrderedBgm("Victory Loop Begin Ver 1", currLevelBgMusic);
    }

    public void PlayLevelContinue() => PlayOrderedBgm("Extra Moves Ver 1", currLevelBgMusic);

    /// <summary>Coins can be bought everywhere: what plays there goes on after the jingle.</summary>
    public void PlayPurchaseCoins() => MusicPlayer.PlayBetween(SoundClip.Find("Purchase_Coins"), FadeInOutTimeMax / 2, FadeInOutTimeMax);

    public void PlayPurchaseCoinsInLevel() => PlayOrderedBgm("Purchase_Coins", currLevelBgMusic);
    public void PlayJammingTimeBGM() => PlayOrderedBgm("Level_Start_Melody", "Victory Loop Ver 1");
    public void PlayLevelWinBGM() => PlayBGMusic("Victory Loop End Ver 1", loop: false);
    public void PlayLevelFailBGM() => PlayBGMusic("Defeat", loop: false);
    public void PlayAdd5MovesBGM() => PlayBGMusic("Out_Of_Moves", loop: false);

    /// <summary>Levels interrupt the music of a place, and it goes on afterwards.</summary>
    private static void PlayPlaceBGM([Names<SoundClip>] string name) => MusicPlayer.Play(SoundClip.Find(name), fadeIn: FadeInOutTimeMax, resumes: true);

    /// <summary>Music runs on unheard while the player wants none.</summary>
    private static void OnMusicChanged(object? isWanted)
    {
        if (isWanted is true) MusicPlayer.FadeIn(FadeInOutTimeMax);
    }
}
