/*
 * Registers the pooled templates for lights that fly to goals and counters and for the flashes
 * when they arrive. Flying ones are of the "comet" family and have a tail, arriving ones are of
 * the "arrive" family and have none. EffectController.ProgressIconCurveFly asks for the petal by
 * its path, so the two texts must stay equal.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Flights to the goals and counters of a level.</summary>
internal static class Goals
{
    private const string Light = "FFF1B0";
    private const string Pink = "FFC1DE";

    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        new PooledParticles("Effects/Particle/target/target_flying", "comet", Light) { Tail = 0.55f, Sound = "goal_fly", Ready = 6 },
        new PooledParticles("Effects/Particle/target/target_flying2", "comet", Pink) { Tail = 0.55f, Sound = "goal_fly", Ready = 6 },
        new PooledParticles("Effects/Particle/target/arrived_target", "arrive", Light) { Size = 0.8f, Sound = "goal_reached", Ready = 4 },
        new PooledParticles("Effects/Particle/number/arrived_number", "arrive", Light),
        new PooledParticles("Effects/Particle/progressUI/progress_flying_hua", "comet", Pink) { Picture = "effects/petal", Tail = 0.4f },
        new PooledParticles("Effects/Particle/progressUI/progress_hua", "arrive", Pink),
    ]);
}
