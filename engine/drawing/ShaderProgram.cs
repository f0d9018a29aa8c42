/*
 * Builds a graphics effect at run time from a shader's paint snippet and draws with a material's
 * values. The constructor settles the list of value names, generates the pixel source from it,
 * packs both sources into an effect file and keeps the parameters found by name. Apply then runs
 * for each switch of material, filling those parameters and activating the pass. The order of the
 * names ties everything together, as it numbers the uniform slots in the source and the parameters
 * alike.
 */
using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>A shader on the graphics device, made when it is first used.</summary>
internal sealed class ShaderProgram
{
    private static readonly string[] ViewRows = ["viewX", "viewY", "viewZ"];
    private static readonly string[] TextureNames = ["first", "second", "cover", "stencil"];

    /// <summary>
    /// vSeen is the place on the target, from -1..1 to 0..1, and is taken before posFixup flips or
    /// shifts the position, so mask lookups don't turn with it.
    /// </summary>
    private const string VertexSource = """
        uniform vec4 vs_uniforms_vec4[3];
        uniform vec4 posFixup;
        attribute vec4 corner;
        attribute vec4 tint;
        attribute vec4 place;
        varying vec4 vTint;
        varying vec2 vPlace;
        varying vec2 vSeen;
        void main()
        {
            vec4 at = vec4(corner.xyz, 1.0);
            gl_Position = vec4(dot(vs_uniforms_vec4[0], at), dot(vs_uniforms_vec4[1], at), dot(vs_uniforms_vec4[2], at), 1.0);
            vSeen = gl_Position.xy * 0.5 + 0.5;
            gl_Position.y *= posFixup.y;
            gl_Position.xy += posFixup.zw;
            vTint = tint;
            vPlace = place.xy;
        }
        """;

    private readonly Effect effect;
    private readonly EffectPass pass;
    private readonly EffectParameter[] view;
    private readonly EffectParameter[] values;
    private readonly string[] names;
    private readonly Shader shader;

    public ShaderProgram(GraphicsDevice device, Shader shader, bool cutsOut, bool isHeld, bool isTested, int key)
    {
        this.shader = shader;
        // Must be set before PixelSource runs, which reads it. For "blur" the slots are _Color 0,
        // _TexelSize 1, pass 2, threshold 3, outside 4.
        names = [Shader.TintName, .. shader.Values.Select(v => v.Name), ThresholdName, OutsideName];
        var file = ShaderFile.Write(ContainerVersion, key, VertexSource, PixelSource(cutsOut, isHeld, isTested), ViewRows, names, TextureNames);
        effect = new Effect(device, file);
        pass = effect.CurrentTechnique.Passes[0];
        view = [.. ViewRows.Select(name => effect.Parameters[name])];
        values = [.. names.Select(name => effect.Parameters[name])];
    }

    /// <summary>Switches the device to this program with a material's values.</summary>
    public void Apply(in View of, Material material)
    {
        Set(view[0], of.X);
        Set(view[1], of.Y);
        Set(view[2], of.Z);
        // Sets even unchanged values, since the parameters still hold those of the material
        // before.
        for (var i = 0; i < names.Length; i++) Set(values[i], ValueOf(names[i], material));
        pass.Apply();
    }

    /// <summary>
    /// The material's own value wins over the shader's start. StartOf finds one for the remaining
    /// names, because they come from the shader's values or are the tint.
    /// </summary>
    private Vector4 ValueOf(string name, Material material) => name switch
    {
        ThresholdName => new(material.AlphaThreshold, 0, 0, 0),
        OutsideName => new(material.IsOutside ? 1 : 0, material.StencilTest == Compare.NotEqual ? 1 : 0, 0, 0),
        _ => material.Values.TryGetValue(name, out var set) ? set : shader.StartOf(name)!.Value,
    };

    private static void Set(EffectParameter parameter, Vector4 to) =>
        parameter.SetValue(new Microsoft.Xna.Framework.Vector4(to.X, to.Y, to.Z, to.W));

    private string PixelSource(bool cutsOut, bool isHeld, bool isTested)
    {
        var source = new StringBuilder();
        source.Append("uniform sampler2D ps_s0;\nuniform sampler2D ps_s1;\nuniform sampler2D ps_s2;\nuniform sampler2D ps_s3;\n");
        source.Append("varying vec4 vTint;\nvarying vec2 vPlace;\nvarying vec2 vSeen;\n");
        source.Append($"uniform vec4 ps_uniforms_vec4[{names.Length}];\n");
        // Lets a snippet use plain names: in "blur", pass.x becomes ps_uniforms_vec4[2].x.
        for (var i = 0; i < names.Length; i++) source.Append($"#define {names[i]} ps_uniforms_vec4[{i}]\n");
        source.Append("vec4 picture(vec2 at) { return texture2D(ps_s0, vec2(at.x, 1.0 - at.y)); }\n");
        source.Append("vec4 second(vec2 at) { return texture2D(ps_s1, vec2(at.x, 1.0 - at.y)); }\n");
        source.Append("vec4 paint(vec2 at, vec4 tint)\n{\n").Append(shader.Paint).Append("\n}\n");
        source.Append("void main()\n{\n    vec4 color = paint(vPlace, vTint);\n");
        // With outside.x at 0 the factor is the mask's alpha, at 1 its complement: alpha 0.25
        // keeps 0.25 or 0.75.
        if (isHeld) source.Append($"    color *= abs({OutsideName}.x - texture2D(ps_s2, vec2(vSeen.x, 1.0 - vSeen.y)).a);\n");
        if (isTested) source.Append($"    color *= abs({OutsideName}.y - texture2D(ps_s3, vec2(vSeen.x, 1.0 - vSeen.y)).a);\n");
        // The edge runs where the picture is as opaque as the threshold, and is one pixel wide at any size.
        if (cutsOut) source.Append($"    color = vec4(clamp((color.a - {ThresholdName}.x) / max(fwidth(color.a), 0.004) + 0.5, 0.0, 1.0));\n");
        // The colour is premultiplied but _Color is not: (1, 0, 0, 0.5) multiplies by (0.5, 0, 0,
        // 0.5). Coming after the cut, its alpha fades the shape without moving the edge.
        source.Append("    gl_FragColor = color * vec4(_Color.rgb * _Color.a, _Color.a);\n}\n");
        return source.ToString();
    }

    private const string ThresholdName = "threshold";

    /// <summary>1 in x shows what the masks hide, 1 in y what the stencil hides.</summary>
    private const string OutsideName = "outside";

    /// <summary>The version that the library's own shaders are written in.</summary>
    private static readonly byte ContainerVersion = ReadVersion();

    private static byte ReadVersion()
    {
        // The version byte follows the four-byte signature of a compiled effect. Taking it from
        // the library's own resource keeps generated files at the version its loader accepts.
        using var own = typeof(Effect).Assembly.GetManifestResourceStream("Microsoft.Xna.Framework.Platform.Graphics.Effect.Resources.SpriteEffect.ogl.mgfxo")!;
        own.Position = 4;
        return (byte)own.ReadByte();
    }
}
