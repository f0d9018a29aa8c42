namespace VelvetEngine;

/// <summary>
/// How much masks let through at each pixel of a view. Their shapes are drawn into it, and what they hold is multiplied by it,
/// so that its edges are as smooth as theirs.
/// </summary>
internal sealed class Cover(Cover? around = null)
{
    private Cover? inner;

    /// <summary>The cover of the outermost masks of a canvas.</summary>
    public static Cover OfCanvas { get; } = new();

    public Cover? Around => around;

    /// <summary>The cover of masks inside this one.</summary>
    public Cover Inner => inner ??= new(this);

    /// <summary>Only there while a view is drawn in which something is masked.</summary>
    public RenderTexture? Texture { get; set; }
}
