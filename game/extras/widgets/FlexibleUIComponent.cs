namespace Velvet.Extras;

/// <summary>Marks a part of the interface that may take any size.</summary>
public sealed class FlexibleUIComponent : Component;
