using Velvet.BoardCore;

namespace Velvet.Extras.Effects;

/// <summary>Plays an effect where it is, when an animation says so.</summary>
public sealed class AxeEffect : Component
{
    public required ParticleManager axeParticle { get; init; }

    public void PlayParticle()
    {
        foreach (var system in axeParticle.m_ListParticle) system.Play(below: false);
    }
}
