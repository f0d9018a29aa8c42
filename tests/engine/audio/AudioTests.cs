/*
 * Drives the sound engine by world steps instead of real time and checks which voices run, how
 * loud they are and where they stand. The test library makes a new instance for each test, so the
 * constructor gives each one a fresh content folder, a new world and empty preferences, and
 * Dispose puts the shared folder setting back. The tests start sounds through Sounds, Audio or
 * MusicPlayer, move time on with Step and look at the voices, often through Heard. The expected
 * numbers rest on clips that last one second.
 */
using System.IO;
using System.Runtime.InteropServices;

namespace Velvet.Tests;

/// <summary>Sounds keep time and limits where nothing can be heard.</summary>
public sealed class AudioTests : IDisposable
{
    private const float Second = 1;

    /// <summary>
    /// Read before the constructor's body runs, so it still holds the folder that Dispose has to
    /// restore.
    /// </summary>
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
        // Can be found by its name but holds no sound beyond its first four letters.
        File.WriteAllText(Path.Combine(Folders.Content, "sounds", "torn.ogg"), "OggS");
        // Lets a sound be asked for by another name than that of its file.
        File.WriteAllText(Path.Combine(Folders.Content, "sounds", "names.txt"), "LW_ingame_sfx_combo_09 = match_1\n");
        World.Begin();
        // A switch that one test turned off would otherwise silence the next.
        Preferences.DeleteAll();
    }

    /// <summary>
    /// Looked up at each use, and so only after the constructor has set the folder with the clips.
    /// </summary>
    private static SoundClip? Home => SoundClip.Find("home");
    private static SoundClip? Level => SoundClip.Find("level");

    public void Dispose() => Folders.Content = before;

    [Fact]
    public void ASoundLastsAsLongAsItsClip()
    {
        var voice = Sounds.Play("match_1.wav")!;
        // Double pitch halves the second to 0.5, and the delay adds 0.5, so it ends together with
        // the plain voice.
        var late = Sounds.Play("LW_ingame_sfx_combo_09", pitch: 2, delay: 0.5f)!;
        var loop = Sounds.Play("match_2", loop: true)!;

        // 58 steps, just short of the 60 that a second has; the next call adds 3 and passes the
        // end.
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
    public void AFilmKeepsEffectsInTimeAndNoMusic()
    {
        // Samples that the track writes for each step: 1470, or 176400 for the 120 steps.
        const int PerStep = 2 * 735;
        var file = Path.Combine(Folders.Content, "film.f32");
        using (var track = new SoundTrack(file))
        {
            MusicPlayer.Play(Home);
            for (var step = 0; step < 120; step++)
            {
                if (step == 30) Sounds.Play("match_1", volume: 0.5f);
                World.Step();
                track.AddStep();
            }
        }
        var heard = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(file)).ToArray();
        Assert.Equal(120 * PerStep, heard.Length);
        // The music has been playing since before the first step, so silence here shows that it is
        // left out.
        Assert.DoesNotContain(heard[..(30 * PerStep)], static sample => sample != 0);
        // The effect begins at step 30 and lasts 60 steps, and its volume of 0.5 is the upper
        // bound. Step 90 is left unchecked as a margin, and from 91 on all must be silent.
        Assert.InRange(heard[(30 * PerStep)..(90 * PerStep)].Max(), 0.01f, 0.5f);
        Assert.DoesNotContain(heard[(91 * PerStep)..], static sample => sample != 0);
    }

    [Fact]
    public void MissingAndDamagedClipsAreSilent()
    {
        Assert.Null(Sounds.Play("nothing"));
        Sounds.Play("torn");
        // Only the outcome counts for the torn clip: whatever Play returned, no voice may be left
        // after six steps.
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
        // The two eldest of the 65 effects had to go, which leaves 63 and the jingle: 64 voices.
        Assert.Equal([0, 1], Enumerable.Range(0, 65).Where(at => !effects[at].IsPlaying));
    }

    [Fact]
    public void AtMostThreeEqualSoundsRunAndNeverTwoAtOnce()
    {
        Assert.NotNull(Sounds.PlayLimited("match_1"));
        // Refused although it is another clip, because without a name of its own it shares the
        // limit of the first. With "own" it is counted apart.
        Assert.Null(Sounds.PlayLimited("match_2"));
        Assert.NotNull(Sounds.PlayLimited("match_2", "own"));
        for (var i = 0; i < 5; i++)
        {
            // 0.06 seconds round to four steps, far enough apart to be allowed, while all five
            // tries fall within the first clip's second.
            Step(0.06f);
            Sounds.PlayLimited("match_1");
        }
        // Three voices under the shared limit and the one under "own".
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
        // A silenced effect runs on unheard instead of being stopped.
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
        // A single step is enough for the source to notice that its object is off.
        Step(0.02f);

        Assert.False(source.IsPlaying);
        Assert.Empty(Audio.Voices);
    }

    [Fact]
    public void MusicFadesFromOnePieceToTheNext()
    {
        MusicPlayer.Play(Home, fadeOut: 0.5f);
        Step(0.1f);
        Assert.Equal(["home 1"], Heard());
        MusicPlayer.Play(Level, fadeOut: 0.5f, fadeIn: 0.5f);
        // Asking again for the piece that is already on its way must not start its fades anew.
        MusicPlayer.Play(Level, fadeOut: 0.5f, fadeIn: 0.5f);
        Step(0.25f);
        // The pieces do not overlap: the new one stays at 0 until the old one has faded out.
        Assert.Equal(["home 0.5", "level 0"], Heard());
        Step(0.5f);
        Assert.Equal(["level 0.5"], Heard());
        // Back to full volume at once, so that the stop of half a second stands at 0.5 after 0.25
        // seconds.
        MusicPlayer.FadeTo(1, 0);
        MusicPlayer.Stop(0.5f);
        // What fades out already keeps its pace.
        MusicPlayer.Stop(10);
        // The piece no longer counts as current, although its voice is still fading.
        Assert.Null(MusicPlayer.Current);
        Step(0.25f);
        Assert.Equal(["level 0.5"], Heard());
        Step(0.3f);
        Assert.Empty(Audio.Voices);
    }

    [Fact]
    public void APieceGoesOnWhereItGaveWayWhenItIsToResume()
    {
        MusicPlayer.Play(Home);
        Step(0.4f);
        MusicPlayer.Play(Level);
        Step(0.2f);
        MusicPlayer.Play(Home, resumes: true);
        // The newest voice is the last in the list. Home had played for 0.4 seconds when Level
        // took over.
        Assert.Equal(0.4f, Audio.Voices[^1].Position, 0.05f);
        MusicPlayer.Stop();
        MusicPlayer.Play(Home);
        Assert.Equal(0, Audio.Voices[^1].Position);
    }

    /// <summary>Nor is a piece heard that was still waiting for its turn.</summary>
    [Fact]
    public void NothingFollowsMusicThatWasStopped()
    {
        MusicPlayer.PlayInOrder(0, Level, Home);
        MusicPlayer.Play(Home, after: 0.5f);
        MusicPlayer.Stop(0.2f);
        // Longer than the wait of 0.5 seconds and than either clip, so a piece still in line would
        // have begun by now.
        Step(2 * Second);
        Assert.Empty(Audio.Voices);
    }

    [Fact]
    public void AJingleLeadsIntoItsLoop()
    {
        MusicPlayer.PlayInOrder(0.5f, Level, Home);
        // Only the loop fades in.
        Assert.Equal(["level 1"], Heard());
        Step(1.3f);
        Assert.Equal(["home 0.5"], Heard());
        // Home has now run for longer than its one second, so it is heard only because it loops.
        Step(Second);
        Assert.Equal(["home 1"], Heard());
    }

    [Fact]
    public void ALoopGoesOnAfterAPieceThatCameBetween()
    {
        MusicPlayer.Play(Home);
        Step(0.4f);
        MusicPlayer.PlayBetween(Level, fadeOut: 0, fadeIn: 0.5f);
        MusicPlayer.PlayBetween(Level, fadeOut: 0, fadeIn: 0.5f);
        Step(0.5f);
        Assert.Equal(["level 1"], Heard());
        Step(0.6f);
        Assert.Equal("home", Audio.Voices.Single().Clip.Name);
        // Home goes on from about 0.4, where it was interrupted; a fresh start would stand near 0.
        Assert.InRange(Audio.Voices[0].Position, 0.4f, 0.6f);
    }

    /// <summary>
    /// One decimal hides the small differences of a fade that is a step early or late.
    /// </summary>
    private static string[] Heard() => [.. Audio.Voices.Select(static voice => $"{voice.Clip.Name} {MathF.Round(voice.Volume, 1)}")];

    private static void Step(float seconds)
    {
        // Rounds to whole steps of a sixtieth of a second: 0.02 gives one step and 0.25 gives 15.
        foreach (var _ in Enumerable.Range(0, (int)MathF.Round(seconds * 60))) World.Step();
    }
}
