/*
 * Builds the recipes of covers, markers, roads, carpets, pretzels, containers, ice blocks and
 * chains. Each method names its joints and skins first and then its movements, mostly as lists of
 * keys of time and value. Spread, Vanish, Travelling and Only hold what several recipes or
 * movements share. Shared sets from PieceMoves go in before a recipe's own movements, so that an
 * own one replaces a shared one of the same name.
 */
namespace Velvet.Tools.Skeletons;

public sealed partial class Pieces
{
    /// <summary>Flat and quiet below the pieces.</summary>
    private static PieceRig Additions()
    {
        // The numbers of skin and drawing do not always agree: Honey1 shows honey-2, and dust_Two
        // shows cloud-3. Follow the pairs, not the numbers.
        var rig = new PieceRig("Level/Additions/SkelAddition") { IsFlat = true }
            .Skin("IceLayer_1", "ice-layer-1").Skin("IceLayer_2", "ice-layer-2")
            .Skin("FloorLayer_1", "tiles-1").Skin("FloorLayer_2", "tiles-2").Skin("FloorLayer_3", "tiles-3")
            .Skin("Honey1", "honey-2").Skin("Honey2", "honey-1")
            .Skin("dust_Two", "cloud-3").Skin("dust_Road", "cloud-1").Skin("dust_blank", "cloud-2")
            .Skin("Jam_1", "jam-1").Skin("Jam_2", "jam-2").Skin("Jam_3", "jam-3")
            .Skin("RedCarpet", "red-carpet");
        // In the still movement one side grows while the other shrinks, 1.012 by 0.988, so the
        // area stays close to 1; it ends after 6 seconds as it began.
        return Coloured(rig, "DyeRug_", "dye-rug")
            .Moves("still", a => a.Scale("body", (0, 1, 1), (1.5f, 1.012f, 0.988f), (3, 1, 1), (4.5f, 0.988f, 1.012f), (6, 1, 1)))
            .Moves("appear", Spread)
            .Moves("jam_appear", Spread)
            .Moves("honey1_appear", Spread)
            .Moves("hit", PieceMoves.Hit)
            .Moves("flying", PieceMoves.Fly)
            .Moves("eliminate", a => Vanish(a, 0.3f))
            .Moves("break", a => Vanish(a, 0.44f))
            .Moves("FloorLayer_fly", a =>
            {
                a.Scale("root", (0, 1, 1), (0.12f, 1.12f, 1.12f), (0.4f, 0.55f, 0.55f));
                a.Flash(0.3f);
            });
    }

    /// <summary>
    /// Grows past full size to 1.1, falls back to 0.96 and rests at 1. The body is opaque by 0.12,
    /// well before the growth ends.
    /// </summary>
    private static void Spread(Movement a)
    {
        a.Scale("root", (0, 0.2f, 0.2f), (0.22f, 1.1f, 1.1f), (0.36f, 0.96f, 0.96f), (0.5f, 1, 1));
        a.Tint("body", (0, "FFFFFF00"), (0.12f, "FFFFFFFF"));
    }

    /// <summary>
    /// The keys are shares of the length: with 0.3 seconds the piece draws in to 0.94 at 0.075,
    /// stays opaque until 0.12 and is clear at 0.3, while root grows to 1.2.
    /// </summary>
    private static void Vanish(Movement a, float seconds)
    {
        a.Scale("root", (0, 1, 1), (seconds * 0.25f, 0.94f, 0.94f), (seconds, 1.2f, 1.2f));
        a.Tint("body", (0, "FFFFFFFF"), (seconds * 0.4f, "FFFFFFFF"), (seconds, "FFFFFF00"));
        a.Flash(seconds, 0.3f);
    }

    /// <summary>Round the piece that is held.</summary>
    private static PieceRig Markers() => new PieceRig("Level/Grid/SkelSelect") { IsFlat = true }.Shown("marker").Moves("still", a =>
    {
        a.Breathe("body", 1.2f, 2, 0.035f);
        a.Glow(1.2f);
    });

    /// <summary>Marquee lights under the pieces that carry on what a power supply gives.</summary>
    private static PieceRig LightRoads() => new PieceRig("Level/Road/LightRoad") { IsFlat = true }.Shown("light-road").Moves("still", a =>
    {
        // The flash slot starts empty in Make, so it must be shown before its tint can be seen.
        // Its picture is the drawing's own body layer, added as light.
        a.Show("flash", (0, "flash"));
        a.Tint("flash", (0, "FFFFFF00"), (0.4f, "FFFFFF66"), (0.8f, "FFFFFF00"), (1.2f, "FFFFFF66"), (1.6f, "FFFFFF00"));
    });

    /// <summary>A carpet that unrolls: its end lies behind the roll.</summary>
    private static PieceRig RollingCarpets() =>
        new PieceRig("Level/RedCarpetSmooth/SkelCarpetRoll").Shown("red-carpet-roll").Moves("still", PieceMoves.Rest).Moves("go", a =>
    {
        // Two hops, 9 and then 5 high, touch the ground at 0.14 and 0.28, just when the body
        // reaches the end of a tilt. First and last keys agree, so the roll can go on without a
        // jump.
        a.Move("base", (0, 0, 0), (0.07f, 0, 9), (0.14f, 0, 0), (0.21f, 0, 5), (0.28f, 0, 0));
        a.Rotate("body", (0, -7), (0.14f, 7), (0.28f, -7));
    });

