namespace Velvet.Skeletons;

/// <summary>
/// Says which animations code plays on a packaged skeleton, so that the content check can name those it lacks. It stands on the class
/// and lists them, or on a constant or static table that holds them.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field, AllowMultiple = true)]
public sealed class PlaysAttribute(string skeleton, params string[] animations) : Attribute
{
    /// <summary>The skeleton's resource path.</summary>
    public string Skeleton => skeleton;
    public string[] Animations => animations;
}
