namespace Velvet.Activities;

/// <summary>A room with broken things, which are fixed one after another.</summary>
public sealed class FixingLevel : Component
{
    public List<FixingItemView> items { get; } = [];
    public int index { get; private set; }

    /// <summary>None when everything is fixed.</summary>
    public FixingItemView? GetCurrentItem() => items.ElementAtOrDefault(index);

    public bool IsAtLastItem => index == items.Count - 1;

    public void UpdateCurrentItem() => index++;
}
