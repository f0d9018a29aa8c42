namespace Velvet.Activities;

/// <summary>Something that changes together with a thing, such as the light of a lamp.</summary>
public sealed class FixingSubItemView : Component
{
    public required DesignItemEffectType effectType { get; init; }
    public required Visual visual { get; init; }

    public void UpdateState(bool correct) => visual.Show(correct);
}
