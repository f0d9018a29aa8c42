using System.Collections.Generic;
using Microsoft.Xna.Framework.Graphics;
using Factor = Microsoft.Xna.Framework.Graphics.Blend;

namespace VelvetEngine;

/// <summary>The graphics device and what is kept on it for all drawing. There is none without a window.</summary>
internal static class Gpu
{
    private static readonly Dictionary<(string Shader, bool CutsOut, bool IsHeld), ShaderProgram> Programs = [];
    private static readonly Dictionary<StencilUse, DepthStencilState> Stencils = [];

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
        Stencils.Clear();
    }

    public static ShaderProgram ProgramOf(Material material)
    {
        var key = (material.Shader, material.WritesStencil, material.Cover is not null);
        if (Programs.TryGetValue(key, out var program)) return program;
        var shader = Shaders.Find(material.Shader);
        if (shader is null)
        {
            Log.Error($"There is no shader \"{material.Shader}\" for the material \"{material.Name}\"");
            shader = Shaders.Find("sprite")!;
        }
        return Programs[key] = new ShaderProgram(Device!, shader, material.WritesStencil, material.Cover is not null, key: Programs.Count + 1);
    }

    public static DepthStencilState StencilOf(Material material)
    {
        var use = new StencilUse(material.StencilTest, material.StencilRef, material.WritesStencil);
        if (use is { Test: Compare.Always, IsWritten: false }) return DepthStencilState.None;
        if (!Stencils.TryGetValue(use, out var state)) Stencils[use] = state = use.ToState();
        return state;
    }

    public static BlendState BlendOf(Material material) => material.WritesStencil ? NoColour : Blends[(int)material.Blend];

    private static readonly BlendState NoColour = new() { ColorWriteChannels = ColorWriteChannels.None };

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

    private readonly record struct StencilUse(Compare Test, int Value, bool IsWritten)
    {
        public DepthStencilState ToState() => new()
        {
            DepthBufferEnable = false,
            DepthBufferWriteEnable = false,
            StencilEnable = true,
            ReferenceStencil = Value,
            StencilFunction = Test switch
            {
                Compare.Equal => CompareFunction.Equal,
                Compare.NotEqual => CompareFunction.NotEqual,
                Compare.Never => CompareFunction.Never,
                _ => CompareFunction.Always,
            },
            StencilPass = IsWritten ? StencilOperation.Replace : StencilOperation.Keep,
        };
    }
}
