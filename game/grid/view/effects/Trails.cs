/*
 * Registers, as the module loads, the pooled templates of what flies over the board: particles by
 * effect, colour, picture and tail, and paths by name and points. NewPath makes each path template
 * one object that carries a tween and a ScenePath for each of its ways; its factory runs when a
 * view is built, not at registration. The tween is given its way by name, so its "path" option and
 * the PathName of a way have to agree. Far and Near are tables of points shared by several of
 * these ways.
 */
using System.Runtime.CompilerServices;
using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>What flies over the board, and the paths that it takes.</summary>
internal static class Trails
{
    private const string At = "Effects/Particle/";
    private const string Light = "FFF1B0", Fire = "FFC04A", Violet = "C79BFF", Jam = "E0356F", Popcorn = "FFF1C4", Bubble = "CFEFFF";

    /// <summary>Seconds that a gift of a jar or a bucket takes.</summary>
    private const float GiftTime = 0.7f;

    /// <summary>Rises steeply and falls on its target; paths are turned and stretched until they end where they have to.</summary>
    private static readonly Vector3[] Far = [(0, 0, 0), (0.12f, 0.3f, 0), (0.4f, 0.52f, 0), (0.75f, 0.4f, 0), (1, 0, 0)];

    /// <summary>Swings out before it comes back: the target is next door.</summary>
    private static readonly Vector3[] Near = [(0, 0, 0), (-0.35f, 0.4f, 0), (-0.1f, 1, 0), (0.7f, 1.05f, 0), (1.15f, 0.5f, 0), (1, 0, 0)];

    /// <summary>
    /// The runtime calls this by itself before other code of the module runs, so no caller has to
    /// register anything before it asks for a view by its path.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        new PooledParticles(At + "Door/key_flying", "comet", Light) { Tail = 0.45f },
        new PooledParticles(At + "Lamp/Lamp_flying", "comet", "FFE08A") { Tail = 0.5f },
        new PooledParticles(At + "music/Music_target_flying", "sparkle", Violet) { Picture = "effects/note" },
        new PooledParticles(At + "music/Music_target_flying2", "comet", Violet) { Picture = "effects/note", Tail = 0.5f },
        new PooledParticles(At + "target/Chandelier_Flying", "comet", Violet) { Picture = "effects/note", Tail = 0.5f },
        new PooledParticles(At + "target/target_flying_xin", "sparkle", "FFC1DE") { Picture = "effects/heart" },
        new PooledParticles(At + "target/target_flying2_xin", "comet", "FFC1DE") { Picture = "effects/heart", Tail = 0.5f },
        new PooledParticles(At + "Candlelabra/candlelabra_flying", "comet", Fire) { Picture = "effects/spark", Tail = 0.55f },
        new PooledParticles(At + "cloverB/cloverB_lock", "glimmer", "B6F08A") { Picture = "effects/leaf" },
        new PooledParticles(At + "jam/jam_flying", "comet", Jam) { Picture = "effects/jelly", Tail = 0.6f },
        new PooledParticles(At + "popcorn_flying/popcorn_flying", "comet", Popcorn) { Picture = "effects/puff", Tail = 0.4f },
        new PooledParticles(At + "popcornbucket/PopcornBucket_fiying", "comet", Popcorn) { Picture = "effects/puff", Tail = 0.4f },
        new PooledParticles(At + "Bubble/bubble_flying", "comet", Bubble) { Picture = "effects/bubble" },
        new PooledParticles(At + "Bubble/bubble_flying_far", "comet", Bubble) { Picture = "effects/bubble" },
        new PooledParticles(At + "Umbrella/Umbrella_strike_flying", "comet", "FFFFFF") { Tail = 0.5f },
        new PooledParticles(At + "number/fly_number", "comet", Light) { Tail = 0.45f },

        NewPath("Effects/Path/Path", GiftTime, ("Path", Far)),
        NewPath("Effects/Path/flying_SceneObject_1", GiftTime, ("flying_path1", Far), ("flying_path2", Near)),
        NewPath("Effects/Path/cloverB_path1_SceneObject", 0.9f, ("cloverB_path1", Far)),
        NewPath("Effects/Path/cloverB_path2_SceneObject", 0.9f, ("cloverB_path2", Near)),
    ]);

    /// <summary>
    /// At least one way is needed, as the first gives the tween its path; with none, ways[0] would
    /// throw when the object is built rather than here.
    /// </summary>
    private static PooledView NewPath(string path, float seconds, params (string Name, Vector3[] Points)[] ways) => new(path, () =>
    {
        // The tween waits to be played and starts out set to the first way: flying_SceneObject_1
        // carries both flying_path1 and flying_path2, but its options name flying_path1.
        var flight = new arcTweenEvent
        {
            playAutomatically = false,
            Options = { new("path", ways[0].Name), new("time", seconds), new("local", true), new("ease", Ease.InOutQuad) },
        };
        var item = new SceneObject("Path") { flight };
        foreach (var (name, points) in ways)
        {
            // Each object gets ScenePaths of its own with the points copied in, so that changing
            // the list of one flight leaves the shared table as it is.
            var way = new ScenePath { PathName = name };
            way.Points.AddRange(points);
            item.Add(way);
        }
        return item;
    });
}
