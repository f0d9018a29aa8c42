using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>All renderers of the world, in the order in which they entered it.</summary>
internal static class Renderers
{
    private static readonly List<Renderer> all = [];

    static Renderers() => World.OnReset(all.Clear);

    public static IReadOnlyList<Renderer> All => all;

    public static void Enter(Renderer renderer) => all.Add(renderer);

    /// <summary>Drops those that have left the world.</summary>
    public static void CloseHoles() => all.RemoveAll(static r => r.HasLeft);
}
