namespace Velvet.ChipCore;

/// <summary>Marks an object.</summary>
public sealed class EmptyScript : Component;
