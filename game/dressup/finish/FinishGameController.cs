using System.Collections;
using Story;
using Velvet.People;
using Velvet.Sessions;
using Yq.Tracker;

namespace Dressup;

/// <summary>
/// The show at the end of a chapter: she stands on the stage as she came, and puts on one thing after another.
/// After it the next chapter begins, with its story; the last show leads home.
/// </summary>
public sealed partial class FinishGameController : Component
{
    private const float BeforeLook = 3, Applause = 2, LongApplause = 5.5f, MusicFade = 0.5f;

    public required Heroine Character { get; init; }
    public required FXController fxController { get; init; }

    /// <summary>Shown when she wears everything.</summary>
    public required SceneObject effectFinish { get; init; }

    public required SnapshotController Snapshot { get; init; }

    /// <summary>Only where no chapter follows.</summary>
    public GrandFinale? Finale { get; init; }

    protected override void OnCreate() => YqTracker.SetScene("Finish Game");

    protected override void OnFirstFrame()
    {
        AudioManager.Instance?.ChangeMusic(AudioClipId.FinishScene, MusicFade);
        if (PlayerData.current?.dressupData.GetChapterData() is not { } bought) return;
        var chapter = ChapterView.LoadCurrent();
        // Whatever ends the game during the show, the next chapter is there, and its story. The last show itself waits until it has been seen.
        if (Finale is null) Conclude(bought);
        if (chapter is not null) StartRoutine(StartShow(chapter, bought));
        else GoOn(bought);
    }

    private IEnumerator StartShow(ChapterView chapter, UnlockedChapterData bought)
    {
        var show = new DressingShow(Character, fxController, chapter);
        show.Begin();
        yield return Wait.Seconds(BeforeLook);
        foreach (var item in bought.items)
            if (show.PutOn(item.id, item.variantIndex)) yield return Wait.Seconds(DressingShow.Interval);
        if (Finale is null) Sounds.Play("cheer_3");
        else
        {
            yield return Finale.Play();
            fxController.Celebrate();
        }
        effectFinish.FadeIn();
        Snapshot.TakeAFinishSnapshot(show.Look);
        Character.KeepOn("party");
        var end = Clock.Now + (Finale is null ? Applause : LongApplause);
        yield return Wait.Seconds(Applause);
        yield return Wait.Until(() => Clock.Now >= end || Pointer.WentDown);
        GoOn(bought);
    }

    /// <summary>What the show brings is owed from here on, once.</summary>
    private void Conclude(UnlockedChapterData bought)
    {
        // Players who never rest at home have not taken what the chapter before owes.
        DecorCompletedReward.Grant(1);
        var record = PlayerData.current!.dressupData;
        if (!bought.wasShown) record.owedChapterId = bought.id;
        bought.wasShown = true;
        if (Finale is null)
        {
            record.SetupNextStory();
            UntoldStory.Note();
        }
        Model.Instance.Save();
    }

    private void GoOn(UnlockedChapterData bought)
    {
        if (Finale is not null) Conclude(bought);
        LoadSceneUtility.LoadScene(Finale is null ? LoadSceneUtility.StoryScene : LoadSceneUtility.DressupScene);
    }
}
