namespace Velvet.HomeMap;

/// <summary>What somebody says to himself while he does something at a place; without places anywhere.</summary>
public sealed record TalkItem(string id, string objectId, HashSet<string> actions, HashSet<string> points, string image, float delay)
{
    public override string ToString() =>
        $"[TalkItem] ToString id = {id}, objectId = {objectId}, actions = {actions.Count}, points = {points.Count}, image = {image}, delay = {delay}";
}
