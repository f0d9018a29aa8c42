namespace Velvet.Extras;

/// <summary>Notes on a template: the drawing order of its effects, and by how much single ones differ from it.</summary>
public sealed class ParticleSortingLayer : Component
{
    public int sortingOrder;
    public SceneObject[] particles = [];
    public int[] fudges = [];
}
