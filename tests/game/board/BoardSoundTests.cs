using gemRound;

namespace Velvet.Tests.Board;

public sealed class BoardSoundTests : GameTest
{
    private static AudioSource[] Playing => [.. SoundManager.Instance!.Owner.GetAllBelow<AudioSource>().Where(static source => source.IsPlaying)];

    [Fact]
    public void AnEffectStartsOnceAStepAndOnlyWhenItIsWanted()
    {
        SoundManager.PlayEffect("line", false, 1);
        SoundManager.PlayEffect("line", false, 1);
        SoundManager.PlayEffect("tm", false, 1);
        Assert.Equal(["line", "tm"], Playing.Select(static source => source.Clip!.Name));

        Steps(1);
        Preferences.SetInt("sfx_enabled", 0);
        SoundManager.PlayEffect("line", false, 1);
        Assert.Equal(2, Playing.Length);

        Steps(300);
        Assert.DoesNotContain(SoundManager.Instance!.Owner.GetAllBelow<AudioSource>(inactiveToo: true), static source => source.Owner.Active);
    }

    [Fact]
    public void MusicGivesWayToMusicAndEachFadeKeepsToItsOwn()
    {
        SoundManager.PlayBGM("play_bgm1", true, true, 0.8f);
        Steps(36);
        var first = Assert.Single(Playing);
        Assert.Equal(("play_bgm1", 0.8f, true), (first.Clip!.Name, first.Volume, first.IsMusic));

        SoundManager.PlayBGM("clear_bgm", true, true, 1);
        SoundManager.PlayBGM("clear_bgm", true, true, 1);
        Steps(15);
        Assert.InRange(first.Volume, 0.3f, 0.5f);
        SoundManager.PlayEffect("line", false, 1);
        Steps(50);
        Assert.Equal(("clear_bgm", 1f), Playing.Where(static source => source.IsMusic).Select(static source => (source.Clip!.Name, source.Volume)).Single());

        // What stops at once is not followed by what was about to begin.
        SoundManager.PlayBGM("play_bgm2", true, true, 1);
        Steps(10);
        SoundManager.StopBGM(false, 0);
        Steps(60);
        Assert.DoesNotContain(Playing, static source => source.IsMusic);
    }

    [Fact]
    public void WithoutAFreeSourceOnlyMusicGetsOneOfItsOwn()
    {
        var source = new AudioSource { Clip = SoundClip.Find("home"), Loop = true };
        _ = new SceneObject("Source") { source };
        Steps(1);
        source.Play();
        var sound = new Sound(SoundClip.Find("line")!) { List_Source = { source } };
        sound.Play(loop: false, 1);
        Assert.Null(sound.PlayAudio);
        Steps(1);
        sound.Play(loop: true, 1);
        Assert.Equal(("MaxSoundOver", 2), (sound.PlayAudio!.Owner.Name, Errors.Count));
        sound.BGMStop();
        sound.Play(loop: true, 1);
        Assert.Equal(2, sound.List_Source.Count);
    }
}
