namespace Velvet.HomeMap;

/// <summary>Something that a lesson of the map does when it begins, or when it ends.</summary>
public abstract class ProjectBaseEvent : Component
{
    public virtual void Execute() { }
}
