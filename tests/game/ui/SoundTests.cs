/*
 * Checks the sounds of the dress-up side and of the map by reading the voices that are playing.
 * Tests make a manager through New or NewMapSounds, ask it for music or effects, and let steps
 * pass at 60 to the second. They then compare clip names, volumes and positions, so fades are
 * judged by where they end.
 */
using Velvet.Sessions;
using Velvet.Tests.App;

namespace Velvet.Tests.Ui;

public sealed class SoundTests : SaveTest
{
    [Fact]
    public void EachSoundOfTheDressUpSideHasAClip()
    {
        var clips = AudioClipTable.Instance!.GetDictionary();
        // Both sides are in order, so a missing clip id fails here as much as one too many.
        Assert.Equal(Enum.GetValues<AudioClipId>(), clips.Keys.Order());
        Assert.All(clips.Values, static name => Assert.NotNull(SoundClip.Find(name)));
    }

    /// <summary>
    /// An unforced request leaves the running piece alone. Each fade of 0.5 seconds takes 30 steps,
    /// so 35 are enough. With stop false the silent voice lives on for CrossIn, with stop true it
    /// is removed. A piece started after that stays at volume 0 until ChangeMusic raises it.
    /// </summary>
    [Fact]
    public void MusicGoesOnUnlessItIsForcedAndFadesTellTheirEnd()
    {
        var (manager, ended) = (New<AudioManager>(), 0);
        manager.PlayMusic(AudioClipId.SplashScene, forceReplay: false);
        manager.PlayMusic(AudioClipId.FinishScene, forceReplay: false);
        Assert.Equal("theme", MusicPlayer.Current!.Name);
        manager.PlayMusic(AudioClipId.FinishScene, forceReplay: true);
        Steps(1);
        Assert.Equal(("show", 1f), Music());

        manager.CrossOut(0.5f, stop: false, () => ended++);
        Steps(35);
        Assert.Equal((1, ("show", 0f)), (ended, Music()));
        manager.CrossIn(0.5f);
        Steps(35);
        Assert.Equal((1, ("show", 1f)), (ended, Music()));

        manager.CrossOut(0.5f, stop: true, null);
        Steps(35);
        Assert.Empty(Audio.Voices);
        manager.PlayMusic(AudioClipId.SplashScene, forceReplay: false);
        Steps(40);
        Assert.Equal(("theme", 0f), Music());
        manager.ChangeMusic(AudioClipId.FinishScene, 0.5f);
        Steps(65);
        Assert.Equal(("show", 1f), Music());
    }

    /// <summary>
    /// Stopping leaves no current piece, but resuming must bring back the same one, so it is
    /// remembered before the stop and compared afterwards.
    /// </summary>
    [Fact]
    public void MusicThatWasStoppedGoesOnWhenItIsAskedTo()
    {
        var manager = New<SoundManager_N>();
        manager.PlayPurchaseCoinsInLevel();
        SoundManager_N.StopOrderedBgm();
        var jingle = MusicPlayer.Current;
        manager.StopBGMusic();
        Steps(70);
        Assert.Equal((null, 0f), (MusicPlayer.Current, SoundManager_N.GetBGVol()));

        SoundManager_N.ResumeBGMusic();
        SoundManager_N.SetBGVol(0.4f);
        Assert.Equal((jingle, 0.4f), (MusicPlayer.Current, SoundManager_N.GetBGVol()));
    }

    /// <summary>
    /// DecorMusic was left after 60 steps and resumes at about 1 second. StoryScene was also left
    /// after a second, but with a jingle before it, it begins at 0.
    /// </summary>
    [Fact]
    public void AChangeGoesOnWhereAPieceWasLeftButBeginsAnewAfterAJingle()
    {
        var manager = New<AudioManager>();
        manager.ChangeMusic(AudioClipId.DecorMusic, 0);
        Steps(60);
        manager.ChangeMusic(AudioClipId.StoryScene, 0);
        Steps(60);
        manager.ChangeMusic(AudioClipId.DecorMusic, 0);
        Assert.Equal(1, Audio.Voices[^1].Position, 0.1f);
        manager.ChangeMusic(AudioClipId.StoryScene, 0, after: 1);
        Assert.Equal(0, Audio.Voices[^1].Position);
    }

