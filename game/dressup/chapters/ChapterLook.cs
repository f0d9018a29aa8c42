namespace Dressup;

/// <summary>What she wears in a chapter, by what of it she owns. Names of skins, from below upwards.</summary>
/// <param name="defaultSkin">
/// What lies under everything else. The first chapter has a look for each of its first steps, which take her out of her dressing gown;
/// past their end she wears only what was bought.
/// </param>
/// <param name="owned">In the order in which they were bought.</param>
/// <param name="missing">All else of the chapter.</param>
public sealed class ChapterLook(string[] defaultSkin, IReadOnlyList<TaskView> owned, IReadOnlyList<TaskView> missing)
{
    private int step;

    /// <summary>Only the first chapter takes her out of the dressing gown.</summary>
    public bool HasSteps => defaultSkin.Length > 1;
    private bool HasLeftSteps => HasSteps && step == defaultSkin.Length;
    private bool HasDoneYoga => owned.Any(static item => item.taskType is TaskType.Animation);

    public void GoToStep(int next) => step = !HasSteps ? 0 : HasDoneYoga ? defaultSkin.Length : Math.Min(next, defaultSkin.Length);

    /// <summary>She has done her yoga, and the steps are behind her.</summary>
    public void LeaveSteps() => GoToStep(defaultSkin.Length);

    /// <param name="tried">Something tried on in place of how she wears it now.</param>
    /// <param name="variantIndex">The variant in which it is tried on.</param>
    public List<string> Compose(TaskView? tried = null, int variantIndex = 0)
    {
        List<string> look = [];
        if (step < defaultSkin.Length) look.Add(defaultSkin[step]);
        foreach (var item in owned)
        {
            // What she puts on after the yoga would hang over the looks of the steps.
            if (item != tried && (!HasSteps || HasLeftSteps || item.taskType is not TaskType.Animation)) look.AddRange(SkinsAfter(item));
        }
        foreach (var item in missing)
            if (item != tried) look.AddRange(SkinsBefore(item));
        if (tried?.variant is { } variant) look.AddRange(variant.GetSkins(variantIndex));
        look.RemoveAll(static skin => skin.Length == 0);
        return look;
    }

    /// <summary>How she will look with something that is still to be bought.</summary>
    public List<string> ComposeWith(TaskView task)
    {
        var now = step;
        if (task.taskType is TaskType.Animation) LeaveSteps();
        else GoToStep(owned.Count + 1);
        var look = Compose(task, Math.Max(task.primary.variantIndex, 0));
        if (task.variant is null) look.AddRange(SkinsAfter(task).Where(static skin => skin.Length > 0));
        step = now;
        return look;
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
