namespace Velvet.Extras;

/// <summary>Marks an object.</summary>
public sealed class EmptyScript : Component;
