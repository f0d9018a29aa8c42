using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Turns its object the way that it moves.</summary>
public sealed class RotionController : Component
{
    public void InitPosition() { }
}
