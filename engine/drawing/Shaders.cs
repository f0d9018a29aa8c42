using System.Collections.Generic;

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

    /// <summary>Every shader multiplies its result by this colour.</summary>
    public const string TintName = "_Color";
}

/// <summary>All shaders by name.</summary>
internal static class Shaders
{
    private const string Plain = "return picture(at) * tint;";
    private const string Grey = "float grey = dot(color.rgb, vec3(0.299, 0.587, 0.114));";

    private static readonly Dictionary<string, Shader> Table = new()
    {
        ["sprite"] = new(Plain),
        ["ui"] = new(Plain),
        ["grey"] = new($"vec4 color = picture(at) * tint; {Grey} return vec4(vec3(grey), color.a);"),
        ["highlight"] = new(
            $"vec4 color = picture(at) * tint; {Grey} return vec4(mix(color.rgb, vec3(grey), _AdjustPercentage.x), color.a);",
            ("_AdjustPercentage", default)),
        ["brightness"] = new(
            "vec4 color = picture(at) * tint; return vec4(mix(color.rgb, vec3(color.a), _Brightness.x), color.a);",
            ("_Brightness", default)),
        ["blur"] = new(
            """
            vec2 step = _TexelSize.xy;
            vec4 sum = picture(at) * 0.2270270;
            sum += (picture(at + step * 1.3846154) + picture(at - step * 1.3846154)) * 0.3162162;
            sum += (picture(at + step * 3.2307692) + picture(at - step * 3.2307692)) * 0.0702703;
            return sum * tint;
            """,
            ("_TexelSize", default)),
        ["repeat"] = new(
            "return picture(fract(at * vec2(RepeatX.x, RepeatY.x) + vec2(OffsetX.x, OffsetY.x))) * tint;",
            ("RepeatX", new(1, 0, 0, 0)), ("RepeatY", new(1, 0, 0, 0)), ("OffsetX", default), ("OffsetY", default)),
        ["progress"] = new("return (at.x < _Progress.x ? picture(at) : second(at)) * tint;", ("_Progress", default)),
        ["stripes"] = new("return picture(tint.rg) * tint.a;"),
        ["outline"] = new(
            """
            vec2 inTile = at - vec2(_TextureX.x, _TextureY.x);
            vec2 low = vec2(_ClipRectX.x, _ClipRectY.x);
            vec2 high = low + vec2(_ClipRectW.x, _ClipRectH.x);
            bool inside = all(greaterThanEqual(inTile, low)) && all(lessThanEqual(inTile, high));
            return inside ? picture(at) * tint : vec4(0.0);
            """,
            ("_TextureX", default), ("_TextureY", default),
            ("_ClipRectX", default), ("_ClipRectY", default), ("_ClipRectW", new(1, 0, 0, 0)), ("_ClipRectH", new(1, 0, 0, 0))),
        ["holes"] = new("return picture(at) * tint * (1.0 - second(at + _Offset.xy).a);", ("_Offset", default)),
    };

    public static Shader? Find(string name) => Table.GetValueOrDefault(name);

    public static IReadOnlyCollection<string> Names => Table.Keys;
}
