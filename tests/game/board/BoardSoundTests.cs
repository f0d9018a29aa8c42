/*
 * Checks which sounds are heard when effects, music and the player's settings meet. Effects and
 * music go through the static calls of SoundManager and are judged by the sources and voices that
 * play some steps later; the last test drives a single Sound with a source list of its own.
 */
using gemRound;

namespace Velvet.Tests.Board;

public sealed class BoardSoundTests : GameTest
{
    private static AudioSource[] Playing => [.. SoundManager.Instance!.Owner.GetAllBelow<AudioSource>().Where(static source => source.IsPlaying)];

    [Fact]
    public void AnEffectStartsOnceAStepAndOnlyWhenItIsWanted()
    {
        SoundManager.PlayEffect("line", false, 1);
        // The same effect again within one step is dropped, while another one still starts.
        SoundManager.PlayEffect("line", false, 1);
        SoundManager.PlayEffect("tm", false, 1);
        Assert.Equal(["line", "tm"], Playing.Select(static source => source.Clip!.Name));

        Steps(1);
        Preferences.SetInt("sfx_enabled", 0);
        SoundManager.PlayEffect("line", false, 1);
        // The setting stops new effects only; the two that are playing go on.
        Assert.Equal(2, Playing.Length);

        Steps(300);
        Assert.DoesNotContain(SoundManager.Instance!.Owner.GetAllBelow<AudioSource>(inactiveToo: true), static source => source.Owner.Active);
    }

    [Fact]
    public void MusicGivesWayToMusicUnlessThePlayerWantsNone()
    {
        SoundManager.PlayBGM("play_bgm1", true, true, 0.8f);
        Steps(36);
        Assert.Equal(("play_bgm1", 0.8f), Music());

        SoundManager.PlayBGM("clear_bgm", true, true, 1);
        Steps(65);
        // The fade is over by now, and the old piece must have left its voice.
        Assert.Equal(("clear_bgm", 1f), Music());

        Preferences.SetInt("music_enabled", 0);
        SoundManager.PlayBGM("play_bgm2", true, true, 1);
        Steps(65);
        // With music switched off the request changes nothing, and the piece that is playing goes
        // on.
        Assert.Equal(("clear_bgm", 1f), Music());
        SoundManager.StopBGM(false, 0.5f);
        Steps(1);
        Assert.Empty(Audio.Voices);

        // Single throws unless exactly one voice sounds, so each call also checks that no two
        // pieces overlap.
        static (string, float) Music() => Audio.Voices.Select(static voice => (voice.Clip.Name, voice.Volume)).Single();
    }

    [Fact]
    public void WithoutAFreeSourceOnlyALoopGetsOneOfItsOwn()
    {
        // A looping source does not end by itself, so the list below has no free source.
        var source = new AudioSource { Clip = SoundClip.Find("home"), Loop = true };
        _ = new SceneObject("Source") { source };
        Steps(1);
        source.Play();
        var sound = new Sound(SoundClip.Find("line")!) { List_Source = { source } };
        sound.Play(loop: false, 1);
        Assert.Null(sound.PlayAudio);
        Steps(6);
        sound.Play(loop: true, 1);
        Assert.Equal(("MaxSoundOver", 2), (sound.PlayAudio!.Owner.Name, Errors.Count));
        sound.BGMStop();
        sound.Play(loop: true, 1);
        // The stopped source is used again, so the list does not grow to three.
        Assert.Equal(2, sound.List_Source.Count);
    }
}
