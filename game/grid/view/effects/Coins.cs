/*
 * Registers the pooled skeletons and particles for rewards that fly to a counter: comets for the
 * way and "arrive" bursts for the end. Some entries are placed under PoolPlace.Map, the others
 * keep the default place.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Coins, stars and hearts on their way to the player's counters.</summary>
internal static class Coins
{
    /// <summary>
    /// Tint of the coins' own effects, both flying and arriving.
    /// </summary>
    private const string Gold = "FFD24A";
    /// <summary>
    /// Paler tint for the stars and for the arrival of a reward; the hearts have their own pink.
    /// </summary>
    private const string Light = "FFF1B0";

    /// <summary>
    /// Runs when the module is loaded, so no caller has to register these before the first reward
    /// flies.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        new PooledSkeleton("Effects/Skel/Gold") { Ready = 5 },
        new PooledSkeleton("Effects/Skel/Gold2") { Ready = 10 },
        new PooledParticles("Effects/Particle/Gold/Gold_flying", "comet", Gold) { Tail = 0.4f, Sound = "goal_fly", Ready = 6 },
        new PooledParticles("Effects/Particle/Gold/Gold_arrived", "arrive", Gold) { Size = 0.7f, Ready = 5 },
        new PooledParticles("Effects/Particle/Gold/Gold_flying_y", "comet", Gold) { Tail = 0.4f, Place = PoolPlace.Map, Ready = 10 },
        new PooledParticles("Effects/Particle/Gold/Star_flying_y", "comet", Light) { Tail = 0.45f, Place = PoolPlace.Map, Ready = 4 },
        new PooledParticles("Effects/Particle/Gold/Heart_flying_Particle", "comet", "FF8FB1")
        {
            Picture = "effects/heart",
            Tail = 0.45f,
            Place = PoolPlace.Map,
        },
        new PooledParticles("Effects/Particle/Gold/arrived_reward", "arrive", Light) { Place = PoolPlace.Map },
    ]);
}