    private static PieceRig Pretzels()
    {
        var rig = new PieceRig("Level/Obstacles/Pretzel").Skin("Pretzel_1", "pretzel-1").Skin("Pretzel_2", "pretzel-2");
        PieceMoves.Travels(rig);
        rig.Moves("still", PieceMoves.Rest).Moves("Pretzel1_still", PieceMoves.Rest).Moves("Pretzel2_break", a =>
        {
            PieceMoves.Hit(a);
            // These are names of drawings, not of skins. No stage bears them, so Change looks them
            // up among the loaded drawings, and an unknown name throws. Layers that a drawing
            // lacks are hidden.
            rig.Change(a, (0, "pretzel-2"), (0.1f, "pretzel-1"));
        }).Moves("Pretzel1_break", a => PieceMoves.Burst(a, 0.4f));
        foreach (var hits in new[] { 1, 2 }) rig.Moves($"Pretzel{hits}_click", PieceMoves.Click);
        return rig;
    }

    private static PieceRig Containers() =>
        Travelling(new PieceRig("Level/Obstacles/Container").Skin("Container_1", "container-1")
            .Skin("Container_2", "container-2").Skin("Container_3", "container-3"));

    private static PieceRig IceBlocks() =>
        Travelling(new PieceRig("Level/Obstacles/IceBlock") { IsFlat = true }.Skin("IceBlock_1", "ice-block-1").Skin("IceBlock_2", "ice-block-2"));

    /// <summary>
    /// Expects a rig that already has its skins, changes it in place and returns the same one, so
    /// that the callers stay single expressions.
    /// </summary>
    private static PieceRig Travelling(PieceRig rig)
    {
        PieceMoves.Stands(rig);
        PieceMoves.Travels(rig);
        return rig;
    }

    /// <summary>
    /// A link lies between two cells, a piece before the foot of one, and the last piece ends in a star; the number tells which of these it is.
    /// </summary>
    private static PieceRig Chains()
    {
        var rig = new PieceRig("Level/Obstacles/SkelChain").Joint("link", 50, 50).Joint("end", 50, 50).OnTop("end");
        foreach (var (i, colour) in Colours.Index())
        {
            rig.Skin($"ColorChain_{i + 1}", $"chain-piece-{colour}");
            // Three drawings go into one skin. Make adds their layers to the same skin, and Whole
            // is given the part's name, so that the movements can pick among link, body and end.
            rig.Skin($"ColorChain_{i + 1}", $"chain-link-{colour}", Shapes.Whole("link"));
            rig.Skin($"ColorChain_{i + 1}", $"chain-end-{colour}", Shapes.Whole("end"));
        }
        string[] parts = ["link", "body", "end"];
        // The ranges give type 1 the link, type 2 the body, and type 3 the body together with the
        // end.
        foreach (var (type, shown) in new[] { (1, parts[..1]), (2, parts[1..2]), (3, parts[1..]) })
        {
            rig.Moves($"still_{type}", a => Only(a, parts, shown));
            // The sign mirrors the turns: shake1_l begins with 7 degrees, shake1_r with -7.
            foreach (var (side, turn) in new[] { ("l", 1), ("r", -1) })
            {
                rig.Moves($"shake{type}_{side}", a =>
                {
                    Only(a, parts, shown);
                    a.Rotate("base", (0, 0), (0.08f, 7 * turn), (0.2f, -6 * turn), (0.32f, 4 * turn), (0.44f, -2 * turn), (0.55f, 0));
                });
                rig.Moves($"break{type}_{side}", a =>
                {
                    Only(a, parts, shown);
                    a.Rotate("base", (0, 0), (0.08f, 9 * turn), (0.18f, -9 * turn), (0.3f, 30 * turn));
                    a.Scale("root", (0, 1, 1), (0.12f, 1.2f, 1.2f), (0.3f, 0.1f, 0.1f));
                    a.Flash(0.3f, 0.5f);
                });
            }
        }
        return rig;
    }

    /// <summary>
    /// Each movement of the chain must call this, since the skin holds the parts of all three types
    /// at once. A part that is not shown gets null at time 0; the end gets its shift of 111 to the
    /// side even while hidden.
    /// </summary>
    private static void Only(Movement a, string[] parts, string[] shown)
    {
        foreach (var part in parts) a.Show(part, (0, shown.Contains(part) ? part : null));
        a.Move("end", (0, 111, 0));
    }

    /// <summary>What flies apart when a chain breaks.</summary>
    private static PieceRig ChainBreaks()
    {
        var rig = new PieceRig("Level/Obstacles/SkelChainBreak").Joint("left", 40, 50).Joint("right", 60, 50);
        foreach (var (i, colour) in Colours.Index())
        {
            // Both halves start like the same link, but need names of their own, or Load would
            // hand back the first one without the second edit.
            rig.Skin($"ColorChain_{i + 1}", $"broken-left-{colour}", Shapes.Whole("left"), like: $"chain-link-{colour}");
            rig.Skin($"ColorChain_{i + 1}", $"broken-right-{colour}", Shapes.Whole("right"), like: $"chain-link-{colour}");
        }
        foreach (var type in new[] { 1, 2, 3 })
            rig.Moves($"broken_{type}", a =>
            {
                foreach (var (part, side) in new[] { ("left", -1), ("right", 1) })
                {
                    // Mirrored by side: the left half goes 40 outwards and 46 up by 0.2, then
                    // falls to 90 outwards and 150 below its start. It fades only from 0.45 on.
                    a.Move(part, (0, 0, 0), (0.2f, 40 * side, 46), (0.7f, 90 * side, -150));
                    a.Rotate(part, (0, 0), (0.3f, -80 * side), (0.7f, -170 * side));
                    a.Scale(part, (0, 0.8f, 0.8f), (0.4f, 0.7f, 0.7f), (0.7f, 0.4f, 0.4f));
                    a.Tint(part, (0, "FFFFFFFF"), (0.45f, "FFFFFFFF"), (0.7f, "FFFFFF00"));
                }
            });
        return rig;
    }
}
