namespace VelvetEngine;

/// <summary>
/// A way to paint a triangle: GLSL that answers the premultiplied colour at a place of the picture (lower left is 0, 0),
/// and the values that it reads by name.
/// </summary>
internal sealed record Shader(string Paint, params (string Name, Vector4 Start)[] Values)
{
    /// <summary>The value's starting content, or none when the shader does not know it.</summary>
    public Vector4? StartOf(string value)
    {
        if (value == TintName) return new(1, 1, 1, 1);
        foreach (var (name, start) in Values)
            if (name == value) return start;
        return null;
    }

    /// <summary>Which of its passes a shader draws, counted from 0.</summary>
    public const string PassName = "pass";

    /// <summary>The place of the sprite in its texture: left, bottom, width and height in texture coordinates.</summary>
    public const string PartName = "_MainTex_Part";

    /// <summary>It works in shares of the sprite instead of the texture, so each sprite needs a value of its own.</summary>
    public bool KnowsPart { get; } = Values.Any(static value => value.Name == PartName);

    /// <summary>Every shader multiplies its result by this colour.</summary>
    public const string TintName = "_Color";
}

/// <summary>All shaders by name.</summary>
internal static class Shaders
{
    private const string Plain = "return picture(at) * tint;";
    private const string Grey = "float grey = dot(color.rgb, vec3(0.299, 0.587, 0.114));";

    /// <summary>Beyond an edge the next repetition begins; a smaller size of the picture would show there as a seam.</summary>
    private const string Repeated = """
        vec2 share = fract((at - _MainTex_Part.xy) / _MainTex_Part.zw * vec2(RepeatX.x, RepeatY.x) + vec2(OffsetX.x, OffsetY.x));
        vec2 place = _MainTex_Part.xy + share * _MainTex_Part.zw;
        return texture2D(ps_s0, vec2(place.x, 1.0 - place.y), -16.0) * tint;
        """;

    private const string Outline = """
        vec2 inTile = at - vec2(_TextureX.x, _TextureY.x);
        vec2 low = vec2(_ClipRectX.x, _ClipRectY.x);
        vec2 high = low + vec2(_ClipRectW.x, _ClipRectH.x);
        bool inside = all(greaterThanEqual(inTile, low)) && all(lessThanEqual(inTile, high));
        return inside ? picture(at) * tint : vec4(0.0);
        """;

    private const string Blur = """
        vec2 way = pass.x < 0.5 ? vec2(_TexelSize.x, 0.0) : vec2(0.0, _TexelSize.y);
        vec4 sum = picture(at) * 0.2270270;
        sum += (picture(at + way * 1.3846154) + picture(at - way * 1.3846154)) * 0.3162162;
        sum += (picture(at + way * 3.2307692) + picture(at - way * 3.2307692)) * 0.0702703;
        return sum * tint;
        """;

    private static readonly Vector4 Whole = new(0, 0, 1, 1);
    private static readonly Vector4 One = new(1, 0, 0, 0);

    private static readonly Dictionary<string, Shader> Table = new()
    {
        ["sprite"] = new(Plain),
        ["ui"] = new(Plain),

        // How grey, from 0 to 1; all of it unless told.
        ["grey"] = new(
            $"vec4 color = picture(at) * tint; {Grey} return vec4(mix(color.rgb, vec3(grey), _AdjustPercentage.x), color.a);",
            ("_AdjustPercentage", One)),

        // The gleam of a pressed button, from 0 to 1.
        ["highlight"] = new(
            "vec4 color = picture(at) * tint; return vec4(mix(color.rgb, vec3(color.a), 0.3 * _AdjustPercentage.x), color.a);",
            ("_AdjustPercentage", default)),

        // A flash: 1 is white.
        ["brightness"] = new(
            "vec4 color = picture(at) * tint; return vec4(mix(color.rgb, vec3(color.a), _Brightness.x), color.a);",
            ("_Brightness", default)),

        // What is solid, in one colour; soft shadows leave nothing.
        ["silhouette"] = new("return vec4(smoothstep(0.4, 0.9, picture(at).a) * tint.a);"),

        // Tints the picture but for its lights: from white down to 0.8 it stays white, and 0.8 takes the whole tint.
        ["gloss"] = new(
            "vec4 color = picture(at); float light = smoothstep(0.82, 1.0, color.r / max(color.a, 0.001)); " +
            "return vec4(mix(min(color.rgb * 1.25, color.aaa) * tint.rgb, color.aaa * tint.a, light), color.a * tint.a);"),

        // Pass 0 goes across, pass 1 down.
        ["blur"] = new(Blur, ("_TexelSize", default), (Shader.PassName, default)),

        ["repeat"] = new(Repeated, ("RepeatX", One), ("RepeatY", One), ("OffsetX", default), ("OffsetY", default), (Shader.PartName, Whole)),

        // The picture comes in from the left over the one that was there before.
        ["progress"] = new(
            "vec2 share = (at - _MainTex_Part.xy) / _MainTex_Part.zw; vec2 old = _SourceTex_Part.xy + share * _SourceTex_Part.zw; " +
            "return mix(second(old), picture(at), smoothstep(share.x - 0.02, share.x + 0.02, _Progress.x)) * tint;",
            ("_Progress", default), (Shader.PartName, Whole), ("_SourceTex_Part", Whole)),

        // The corners' red and green say which place of the picture they show.
        ["stripes"] = new("return picture(_MainTex_Part.xy + tint.rg * _MainTex_Part.zw) * tint.a;", (Shader.PartName, Whole)),

        ["outline"] = new(Outline,
            ("_TextureX", default), ("_TextureY", default),
            ("_ClipRectX", default), ("_ClipRectY", default), ("_ClipRectW", One), ("_ClipRectH", One)),

        // Holes where the mask is opaque; the mask's own scale and offset grow and move them.
        ["holes"] = new(
            "vec2 share = (at - _MainTex_Part.xy) / _MainTex_Part.zw; return picture(at) * tint * (1.0 - second(share * _MaskTex_ST.xy + _MaskTex_ST.zw).a);",
            ("_MaskTex_ST", new(1, 1, 0, 0)), (Shader.PartName, Whole)),
    };

    public static Shader? Find(string name) => Table.GetValueOrDefault(name);

    public static IReadOnlyCollection<string> Names => Table.Keys;
}
