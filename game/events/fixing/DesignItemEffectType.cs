namespace Velvet.Activities;

/// <summary>How a thing shows that it has become another.</summary>
public enum DesignItemEffectType
{
    /// <summary>The new look comes in from the left over the old one.</summary>
    HorizontalBlendWithParticle = 122,

    /// <summary>It hops.</summary>
    BounceScaleWithParticle = 483,
    OnlyParticle = 859,
}
