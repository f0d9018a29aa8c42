using System.Runtime.CompilerServices;
using Velvet.Assets;
using Velvet.Popups;

namespace Velvet.GridCore;

/// <summary>What is seen when jellies move and break.</summary>
internal static class Jellies
{
    /// <summary>By the number of their colour, from 1 on.</summary>
    private static readonly string[] Colours =
        ["FF4D66", "35B0FF", "63D64C", "FFD23A", "B06BFF", "C98350", "FF94D2", "BFF3FF", "FF9A3D", "F2D9B8", "FFF3C4"];

    /// <summary>Levels seldom have more colours than these.</summary>
    private const int UsualColours = 7;

    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        new PooledParticles("Effects/Particle/brick_change/brick_move", "dust", "F3E3FF") { Ready = 80 },
        new PooledParticles("Effects/Particle/item_highlight/item_highlight", "glimmer", "FFF1B0"),
        new PooledParticles("Effects/Particle/item0/item0", "sparkle", "FFF1B0"),
        .. Colours.Select(static (colour, i) => new PooledParticles($"Effects/Particle/brick_eliminate/brick{i + 1}_eliminate", "crumble", colour)
        {
            Picture = "effects/jelly",
            Ready = i < UsualColours ? 12 : 5,
        }),
    ]);
}
