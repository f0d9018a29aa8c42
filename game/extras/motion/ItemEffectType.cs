namespace Velvet.Extras;

/// <summary>How something that was chosen comes into its place.</summary>
public sealed class ItemEffectType : DataAsset
{
    public enum InternalType { HorizontalBlendWithParticle, BounceScaleWithParticle, ParticleOnly }

    public InternalType type;
}
