namespace VelvetEngine;

/// <summary>A shape that rays and the pointer meet. It moves with its object and has a switch of its own.</summary>
public abstract class Collider : Component
{
    protected internal override void OnEnabled() => Colliders.Enter(this);
    protected internal override void OnDisabled() => Colliders.Leave(this);

    /// <summary>How far along a ray the shape is met; none when the ray misses it.</summary>
    internal abstract float? Meet(in Ray ray);
}
