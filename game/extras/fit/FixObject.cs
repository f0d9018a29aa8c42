namespace Velvet.Extras;

/// <summary>A thing that belongs to an edge of the screen, and how far inside of it.</summary>
[Copied]
public sealed class FixObject
{
    public required SceneObject fixObject { get; init; }
    public float offset { get; init; }
}
