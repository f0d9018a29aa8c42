namespace VelvetEngine;

/// <summary>The searches of the owner, at hand on each of its components.</summary>
public abstract partial class Component
{
    public T? Get<T>() where T : class => Owner.Get<T>();
    public T? GetBelow<T>(bool inactiveToo = false) where T : class => Owner.GetBelow<T>(inactiveToo);
    public List<T> GetAllBelow<T>(bool inactiveToo = false) where T : class => Owner.GetAllBelow<T>(inactiveToo);
    public T? GetAbove<T>() where T : class => Owner.GetAbove<T>();
    public T Add<T>() where T : Component, new() => Owner.Add<T>();
}
