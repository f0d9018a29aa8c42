using System;
using System.Collections.Generic;
using System.Linq;

namespace Dressup;

public sealed partial class DressupController
{
    /// <summary>What she wears under everything else. The first chapter has a look for each of its first steps, which take her out of her dressing gown.</summary>
    private string[] defaultSkin = [];

    /// <summary>Which of them; past their end she wears only what was bought.</summary>
    private int currentSkinIdx;

    private bool HasSteps => defaultSkin.Length > 1;
    private bool HasLeftSteps => HasSteps && currentSkinIdx == defaultSkin.Length;

    /// <summary>All that she wears, from below upwards.</summary>
    /// <param name="tried">Something tried on in place of how she wears it now.</param>
    /// <param name="variantIndex">The variant in which it is tried on.</param>
    public List<string> ComposeLook(TaskView? tried = null, int variantIndex = 0)
    {
        List<string> look = [];
        if (currentSkinIdx < defaultSkin.Length) look.Add(defaultSkin[currentSkinIdx]);
        foreach (var item in unlockedItems)
        {
            // What she puts on after the yoga would hang over the looks of the steps.
            if (item != tried && (!HasSteps || HasLeftSteps || item.taskType is not TaskType.Animation)) look.AddRange(SkinsAfter(item));
        }
        foreach (var item in remainingItems)
            if (item != tried) look.AddRange(SkinsBefore(item));
        if (tried?.variant is { } variant) look.AddRange(variant.GetSkins(variantIndex));
        look.RemoveAll(static skin => skin.Length == 0);
        return look;
    }

    /// <summary>How she will look with something from the list, or looks now.</summary>
    public List<string> LookWith(TaskView? task)
    {
        if (task is null) return ComposeLook();
        var step = currentSkinIdx;
        GoToStep(task.taskType is TaskType.Animation ? defaultSkin.Length : unlockedItems.Count + 1);
        var look = ComposeLook(task);
        if (task.variant is null) look.AddRange(SkinsAfter(task).Where(static skin => skin.Length > 0));
        currentSkinIdx = step;
        return look;
    }

    private void BeginLook(ChapterView chapter)
    {
        defaultSkin = chapter.defaultSkin;
        GoToStep(unlockedItems.Count);
        Character.Figure.Wear(ComposeLook());
    }

    private void GoToStep(int step) => currentSkinIdx = HasSteps ? Math.Min(step, defaultSkin.Length) : 0;

    /// <summary>Puts on what is hers now, in a burst of light.</summary>
    private void ChangeClothes(TaskView? tried = null, int variantIndex = 0)
    {
        var look = ComposeLook(tried, variantIndex);
        Character.Change.Begin(() => Character.Figure.Wear(look));
    }

    private static IEnumerable<string> SkinsAfter(TaskView item) => item.taskType switch
    {
        TaskType.Variant => item.variant!.GetSkins(Math.Max(item.primary.variantIndex, 0)),
        TaskType.Animation => item.animation!.items.Select(static part => part.postSkin),
        TaskType.FX => item.fx!.items.Select(static part => part.postSkin),
        TaskType.SwapSkin => [item.swap!.postSkin],
        _ => [],
    };

    private static IEnumerable<string> SkinsBefore(TaskView item) => item.taskType switch
    {
        TaskType.Animation => item.animation!.items.Select(static part => part.preSkin),
        TaskType.FX => item.fx!.items.Select(static part => part.preSkin),
        TaskType.SwapSkin => [item.swap!.preSkin],
        _ => [],
    };
}
