using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>The roll of a carpet that is being laid.</summary>
public sealed class RedCarpetMove : Component
{
    public void FadeAway() { }
}
