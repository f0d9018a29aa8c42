using Velvet.Sessions;
using Velvet.Tests.App;

namespace Velvet.Tests.Ui;

public sealed class SoundTests : SaveTest
{
    [Fact]
    public void EachSoundOfTheDressUpSideHasAClip()
    {
        var clips = AudioClipTable.Instance!.GetDictionary();
        Assert.Equal(Enum.GetValues<AudioClipId>(), clips.Keys.Order());
        Assert.All(clips.Values, static name => Assert.NotNull(SoundClip.Find(name)));
    }

    [Fact]
    public void MusicGoesOnUnlessItIsForcedAndFadesTellTheirEnd()
    {
        var (manager, ended) = (New<AudioManager>(), 0);
        var music = manager.Owner.GetAll<AudioSource>().First(static source => source.IsMusic);
        manager.PlayMusic(AudioClipId.SplashScene, forceReplay: false);
        manager.PlayMusic(AudioClipId.FinishScene, forceReplay: false);
        Assert.Equal("theme", music.Clip!.Name);
        manager.PlayMusic(AudioClipId.FinishScene, forceReplay: true);
        Assert.Equal("show", music.Clip!.Name);

        manager.CrossOut(1, stop: true, () => ended++);
        Steps(30);
        manager.CrossIn(0.5f);
        Assert.Equal((1, false), (ended, music.IsPlaying));
        Steps(60);
        Assert.Equal((1, 1f), (ended, music.Volume));

        manager.CrossOut(0.5f, stop: true, null);
        Steps(40);
        manager.PlayMusic(AudioClipId.SplashScene, forceReplay: false);
        Steps(40);
        Assert.Equal((0f, true), (music.Volume, music.IsPlaying));
    }

    [Fact]
    public void FinishedSourcesAreUsedAgainOnceThereAreFour()
    {
        var manager = New<AudioManager>();
        var sources = Enumerable.Range(0, 5).Select(_ => manager.Play("coin")).ToArray();
        Assert.Equal(5, sources.Distinct().Count());
        Steps(120);
        Assert.Same(sources[0], manager.Play("coin"));
    }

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
    public void MusicWaitsUntilThePlayerWantsIt(int month, string piece)
    {
        WallClock.Set(new(2026, month, 24, 12, 0, 0));
        var manager = NewMapSounds();
        var music = manager.Owner.GetAll<AudioSource>().First(static source => source.IsMusic);
        Preferences.SetInt("music_enabled", 0);
        UserModel.Current!.MusicEnabled = false;
        manager.PlayMapBGM(MapType.House);
        Assert.False(music.IsPlaying);

        Preferences.SetInt("music_enabled", 1);
        UserModel.Current.MusicEnabled = true;
        Steps(70);
        Assert.Equal((piece, 1f, true), (music.Clip!.Name, music.Volume, music.IsPlaying));

        manager.StopBGMusic();
        Steps(30);
        manager.PlayMapBGM(MapType.House);
        Steps(70);
        Assert.Equal((1f, true), (music.Volume, music.IsPlaying));

        AudioSettingInterface.SetMusicEnabled(false);
        Steps(10);
        manager.PlaySocialBGM();
        Steps(70);
        Assert.False(music.IsPlaying);
    }

    [Fact]
    public void ALevelBeginsWithAJingleAndRepeatsItsMusic()
    {
        var manager = NewMapSounds();
        var music = manager.Owner.GetAll<AudioSource>().First(static source => source.IsMusic);
        manager.PlayLevelStartMelody();
        Assert.Equal(("Victory Loop Begin Ver 1", false), (music.Clip!.Name, music.Loop));
        Steps((int)(music.Clip.Length * 60) + 5);
        Assert.Equal(("Pellowick Grangery Gameplay Loopable Ver 2 Mastered", true), (music.Clip.Name, music.Loop));
    }

    [Fact]
    public void MusicOfAPlaceThatWasLeftStaysSilent()
    {
        var manager = NewMapSounds();
        var music = manager.Owner.GetAll<AudioSource>().First(static source => source.IsMusic);
        manager.PlayLevelStartMelody();
        var jingle = music.Clip!.Length;
        manager.StopBGMusic();
        Steps((int)(jingle * 60) + 70);
        Assert.False(music.IsPlaying);

        AudioSettingInterface.SetMusicEnabled(false);
        AudioSettingInterface.SetMusicEnabled(true);
        Steps(5);
        Assert.False(music.IsPlaying);
    }

    private static T New<T>() where T : Component, new()
    {
        var made = new T();
        _ = new SceneObject("Sounds") { made };
        return made;
    }

    private static SoundManager_N NewMapSounds()
    {
        GameManager_N.Instance!.InitUser();
        SoundManager_N.InitInstance();
        Steps(10);
        return SoundManager_N.Instance!;
    }
}
