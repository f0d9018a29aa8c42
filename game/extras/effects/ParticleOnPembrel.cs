namespace Velvet.Extras;

/// <summary>Draws the particles below it right after the panel in which it stands.</summary>
public sealed class ParticleOnPembrel : Component
{
    protected override void OnFirstFrame()
    {
        if (GetAbove<Canvas>() is not { } panel) return;
        foreach (var particles in GetAllBelow<ParticleSystem>())
            (particles.SortingLayer, particles.SortingOrder) = (panel.SortingLayer, panel.SortingOrder + 1);
    }
}