    /// <summary>
    /// Five sounds at once need five sources, as none has finished. After 120 steps the first
    /// source is free and is handed out again.
    /// </summary>
    [Fact]
    public void FinishedSourcesAreUsedAgainOnceThereAreFour()
    {
        var manager = New<AudioManager>();
        var sources = Enumerable.Range(0, 5).Select(_ => manager.Play("coin")).ToArray();
        Assert.Equal(5, sources.Distinct().Count());
        Steps(120);
        Assert.Same(sources[0], manager.Play("coin"));
    }

    /// <summary>
    /// A tenth of a second is 6 steps, so the second call for coins is dropped. The curtain sound
    /// starts late: it is not yet heard at step 5 but is by step 12, when coins are allowed again,
    /// which makes three voices.
    /// </summary>
    [Fact]
    public void TheSameSoundStartsOnceInATenthOfASecond()
    {
        var manager = NewMapSounds();
        manager.GainCoins();
        manager.GainCoins();
        Assert.Single(Audio.Voices);
        manager.PlaySoundCurtains();
        Steps(5);
        Assert.Single(Audio.Voices);
        Steps(7);
        manager.GainCoins();
        Assert.Equal(3, Audio.Voices.Count);
    }

    [Theory]
    [InlineData(6, "BGM_map")]
    [InlineData(12, "BGM_map_christmas")]
    public void MusicOfTheHillRisesWhenThePlayerWantsIt(int month, string piece)
    {
        WallClock.Set(new(2026, month, 24, 12, 0, 0));
        var manager = NewMapSounds();
        // With music switched off the piece still plays, at volume 0. Switching it on therefore
        // starts a rise and no jump.
        AudioSettingInterface.SetMusicEnabled(false);
        manager.PlayMapBGM(MapType.House);
        Steps(70);
        AudioSettingInterface.SetMusicEnabled(true);
        Assert.Equal((piece, 0f), Music());
        Steps(70);
        Assert.Equal((piece, 1f), Music());

        // The piece is asked for again 30 steps after the stop, and must end at full volume with a
        // single voice.
        manager.StopBGMusic();
        Steps(30);
        manager.PlayMapBGM(MapType.House);
        Steps(70);
        Assert.Equal((piece, 1f), Music());
    }

    [Fact]
    public void ALevelBeginsWithAJingleAndRepeatsItsMusic()
    {
        var manager = NewMapSounds();
        manager.PlayLevelStartMelody();
        Assert.Equal("Victory Loop Begin Ver 1", MusicPlayer.Current!.Name);
        // Turns the length of the jingle from seconds into steps, with 5 more for the change to
        // the looping piece.
        Steps((int)(MusicPlayer.Current.Length * 60) + 5);
        Assert.Equal("Pellowick Grangery Gameplay Loopable Ver 2 Mastered", MusicPlayer.Current.Name);
        Assert.True(Audio.Voices.Single().Loop);
    }

    /// <summary>
    /// Single throws on silence as well as on two voices, so each use also checks that exactly one
    /// is playing.
    /// </summary>
    private static (string Name, float Volume) Music() => Audio.Voices.Select(static voice => (voice.Clip.Name, voice.Volume)).Single();

    private static T New<T>() where T : Component, new()
    {
        var made = new T();
        _ = new SceneObject("Sounds") { made };
        return made;
    }

    /// <summary>
    /// The user is set up before the sounds, and 10 steps pass before the instance is read.
    /// </summary>
    private static SoundManager_N NewMapSounds()
    {
        GameManager_N.Instance!.InitUser();
        SoundManager_N.InitInstance();
        Steps(10);
        return SoundManager_N.Instance!;
    }
}
