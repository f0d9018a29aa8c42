namespace VelvetEngine;

/// <summary>Shows what stands below it only where the graphic on the same object has a picture.</summary>
public sealed class Mask : Component
{
    /// <summary>A value of materials: which comparison with the masks' shapes lets them be seen.</summary>
    private const string Comparison = "_StencilComp";
    private const int NotEqual = 6;
    private const int Always = 8;

    /// <summary>Cuts an inverted mask's shape out of its cover.</summary>
    internal static readonly Material Hole = new("hole") { Blend = Blend.Erase };

    /// <summary>The graphic itself is drawn too.</summary>
    public bool ShowsShape { get; set; } = true;

    /// <summary>Shows what stands below it everywhere else.</summary>
    public bool IsInverted { get; set; }

    /// <summary>A graphic's material, held by the masks around it.</summary>
    internal static Material Hold(Material? own, Cover? cover)
    {
        var material = own ?? Material.Sprite;
        if (cover is null) return material;
        var asked = material.Has(Comparison) ? (int)material.Get(Comparison).X : 0;
        return asked == Always ? material : material.Within(cover, isOutside: asked == NotEqual);
    }
}
