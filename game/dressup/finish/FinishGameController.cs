using System.Collections;
using Story;
using Velvet.People;
using Velvet.Sessions;
using Yq.Tracker;

namespace Dressup;

/// <summary>
/// The show at the end of a chapter: she stands on the stage as she came, and puts on one thing after another.
/// After it the next chapter begins, with its story.
/// </summary>
public sealed partial class FinishGameController : Component
{
    private const float BeforeLook = 3, Applause = 2, MusicFade = 0.5f;

    public required Heroine Character { get; init; }
    public required FXController fxController { get; init; }

    /// <summary>Shown when she wears everything.</summary>
    public required SceneObject effectFinish { get; init; }

    public required SnapshotController Snapshot { get; init; }

    protected override void OnCreate() => YqTracker.SetScene("Finish Game");

    protected override void OnFirstFrame()
    {
        AudioManager.Instance?.ChangeMusic(AudioClipId.FinishScene, MusicFade);
        var record = PlayerData.current?.dressupData;
        if (record?.GetChapterData() is not { } bought) return;
        var chapter = ChapterView.LoadCurrent();
        // Who never rests at home has not taken what the last chapter owes.
        DecorCompletedReward.Grant(1);
        // Whatever ends the game during the show, the next chapter is there, and its story.
        record.SetupNextStory();
        record.owedChapterId = bought.id;
        UntoldStory.Note();
        Model.Instance.Save();
        if (chapter is not null) StartRoutine(StartShow(chapter, bought));
        else GoOn();
    }

    private IEnumerator StartShow(ChapterView chapter, UnlockedChapterData bought)
    {
        var show = new DressingShow(Character, fxController, chapter);
        show.Begin();
        yield return Wait.Seconds(BeforeLook);
        foreach (var item in bought.items)
            if (show.PutOn(item.id, item.variantIndex)) yield return Wait.Seconds(DressingShow.Interval);
        effectFinish.Active = true;
        Snapshot.TakeAFinishSnapshot(show.Look);
        Character.KeepOn("party");
        AudioManager.Play_SFX(AudioClipId.Haohung);
        yield return Wait.Seconds(Applause);
        GoOn();
    }

    private static void GoOn() => LoadSceneUtility.LoadScene(LoadSceneUtility.StoryScene);
}
