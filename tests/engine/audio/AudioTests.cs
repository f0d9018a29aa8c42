using System.IO;

namespace Velvet.Tests;

/// <summary>Sounds keep time and limits where nothing can be heard.</summary>
public sealed class AudioTests : IDisposable
{
    private const float Second = 1;

    private readonly string before = Folders.Content;

    public AudioTests()
    {
        Folders.Content = Directory.CreateTempSubdirectory("velvet-content-").FullName;
        foreach (var name in new[] { "sounds/match_1", "sounds/match_2", "music/home", "music/level" })
        {
            var file = Path.Combine(Folders.Content, name + ".ogg");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.Copy(Path.Combine(AppContext.BaseDirectory, "audio", "second.ogg"), file);
        }
        File.WriteAllText(Path.Combine(Folders.Content, "sounds", "torn.ogg"), "OggS");
        File.WriteAllText(Path.Combine(Folders.Content, "sounds", "names.txt"), "LW_ingame_sfx_combo_09 = match_1\n");
        World.Begin();
        Preferences.DeleteAll();
    }

    public void Dispose() => Folders.Content = before;

    [Fact]
    public void ASoundLastsAsLongAsItsClip()
    {
        var voice = Sounds.Play("match_1.wav")!;
        var late = Sounds.Play("LW_ingame_sfx_combo_09", pitch: 2, delay: 0.5f)!;
        var loop = Sounds.Play("match_2", loop: true)!;

        Step(0.97f);
        Assert.True(voice.IsPlaying && late.IsPlaying);
        Step(0.05f);
        Assert.False(voice.IsPlaying || late.IsPlaying);
        Step(2);
        Assert.True(loop.IsPlaying);
        Sounds.StopAll();
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void MissingAndDamagedClipsAreSilent()
    {
        Assert.Null(Sounds.Play("nothing"));
        Sounds.Play("torn");
        Step(0.1f);
        Assert.Empty(Audio.Voices);
    }

    [Fact]
    public void TooManyEffectsCostTheEldestButNoMusic()
    {
        var clip = SoundClip.Find("match_1");
        var jingle = Audio.Play(clip, isMusic: true)!;
        var effects = Enumerable.Range(0, 65).Select(_ => Audio.Play(clip)!).ToList();
        Assert.True(jingle.IsPlaying);
        Assert.Equal([0, 1], Enumerable.Range(0, 65).Where(at => !effects[at].IsPlaying));
    }

    [Fact]
    public void AtMostThreeEqualSoundsRunAndNeverTwoAtOnce()
    {
        Assert.NotNull(Sounds.PlayLimited("match_1"));
        Assert.Null(Sounds.PlayLimited("match_2"));
        Assert.NotNull(Sounds.PlayLimited("match_2", "own"));
        for (var i = 0; i < 5; i++)
        {
            Step(0.06f);
            Sounds.PlayLimited("match_1");
        }
        Assert.Equal(4, Audio.Voices.Count);
        Step(Second);
        Assert.NotNull(Sounds.PlayLimited("match_1"));
    }

    [Fact]
    public void TheSwitchesSilenceRunningVoices()
    {
        var effect = Sounds.Play("match_1")!;
        var music = Audio.Play(SoundClip.Find("home"), isMusic: true)!;
        Assert.Equal((1, 1), (effect.HeardVolume, music.HeardVolume));
        Preferences.SetInt("music_enabled", 0);
        Assert.Equal((1, 0), (effect.HeardVolume, music.HeardVolume));
        Preferences.SetInt("sfx_enabled", 0);
        Assert.Equal(0, effect.HeardVolume);
        Assert.True(effect.IsPlaying);
    }

    [Fact]
    public void ASourceStopsWithItsObject()
    {
        var source = new AudioSource { Clip = SoundClip.Find("match_1"), PlaysAtStart = true, Volume = 0.5f };
        var owner = new SceneObject("Bell") { source };
        var once = source.PlayOnce(source.Clip, 1.5f)!;
        Assert.Equal(0.5f, once.Volume);
        Assert.True(source.IsPlaying);

        owner.Active = false;
        Step(0.02f);

        Assert.False(source.IsPlaying);
        Assert.Empty(Audio.Voices);
    }

    [Fact]
    public void MusicFadesFromOnePieceToTheNext()
    {
        var music = MusicChannel.Named("BGM");
        music.Play("home");
        music.Play("level", fade: 0.5f);
        Step(0.25f);
        Assert.Equal(2, Audio.Voices.Count);
        Step(0.3f);
        Assert.Equal((1, "level"), (Audio.Voices.Count, music.Current));
        music.Stop(0.1f);
        Step(0.2f);
        Assert.Equal((0, ""), (Audio.Voices.Count, music.Current));
    }

    [Fact]
    public void AJingleLeadsIntoItsLoop()
    {
        var music = MusicChannel.Named("BGM");
        music.PlayThen("level", "home");
        Step(Second / 2);
        Assert.Equal("level", music.Current);
        Step(Second * 2);
        Assert.Equal(("home", 1), (music.Current, Audio.Voices.Count));
    }

    private static void Step(float seconds)
    {
        foreach (var _ in Enumerable.Range(0, (int)MathF.Round(seconds * 60))) World.Step();
    }
}
