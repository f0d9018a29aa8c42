namespace VelvetEngine;

/// <summary>Picks tweens by what they belong to, by their name, or by both.</summary>
internal readonly record struct TweenChoice(WorldItem? Item, string? Name)
{
    public bool Takes(TweenRun run) => (Item is null || IsOn(run.Owner, Item)) && (Name is null || run.Name == Name);

    private static bool IsOn(WorldItem? owner, WorldItem item) =>
        ReferenceEquals(owner, item) || owner is Component component && ReferenceEquals(component.Owner, item);
}
