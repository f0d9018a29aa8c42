namespace Velvet.Activities;

/// <summary>Lets things celebrate that change together.</summary>
public sealed class DesignItemEffectController : Component
{
    private int playingInstanceCount;

    /// <summary>One for each thing that can celebrate at the same time.</summary>
    public required IReadOnlyList<DesignItemEffect> collection { get; init; }

    public void SetTarget(IReadOnlyList<Visual> targets, DesignItemEffectType effectType)
    {
        playingInstanceCount = int.Min(targets.Count, collection.Count);
        for (var i = 0; i < playingInstanceCount; i++) collection[i].SetTarget(targets[i], effectType);
    }

    public void PlayOnChange()
    {
        for (var i = 0; i < playingInstanceCount; i++) collection[i].PlayOnChange();
    }

    /// <summary>The call comes once for each thing.</summary>
    public void PlayOnApply(Action? Complete)
    {
        for (var i = 0; i < playingInstanceCount; i++) collection[i].PlayOnApply(Complete);
    }
}
