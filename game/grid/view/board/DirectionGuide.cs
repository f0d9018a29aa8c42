using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Shows from time to time where pieces fall.</summary>
public sealed class DirectionGuide : Component
{
    public void Pause() { }
    public void Resume() { }
}
