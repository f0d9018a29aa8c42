using System.Collections.Generic;

namespace VelvetEngine;

public enum Blend { Normal, Additive, Multiply, Screen }

public enum Compare { Always, Equal, NotEqual, Never }

/// <summary>How a renderer's pixels reach the screen: a shader by name with its values, blending and the stencil. Compared by identity.</summary>
public sealed class Material(string name, string shader = "sprite")
{
    private Dictionary<string, Vector4> values = [];
    private Dictionary<(byte Value, Compare Test), Material>? held;

    /// <summary>The plain sprite material, shared by every renderer that has no other.</summary>
    public static Material Sprite { get; } = new("sprite");

    public string Name { get; } = name;

    /// <summary>A key of <c>Shaders</c>.</summary>
    public string Shader { get; } = shader;

    public Blend Blend { get; set; }

    /// <summary>The stencil value that this material tests against, or writes.</summary>
    public byte StencilRef { get; set; }

    public Compare StencilTest { get; set; }

    /// <summary>The bits of the stencil that are compared.</summary>
    public byte StencilBits { get; set; } = 0xFF;

    /// <summary>Writes the stencil where the picture's alpha is above the threshold, and no colour.</summary>
    public bool WritesStencil { get; set; }

    public float AlphaThreshold { get; set; } = 0.5f;

    /// <summary>The picture on meshes; sprites and texts bring their own.</summary>
    public Texture? MainTexture { get; set; }

    /// <summary>A second texture, for shaders that blend two.</summary>
    public Texture? SecondTexture { get; set; }

    /// <summary>Shader values by name ("_Color", "_Progress", ...).</summary>
    public IReadOnlyDictionary<string, Vector4> Values => values;

    public bool Has(string value) => values.ContainsKey(value);
    public Vector4 Get(string value) => values.GetValueOrDefault(value);
    public void Set(string value, Vector4 to) => values[value] = to;
    public void Set(string value, float to) => values[value] = new(to, 0, 0, 0);
    public void Set(string value, Color to) => values[value] = new(to.R, to.G, to.B, to.A);

    /// <summary>The same paint, held where the stencil passes a test; it follows this material's values.</summary>
    internal Material Within(byte value, Compare test)
    {
        held ??= [];
        if (held.TryGetValue((value, test), out var found)) return found;
        var inside = Copy(Name);
        inside.values = values;
        (inside.StencilRef, inside.StencilTest) = (value, test);
        return held[(value, test)] = inside;
    }

    public Material Copy(string name)
    {
        var copy = new Material(name, Shader)
        {
            Blend = Blend,
            StencilRef = StencilRef,
            StencilTest = StencilTest,
            StencilBits = StencilBits,
            WritesStencil = WritesStencil,
            AlphaThreshold = AlphaThreshold,
            MainTexture = MainTexture,
            SecondTexture = SecondTexture,
        };
        foreach (var (key, value) in values) copy.values[key] = value;
        return copy;
    }
}
