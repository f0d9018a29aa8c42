using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>Shows what stands below it only where the graphic on the same object has a picture.</summary>
public sealed class Mask : Component
{
    /// <summary>The graphic itself is drawn too.</summary>
    public bool ShowsShape { get; set; } = true;

    /// <summary>Shows what stands below it everywhere else.</summary>
    public bool IsInverted { get; set; }
}

/// <summary>How deep in masks a graphic stands: each mask adds a bit of the stencil to those of the masks around it.</summary>
internal readonly record struct StencilLevel(byte Value, byte Around, bool IsInverted)
{
    /// <summary>A value of materials: which comparison with the masks' stencil lets them be seen.</summary>
    private const string Comparison = "_StencilComp";
    private const int NotEqual = 6;
    private const int Always = 8;

    private static readonly Dictionary<StencilLevel, (Material Writer, Material Eraser)> Shapes = [];

    public StencilLevel Below(Mask mask) => new((byte)(Value == 0 ? StencilBits.OuterCanvasMask : Value | Value >> 1), Value, mask.IsInverted);

    /// <summary>Marks the mask's shape inside the masks around it.</summary>
    public Material Writer => ShapeMaterials.Writer;

    /// <summary>Takes the marks back, so that the next mask finds a clean ground.</summary>
    public Material Eraser => ShapeMaterials.Eraser;

    /// <summary>A graphic's material, held within the masks. One with a stencil test of its own stays as it is.</summary>
    public Material Reader(Material? own)
    {
        var material = own ?? Material.Sprite;
        if (Value == 0 || material.StencilTest != Compare.Always) return material;
        var asked = material.Has(Comparison) ? (int)material.Get(Comparison).X : 0;
        if (asked == Always) return material;
        return material.Within(Value, asked == NotEqual != IsInverted ? Compare.NotEqual : Compare.Equal);
    }

    private (Material Writer, Material Eraser) ShapeMaterials
    {
        get
        {
            if (Shapes.TryGetValue(this, out var found)) return found;
            return Shapes[this] = (NewShape("mask", Value), NewShape("mask end", Around));
        }
    }

    private Material NewShape(string name, byte value) => new(name)
    {
        WritesStencil = true,
        StencilRef = value,
        ComparedBits = Around,
        WrittenBits = Value,
        StencilTest = Compare.Equal,
    };
}
