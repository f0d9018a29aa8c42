using Microsoft.Xna.Framework.Graphics;
using Factor = Microsoft.Xna.Framework.Graphics.Blend;

namespace VelvetEngine;

/// <summary>The graphics device and what is kept on it for all drawing. There is none without a window.</summary>
internal static class Gpu
{
    private static readonly Dictionary<(string Shader, bool CutsOut, bool IsHeld, bool IsTested), ShaderProgram> Programs = [];

    /// <summary>The device of the open window.</summary>
    public static GraphicsDevice? Device { get; private set; }

    /// <summary>What draws the world on it.</summary>
    public static Painter? Painter { get; private set; }

    public static void Open(GraphicsDevice device)
    {
        Device = device;
        Painter = new Painter(device);
    }

    public static void Close()
    {
        Device = null;
        Painter = null;
        Programs.Clear();
    }

    /// <param name="isTested">The stencil says where it is seen.</param>
    public static ShaderProgram ProgramOf(Material material, bool isTested)
    {
        var key = (material.Shader, material.WritesStencil, material.Cover is not null, isTested);
        if (Programs.TryGetValue(key, out var program)) return program;
        var shader = Shaders.Find(material.Shader);
        if (shader is null)
        {
            Log.Error($"There is no shader \"{material.Shader}\" for the material \"{material.Name}\"");
            shader = Shaders.Find("sprite")!;
        }
        return Programs[key] = new ShaderProgram(Device!, shader, material.WritesStencil, material.Cover is not null, isTested, key: Programs.Count + 1);
    }

    public static BlendState BlendOf(Blend blend) => Blends[(int)blend];

    /// <summary>In the order of <see cref="Blend"/>: what becomes of the picture, and of what was there before.</summary>
    private static readonly BlendState[] Blends =
    [
        Mix(Factor.One, Factor.InverseSourceAlpha),
        Mix(Factor.One, Factor.One),
        Mix(Factor.DestinationColor, Factor.InverseSourceAlpha),
        Mix(Factor.One, Factor.InverseSourceColor),
        Mix(Factor.Zero, Factor.InverseSourceAlpha),
    ];

    private static BlendState Mix(Factor picture, Factor background) => new()
    {
        ColorSourceBlend = picture,
        AlphaSourceBlend = picture,
        ColorDestinationBlend = background,
        AlphaDestinationBlend = background,
    };
}
