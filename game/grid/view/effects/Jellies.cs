/*
 * Registers, when the module is loaded, the pooled templates for dust, glimmer and sparkle around
 * jellies, under the full paths by which they are requested.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>What is seen when jellies move and break.</summary>
internal static class Jellies
{
    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        new PooledParticles("Effects/Particle/brick_change/brick_move", "dust", "F3E3FF") { Ready = 80 },
        new PooledParticles("Effects/Particle/item_highlight/item_highlight", "glimmer", "FFF1B0"),
        new PooledParticles("Effects/Particle/item0/item0", "sparkle", "FFF1B0"),
    ]);
}
