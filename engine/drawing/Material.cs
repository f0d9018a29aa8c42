using System;
using System.Collections.Generic;

namespace VelvetEngine;

public enum Blend
{
    Normal,
    Additive,
    Multiply,
    Screen,

    /// <summary>Takes away what was drawn, where the picture is opaque: holes in a texture.</summary>
    Erase,
}

public enum Compare { Always, Equal, NotEqual, Never }

/// <summary>How a renderer's pixels reach the screen: a shader by name with its values, blending and the stencil. Compared by identity.</summary>
public sealed class Material(string name, string shader = "sprite")
{
    /// <summary>Values that stand for the stencil instead of the shader.</summary>
    private static readonly Dictionary<string, Action<Material, byte>> StencilValues = new()
    {
        ["_StencilRef"] = static (material, value) => material.StencilRef = value,
        ["_MaskStencilRef"] = static (material, value) => (material.StencilRef, material.StencilTest) = (value, Compare.Equal),
    };

    private const string MainTextureName = "_MainTex";

    private Dictionary<string, Vector4> values = [];
    private Dictionary<(byte Value, Compare Test), Material>? held;

    /// <summary>The plain sprite material, shared by every renderer that has no other.</summary>
    public static Material Sprite { get; } = new("sprite");

    public string Name { get; } = name;

    /// <summary>A key of <c>Shaders</c>.</summary>
    public string Shader { get; } = shader;

    /// <summary>Its shader works in shares of a sprite.</summary>
    internal bool KnowsPart { get; } = Shaders.Find(shader) is { KnowsPart: true };

    public Blend Blend { get; set; }

    /// <summary>The stencil value that this material tests against, or writes.</summary>
    public byte StencilRef { get; set; }

    public Compare StencilTest { get; set; }

    /// <summary>The bits of the stencil that are compared.</summary>
    public byte ComparedBits { get; set; } = StencilBits.Boards;

    /// <summary>The bits of the stencil that a writer changes.</summary>
    public byte WrittenBits { get; set; } = StencilBits.Boards;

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

    public void Set(string value, Vector4 to)
    {
        values[value] = to;
        if (StencilValues.TryGetValue(value, out var take)) take(this, (byte)to.X);
    }

    public void Set(string value, float to) => Set(value, new Vector4(to, 0, 0, 0));
    public void Set(string value, Color to) => Set(value, new Vector4(to.R, to.G, to.B, to.A));

    /// <summary>Sets a texture by name: "_MainTex" is the picture itself, any other name the second one.</summary>
    public void Set(string value, Texture? to)
    {
        if (value == MainTextureName) MainTexture = to;
        else SecondTexture = to;
    }

    /// <summary>Sets a sprite's texture and tells the shader which part of it the sprite is.</summary>
    public void Set(string value, Sprite? to)
    {
        Set(value, to?.Texture);
        if (to is not null) Set(value + "_Part", ToVector(to.Uv));
    }

    /// <summary>How often a texture fits into the picture, and where it begins, in shares of itself.</summary>
    public void Place(string value, Vector2 scale, Vector2 offset) => Set(value + "_ST", new Vector4(scale.X, scale.Y, offset.X, offset.Y));

    public Texture? GetTexture(string value) => value == MainTextureName ? MainTexture : SecondTexture;

    internal static Vector4 ToVector(Rect part) => new(part.X, part.Y, part.Width, part.Height);

    /// <summary>The same paint, held where the stencil passes a test; it follows this material's values.</summary>
    internal Material Within(byte value, Compare test)
    {
        held ??= [];
        if (held.TryGetValue((value, test), out var found)) return found;
        var inside = Copy(Name);
        inside.values = values;
        (inside.StencilRef, inside.StencilTest, inside.ComparedBits) = (value, test, value);
        return held[(value, test)] = inside;
    }

    /// <summary>Takes over all shader values of another material.</summary>
    internal void TakeValues(Material other)
    {
        values.Clear();
        foreach (var (key, value) in other.values) values[key] = value;
    }

    public Material Copy(string name)
    {
        var copy = new Material(name, Shader)
        {
            Blend = Blend,
            StencilRef = StencilRef,
            StencilTest = StencilTest,
            ComparedBits = ComparedBits,
            WrittenBits = WrittenBits,
            WritesStencil = WritesStencil,
            AlphaThreshold = AlphaThreshold,
            MainTexture = MainTexture,
            SecondTexture = SecondTexture,
        };
        copy.TakeValues(this);
        return copy;
    }
}
