namespace Velvet.Extras;

/// <summary>Marks what stays when its scene goes.</summary>
public sealed class DontDestroyTransformItem : Component;
