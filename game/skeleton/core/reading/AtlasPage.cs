namespace MySkel;

/// <summary>A picture with many parts, and the material that draws it.</summary>
public sealed class AtlasPage(string name, Material material)
{
    private Material? multiplying, screening;

    public readonly string name = name;
    public readonly Material material = material;
    public int width, height;

    /// <summary>
    /// The material for parts that are blended in some way. Additive ones share the page's own and stay in its drawing call:
    /// their corners carry no opacity.
    /// </summary>
    public Material MaterialFor(BlendMode mode) => mode switch
    {
        BlendMode.Multiply => multiplying ??= Variant("multiply", Blend.Multiply),
        BlendMode.Screen => screening ??= Variant("screen", Blend.Screen),
        _ => material,
    };

    private Material Variant(string way, Blend blend)
    {
        var variant = material.Copy($"{material.Name} {way}");
        variant.Blend = blend;
        return variant;
    }
}
