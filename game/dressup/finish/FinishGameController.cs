using System.Collections;
using System.Collections.Generic;
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;

namespace Dressup;

/// <summary>
/// The show at the end of a chapter: she stands on the stage as she came, and puts on one thing after another.
/// After it the next chapter begins, with its story.
/// </summary>
public sealed partial class FinishGameController : Component
{
    private const float BeforeLook = 3, Interval = 0.5f, Applause = 2;

    public required Heroine Character { get; init; }
    public required FXController fxController { get; init; }

    /// <summary>Shown when she wears everything.</summary>
    public required SceneObject effectFinish { get; init; }

    protected override void OnFirstFrame()
    {
        var record = PlayerData.current?.dressupData;
        if (record?.GetChapterData() is not { } bought || CharacterDataTable.Instance?.GetData(record.currentId)?.GetChapterData(bought.id) is not { } entry) return;
        // Whatever ends the game during the show, the next chapter is there.
        record.SetupNextStory();
        Model.Instance.Save();
        if (ChapterView.Load(entry) is { } chapter) StartRoutine(StartShow(chapter, bought));
        else GoOn();
    }

    private IEnumerator StartShow(ChapterView chapter, UnlockedChapterData bought)
    {
        AudioManager.Play_SFX(AudioClipId.DecorComplete);
        List<TaskView> shown = [], awaited = [.. chapter.taskView];
        var look = new ChapterLook(chapter.defaultSkin, shown, awaited);
        Character.Figure.Wear(look.Compose());
        yield return Wait.Seconds(BeforeLook);
        foreach (var record in bought.items)
        {
            if (awaited.Find(task => task.primary.id == record.id) is not { } item) continue;
            AudioManager.Play_SFX(AudioClipId.ItemApply);
            item.SetVariant(record.variantIndex);
            awaited.Remove(item);
            shown.Add(item);
            if (item.taskType is TaskType.Animation) look.LeaveSteps();
            else look.GoToStep(shown.Count);
            fxController.CreatePostFX(item.taskEffect.type, item.taskEffect.position, isStart: false);
            Character.Figure.Wear(look.Compose());
            Squeeze();
            yield return Wait.Seconds(Interval);
        }
        effectFinish.Active = true;
        Character.Play("happy");
        AudioManager.Play_SFX(AudioClipId.FinishScene);
        yield return Wait.Seconds(Applause);
        GoOn();
    }

    private void Squeeze()
    {
        Tween.KillOf(Character.Rect, toEnd: true);
        Character.Rect.LocalScale = new(1.03f, 0.97f, 1);
        Tween.Scale(Character.Rect, 1, Interval / 2).Ease(Ease.OutBack);
    }

    private static void GoOn() => LoadSceneUtility.LoadScene(LoadSceneUtility.StoryScene);
}
