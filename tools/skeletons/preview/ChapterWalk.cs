using Dressup;

namespace Velvet.Tools.Skeletons;

/// <summary>Buys all of a chapter, one thing after another, as a player would who always takes the first variant.</summary>
internal static class ChapterWalk
{
    /// <summary>Each thing, with her look before it and then with each of its variants.</summary>
    public static IEnumerable<(TaskView Item, List<List<string>> Looks)> Through(ChapterView chapter)
    {
        List<TaskView> owned = [], missing = [.. chapter.taskView];
        var look = new ChapterLook(chapter.defaultSkin, owned, missing);
        foreach (var item in chapter.taskView)
        {
            List<List<string>> looks = [look.Compose()];
            for (var i = item.variant is null ? 0 : VariantData.Count - 1; i >= 0; i--)
            {
                item.SetVariant(i);
                looks.Insert(1, look.ComposeWith(item));
            }
            owned.Add(item);
            missing.Remove(item);
            if (item.taskType is TaskType.Animation) look.LeaveSteps();
            else look.GoToStep(owned.Count);
            yield return (item, looks);
        }
    }
}
