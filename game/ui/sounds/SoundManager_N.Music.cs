using System.Collections;
using Velvet.Sessions;

namespace Velvet.Ui;

/// <summary>One piece of music at a time, which fades in and out, alone or after others.</summary>
public sealed partial class SoundManager_N
{
    /// <summary>Seconds of a fade.</summary>
    private const float FadeInOutTimeMax = 1;

    [Names<SoundClip>]
    private static readonly string[] LevelBgMusics = ["Pellowick Grangery Gameplay Loopable Ver 2 Mastered", "AbResourcesPellowick_BGM_3_Ver_4"];

    private readonly AudioSource bgMusic = new() { IsMusic = true };

    /// <summary>What was asked for last, also while the player wants no music.</summary>
    [Names<SoundClip>] private string bgMusicName = "";
    [Names<SoundClip>] private string currLevelBgMusic = LevelBgMusics[0];
    private Routine? orderBgm;
    private Fade fade;

    /// <summary>Seconds into the fade.</summary>
    private float fadeInOutTime;

    private enum Fade { None, In, Out }

    [Names<SoundClip>] private static string MapMusic => AudioManager.IsChristmas ? "BGM_map_christmas" : "BGM_map";

    /// <summary>Levels take turns with two pieces.</summary>
    [Names<SoundClip>]
    private static string CurLevelBgMusic =>
        GameManager_N.Instance is { currLevel: > 0 and var level } ? LevelBgMusics[(level + 1) % LevelBgMusics.Length] : LevelBgMusics[0];

    /// <summary>Changes to a piece; the one that already plays goes on. It ends a sequence unless it belongs to it.</summary>
    public void PlayBGMusic([Names<SoundClip>] string name, bool loop, bool overrideMode)
    {
        if (overrideMode) StopOrderedBgm();
        var begins = name != bgMusicName || !bgMusic.IsPlaying || fade is Fade.Out;
        if (name != bgMusicName) bgMusic.Clip = SoundClip.Find(name);
        (bgMusicName, bgMusic.Loop) = (name, loop);
        if (!begins || UserModel.Current is not { MusicEnabled: true }) return;
        bgMusic.Volume = 0;
        bgMusic.Play();
        (fade, fadeInOutTime) = (Fade.In, 0);
    }

    /// <summary>Ends the music of a place that is left: what comes next has its own, also when the player switches music on there.</summary>
    public void StopBGMusic()
    {
        StopOrderedBgm();
        bgMusicName = "";
        FadeOut();
    }

    /// <summary>Lets the piece be heard that was asked for last. A sequence that it belongs to goes on.</summary>
    public void ResumeBGMusic()
    {
        if (bgMusicName.Length > 0) PlayBGMusic(bgMusicName, bgMusic.Loop, overrideMode: false);
    }

    /// <summary>Plays pieces one after another and repeats the last.</summary>
    public void PlayOrderedBgm([Names<SoundClip>] params string[] names)
    {
        StopOrderedBgm();
        orderBgm = StartRoutine(PlayInOrder(names));
    }

    public void StopOrderedBgm()
    {
        if (orderBgm is not null) StopRoutine(orderBgm);
        orderBgm = null;
    }

    public void PlayMapBGM(MapType mapType)
    {
        if (mapType is MapType.BeachParty) PlaySocialBGM();
        else if (mapType is MapType.Island)
            PlayBGMusic("Assets/Art/AbResources/ZelEnv/Default/IslandDefault/Music/Tropical_BGM_Ver_6_Loopable", loop: true, overrideMode: true);
        else PlayBGMusic(MapMusic, loop: true, overrideMode: true);
    }

    public void PlaySocialBGM() => PlayBGMusic("Pellowick_Grangery_Social_Loop", loop: true, overrideMode: true);

    public void PlayLevelStartMelody()
    {
        currLevelBgMusic = CurLevelBgMusic;
        PlayOrderedBgm("Victory Loop Begin Ver 1", currLevelBgMusic);
    }

    public void PlayLevelContinue() => PlayOrderedBgm("Extra Moves Ver 1", currLevelBgMusic);
    public void PlayPurchaseCoins() => PlayOrderedBgm("Purchase_Coins", MapMusic);
    public void PlayPurchaseCoinsInLevel() => PlayOrderedBgm("Purchase_Coins", currLevelBgMusic);
    public void PlayJammingTimeBGM() => PlayOrderedBgm("Level_Start_Melody", "Victory Loop Ver 1");
    public void PlayLevelWinBGM() => PlayBGMusic("Victory Loop End Ver 1", loop: false, overrideMode: true);
    public void PlayLevelFailBGM() => PlayBGMusic("Defeat", loop: false, overrideMode: true);
    public void PlayAdd5MovesBGM() => PlayBGMusic("Out_Of_Moves", loop: false, overrideMode: true);

    protected override void OnFrame()
    {
        if (fade is Fade.None) return;
        fadeInOutTime += Clock.Delta;
        var done = Numbers.Clamp01(fadeInOutTime / FadeInOutTimeMax);
        bgMusic.Volume = fade is Fade.In ? done : 1 - done;
        if (done < 1) return;
        if (fade is Fade.Out) bgMusic.Stop();
        fade = Fade.None;
    }

    private void OnMusicChanged(object? isWanted)
    {
        if (isWanted is true) ResumeBGMusic();
        else FadeOut();
    }

    private void FadeOut()
    {
        if (fade is not Fade.Out && bgMusic.IsPlaying) (fade, fadeInOutTime) = (Fade.Out, 0);
    }

    private IEnumerator PlayInOrder([Names<SoundClip>] string[] names)
    {
        foreach (var name in names[..^1])
        {
            PlayBGMusic(name, loop: false, overrideMode: false);
            yield return Wait.Seconds(bgMusic.Clip?.Length ?? 0);
        }
        PlayBGMusic(names[^1], loop: true, overrideMode: false);
    }
}
