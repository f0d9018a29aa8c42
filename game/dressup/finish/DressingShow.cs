using Velvet.People;

namespace Dressup;

/// <summary>She stands there as the chapter found her, and puts on one thing of it after another.</summary>
public sealed class DressingShow(Heroine character, FXController effects, ChapterView chapter)
{
    /// <summary>From one thing to the next.</summary>
    public const float Interval = 0.5f;

    private readonly List<TaskView> shown = [], awaited = [];
    private ChapterLook look = new([], [], []);

    /// <summary>What she wears by now.</summary>
    public IReadOnlyList<string> Look => look.Compose();

    public void Begin()
    {
        AudioManager.Play_SFX(AudioClipId.DecorComplete);
        Undress();
        character.Figure.Wear(Look);
    }

    /// <summary>At once and quietly, she wears all that was bought.</summary>
    public void Dress(IEnumerable<UnlockedItemData> bought)
    {
        Undress();
        foreach (var item in bought) Add(item.id, item.variantIndex);
        character.Figure.Wear(Look);
    }

    /// <summary>False for what the chapter does not have, and for what she has put on already.</summary>
    public bool PutOn(string id, int variant)
    {
        if (Add(id, variant) is not { } item) return false;
        AudioManager.Play_SFX(AudioClipId.ItemApply);
        Flash(() =>
        {
            effects.CreatePostFX(item.taskEffect.type, item.taskEffect.position, isStart: false);
            character.Figure.Wear(Look);
            Squeeze();
        });
        return true;
    }

    /// <summary>The burst of light that hides a change of clothes. At home a ribbon of light winds around her first; here there is no time for it.</summary>
    private void Flash(Action swap)
    {
        const float Time = 0.3f, Rise = Time * (StarRibbon.Burst - StarRibbon.FlashFrom) / (StarRibbon.FlashEnd - StarRibbon.FlashFrom);
        var light = character.Change.Before;
        Tween.KillOf(light);
        light.IsFlash = true;
        Tween.Run(Time, way => light.Age = Numbers.Lerp(StarRibbon.FlashFrom, StarRibbon.FlashEnd, way)).Ease(Ease.Linear).On(light);
        Tween.Sequence().Pause(Rise).Call(swap).On(character.Item);
    }

    private void Undress()
    {
        shown.Clear();
        awaited.Clear();
        awaited.AddRange(chapter.taskView);
        look = new(chapter.defaultSkin, shown, awaited);
    }

    private TaskView? Add(string id, int variant)
    {
        if (awaited.Find(task => task.primary.id == id) is not { } item) return null;
        item.SetVariant(variant);
        awaited.Remove(item);
        shown.Add(item);
        if (item.taskType is TaskType.Animation) look.LeaveSteps();
        else look.GoToStep(shown.Count);
        return item;
    }

    private void Squeeze()
    {
        Tween.KillOf(character.Rect, toEnd: true);
        character.Rect.LocalScale = new(1.03f, 0.97f, 1);
        Tween.Scale(character.Rect, 1, Interval / 2).Ease(Ease.OutBack);
    }
}
