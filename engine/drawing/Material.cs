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
    private Dictionary<(Cover Cover, bool IsOutside), Material>? held;

    /// <summary>The plain sprite material, shared by every renderer that has no other.</summary>
    public static Material Sprite { get; } = new("sprite");

    /// <summary>Tints a picture but leaves its lights white.</summary>
    public static Material Gloss { get; } = new("gloss", "gloss");

    public string Name { get; } = name;

    /// <summary>A key of <c>Shaders</c>.</summary>
    public string Shader { get; } = shader;

    private readonly Shader? program = Shaders.Find(shader);

    /// <summary>Its shader works in shares of a sprite.</summary>
    internal bool KnowsPart => program is { KnowsPart: true };

    public Blend Blend { get; set; }

    /// <summary>The stencil value that this material tests against, or writes. 0 is only written: it takes the others away.</summary>
    public byte StencilRef { get; set; }

    public Compare StencilTest { get; set; }

    /// <summary>Writes the stencil where the picture's alpha is above the threshold, and no colour.</summary>
    public bool WritesStencil { get; set; }

    public float AlphaThreshold { get; set; } = 0.5f;

    /// <summary>The masks that hold what is painted with it; none for most.</summary>
    internal Cover? Cover { get; private init; }

    /// <summary>It shows what these masks hide.</summary>
    internal bool IsOutside { get; private init; }

    /// <summary>The picture on meshes; sprites and texts bring their own.</summary>
    public Texture? MainTexture { get; set; }

    /// <summary>A second texture, for shaders that blend two.</summary>
    public Texture? SecondTexture { get; set; }

    /// <summary>The shader values that were set, by name ("_Color", "_Progress", ...).</summary>
    public IReadOnlyDictionary<string, Vector4> Values => values;

    /// <summary>The value was set, or the shader knows it.</summary>
    public bool Has(string value) => values.ContainsKey(value) || program?.StartOf(value) is not null;

    /// <summary>What was set, else what the shader begins with.</summary>
    public Vector4 Get(string value) => values.TryGetValue(value, out var set) ? set : program?.StartOf(value) ?? default;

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

    /// <summary>This material held by masks. Whatever is changed here later holds for it, too.</summary>
    internal Material Within(Cover cover, bool isOutside = false)
    {
        held ??= [];
        if (!held.TryGetValue((cover, isOutside), out var inside))
            held[(cover, isOutside)] = inside = new(Name, Shader) { values = values, Cover = cover, IsOutside = isOutside };
        inside.TakeSettings(this);
        return inside;
    }

    /// <summary>Becomes like another material of the same shader.</summary>
    internal void Take(Material other)
    {
        TakeSettings(other);
        values.Clear();
        foreach (var (key, value) in other.values) values[key] = value;
    }

    public Material Copy(string name)
    {
        var copy = new Material(name, Shader);
        copy.Take(this);
        return copy;
    }

    private void TakeSettings(Material other)
    {
        (Blend, AlphaThreshold, WritesStencil) = (other.Blend, other.AlphaThreshold, other.WritesStencil);
        (StencilRef, StencilTest) = (other.StencilRef, other.StencilTest);
        (MainTexture, SecondTexture) = (other.MainTexture, other.SecondTexture);
    }
}
