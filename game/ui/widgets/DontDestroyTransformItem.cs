namespace Velvet.Ui;

/// <summary>Marks what stays when its scene goes.</summary>
public sealed class DontDestroyTransformItem : Component;
