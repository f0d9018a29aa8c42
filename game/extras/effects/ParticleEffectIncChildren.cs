namespace Velvet.Extras.Effects;

/// <summary>Draws all particles of its object and below it in a certain order.</summary>
public sealed class ParticleEffectIncChildren : Component
{
    public string sortingLayer { get; init; } = "Default";
    public int sortingOrder { get; init; }

    internal static void Sort(ParticleSystem particles, string layer, int order) =>
        (particles.SortingLayer, particles.SortingOrder) = (Math.Max(0, SortingLayers.Find(layer)), order);

    protected override void OnFirstFrame()
    {
        foreach (var particles in Owner.GetAllBelow<ParticleSystem>()) Sort(particles, sortingLayer, sortingOrder);
    }
}
