/*
 * Registers the pooled effects of bombs under the paths by which they are asked for.
 * EffectController puts many of these paths together from pieces, such as "zha_" + "heng" +
 * "_cai", so a renamed entry must be changed there too. Most entries are particles given by a look
 * and a tint; those ending in "_a" are built by Veil instead.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>What bombs show when they go off, alone and with one another.</summary>
internal static class Blasts
{
    /// <summary>
    /// The tints are hex colours without a leading sign; a change here recolours every entry that
    /// uses the constant.
    /// </summary>
    private const string Fire = "FFE08A";
    private const string Violet = "E9C8FF";
    private const string White = "FFFFFF";

    private static readonly PooledParticles Row = new("Effects/Particle/explode_striped_zel/zha_heng", "sweep", Fire) { Ready = 4 };
    /// <summary>
    /// A column is the row's "sweep" turned by 90 degrees, so a change to that look shows in both.
    /// </summary>
    private static readonly PooledParticles Column = new("Effects/Particle/explode_striped_zel/zha_shu", "sweep", Fire) { Turn = 90, Ready = 4 };

    /// <summary>
    /// Runs by itself when the module is loaded, so the paths are known before a bomb can ask for
    /// them. For a pair of colour bombs, the entries "1_a" and "1_b" accompany the build-up and "2"
    /// is the explosion; ShowColorWithColorCombination expects a Veil on "1_a", because it ends
    /// that effect through it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        Row,
        Column,
        new PooledParticles("Effects/Particle/explode_striped_zel/zha_heng_cai", "sweep", "FF9AD8"),
        new PooledParticles("Effects/Particle/explode_striped_zel/zha_shu_cai", "sweep", "9AD8FF") { Turn = 90 },
        new PooledParticles("Effects/Particle/FireworkPillows/FireworkPillows_heng", "sweep", "C79BFF"),
        new PooledParticles("Effects/Particle/FireworkPillows/FireworkPillows_shu", "sweep", "C79BFF") { Turn = 90 },
        new PooledParticles("Effects/Particle/explode_striped_zel/zha_5x5_z", "shockwave", "FFB45A") { Size = 1.6f, Sound = "square_blast", Ready = 3 },
        new PooledParticles("Effects/Particle/bomb/bomb", "arrive", "FFF1B0") { Ready = 5 },
        new PooledParticles("Effects/Particle/move_combination/move_combination_1", "shockwave", "FFF1B0") { Ready = 3 },

        new PooledView("Effects/Particle/Color_ColorBomb_zel/ColorBomb_yuansu_1_a", Veil.Build),
        new PooledParticles("Effects/Particle/Color_ColorBomb_zel/ColorBomb_yuansu_1_b", "comet", Violet) { Tail = 0.4f, Ready = 20 },
        new PooledParticles("Effects/Particle/Color_ColorBomb_zel/ColorBomb_yuansu_2", "glimmer", Violet) { Ready = 20 },
        new PooledParticles("Effects/Particle/Color_ColorBomb_zel/ColorBomb_yuansu_4", "arrive", Violet) { Ready = 20 },
        new PooledView("Effects/Particle/Color_ColorBomb_zel/ColorBomb_zhadan_1_a", Veil.Build),
        new PooledParticles("Effects/Particle/Color_ColorBomb_zel/ColorBomb_zhadan_1_b", "comet", Fire) { Tail = 0.4f },
        new PooledParticles("Effects/Particle/Color_ColorBomb_zel/ColorBomb_zhadan_4", "arrive", Fire),
        new PooledView("Effects/Particle/Color_ColorBomb_zel/ColorBomb_ColorBomb_1_a", Veil.Build),
        new PooledParticles("Effects/Particle/Color_ColorBomb_zel/ColorBomb_ColorBomb_1_b", "prism", White),
        new PooledParticles("Effects/Particle/Color_ColorBomb_zel/ColorBomb_ColorBomb_2", "prism", White) { Size = 1.7f, Sound = "colour_blast", Ready = 3 },
    ]);
}
