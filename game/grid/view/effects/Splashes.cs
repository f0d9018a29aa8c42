/*
 * Registers the pooled templates for splashes, breaking obstacles, bombs and the laser of the
 * colour bomb, in one list when the module is loaded. Most entries are plain data: a path, a
 * family or skeleton, and a colour or animation. Only the laser needs code, and NewLaser builds it
 * from a skeleton and the component that aims it. EffectController finds entries such as the honey
 * and jam spreads by path, so a path changed here must change there too.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>What spreads over cells, lights up on them and leaves them.</summary>
internal static class Splashes
{
    /// <summary>
    /// Only for paths in the particle folder; entries for skeletons and for the level write out
    /// their whole path.
    /// </summary>
    private const string At = "Effects/Particle/";
    private const string Light = "FFF1B0", Gold = "FFD24A", Fire = "FFC04A", Honey = "FFB52E", Jam = "D0225F", Cotton = "FFB3DA";

    /// <summary>The icing of the five toy cars.</summary>
    private static readonly string[] CarColours = ["FFC9A0", "4FD3CB", "9A62E0", "4A90F0", "7BD04A"];

    /// <summary>
    /// The car entries are numbered from 1 by their place in CarColours, so the first colour
    /// belongs to "activity_car_brick1" and the fifth to "activity_car_brick5". Reordering the
    /// colours repaints the cars. The cuckoo clock is a group, so one path shows both a burst of
    /// wood and the bird's animation.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        new PooledParticles(At + "honey/honey_spread", "splash", Honey),
        new PooledParticles(At + "jam/jam_spread", "splash", Jam) { Sound = "jam_drop" },
        new PooledParticles(At + "jam/jam_launch", "splash", Jam) { Sound = "jam_throw" },
        new PooledParticles(At + "CottonCandy/CottonCandy_still", "puff", Cotton) { Size = 0.8f },
        new PooledParticles(At + "brick_change/brick_move_0", "dust", "F3E3FF"),
        new PooledParticles(At + "item1/item1", "charge", "FF8FC0") { Picture = "effects/star" },
        new PooledParticles(At + "activity/activity_bomb", "arrive", Light),
        .. CarColours.Select(static (colour, i) => new PooledParticles($"{At}activity/activity_car_brick{i + 1}", "arrive", colour)),

        new PooledParticles(At + "Door/door_break_1", "shine", Gold) { Size = 2, Sound = "" },
        new PooledParticles(At + "candle_firework/candle_firework_strike", "sparkle", Fire) { Picture = "effects/spark" },
        new PooledParticles(At + "Candlelabra/candlelabra_break", "firework", Fire),
        new PooledParticles(At + "Candlelabra/candlelabra_arrived", "firework", "FF8FC0"),
        new PooledParticles(At + "Umbrella/Umbrella_strike_arrived", "arrive", "FFFFFF"),
        new PooledParticles(At + "Umbrella/Umbrella_eliminate", "prism", "FFFFFF") { Size = 1.4f },
        new PooledGroup(
            At + "CuckooClock/CuckooClock_eliminate", new PooledBurst("", "wood", "B0743C"), new PooledFlight("", "Effects/Skel/SkelCuckoo", "show")),

        new PooledParticles(At + "FireworkPillows/FireworkPillows_eliminate", "prism", "FFFFFF") { Size = 0.5f },
        new PooledParticles(At + "shuffle_bottom/shuffle_bottom", "wave", "C79BFF") { Size = 2 },
        new PooledParticles("Level/Grid/shuffle_top", "prism", "FFFFFF") { Size = 2.4f },

        new PooledFlight("Effects/Skel/Bomb/SkelZhaShizi", "Effects/Skel/Bomb/SkelZhaShizi", "bomb_square") { Ready = 3 },
        new PooledFlight("Effects/Skel/Bomb/SkelZhaSquare", "Effects/Skel/Bomb/SkelZhaSquare", "bomb_cross_3x3"),
        new PooledFlight("Effects/Skel/SpecialEffect/ColorBomb_yuansu", "Effects/Skel/SpecialEffect/ColorBomb_yuansu", "zhuanq"),
        new PooledFlight("Effects/Skel/SpecialEffect/ColorBomb_zha", "Effects/Skel/SpecialEffect/ColorBomb_zha", "xuanzhuan") { Skin = "heng" },
        new PooledFlight("Effects/Skel/SpecialEffect/ColorBomb_ColorBomb", "Effects/Skel/SpecialEffect/ColorBomb_ColorBomb", "show"),
        new PooledPiece("Effects/Skel/clover_B") { Skin = "cloverB_1", Rest = "cloverB_flying" },
        new PooledPiece("Effects/Skel/item0") { Rest = "item0" },
        new PooledPiece("Level/Effect/HoneyExplode") { Rest = "honey_jar_horizontal" },
        new PooledView("Effects/Skel/SpecialEffect/SkelColorLaser", NewLaser) { Ready = 12 },
    ]);

    /// <summary>A thread of light that its view turns and stretches.</summary>
    private static SceneObject NewLaser()
    {
        // It rests in "2_3", the animation of the shortest beam, until SkelColorLaser.StartFly
        // picks one by distance.
        var thread = LookParts.NewSkeleton("Thread", "Effects/Skel/SpecialEffect/SkelColorLaser", rest: "2_3");
        // The thread is a child, so the two transforms share the work: StartFly turns the outer
        // object towards the piece and stretches only the thread along x. For an offset of (3, 0)
        // the beam "2_3" is drawn 4.5 long, so the thread is scaled to 3 / 4.5, about 0.67.
        // Without newLaser, StartFly would still return its seconds but show no beam. The masks
        // stay empty here, so its loop over them does nothing.
        return new("Laser") { new SkelColorLaser { newLaser = thread.Get<MySkeletonAnimation>() }, thread };
    }
}
