using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>A skeleton or a picture on the map, with the colour that it had when it was found.</summary>
public sealed record TintedPart(Component Part, Color Color)
{
    /// <summary>What of an object itself has a colour; none for a mere holder.</summary>
    public static TintedPart? Of(SceneObject item)
    {
        if (item.Get<MySkeletonAnimation>() is { Skeleton: { } pose } skeleton) return new(skeleton, new(pose.r, pose.g, pose.b, pose.a));
        if (item.Get<LivingSprite>() is { } living) return new(living, living.Color);
        return item.Get<SpriteRenderer>() is { } sprite ? new(sprite, sprite.Color) : null;
    }

    /// <summary>Appends an object's part and all those below it, each once.</summary>
    public static void AddAll(SceneObject item, List<TintedPart> parts)
    {
        if (Of(item) is { } found && !parts.Exists(known => known.Part == found.Part)) parts.Add(found);
        foreach (var child in item.Transform.Children) AddAll(child.Owner, parts);
    }

    public void Paint(Color color)
    {
        if (Part is LivingSprite living) living.Color = color;
        else if (Part is SpriteRenderer sprite) sprite.Color = color;
        else if (Part is MySkeletonAnimation { Skeleton: { } pose }) (pose.r, pose.g, pose.b, pose.a) = (color.R, color.G, color.B, color.A);
    }
}
