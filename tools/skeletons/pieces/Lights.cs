/*
 * Builds the rigs for blasts, leaping threads, merging bombs and flying or striking boosters, with
 * their movements written as keys in seconds. Make hands the builder methods to Pieces.Made; a
 * builder starts a PieceRig, hangs joints on it, gives them drawings through Shown or Skin, and
 * then adds movements that address the joints by name. A joint's name therefore has to agree
 * between joint, skin and movement. Blast and Circle hold keys that two builders each share, with
 * sizes and times passed in. The builders keep no state between them.
 */
using static Velvet.Tools.Skeletons.Shapes;

namespace Velvet.Tools.Skeletons;

/// <summary>What bombs, pairs and boosters of the boards show. Light is added to the picture, never painted over it.</summary>
public sealed class Lights : Family
{
    /// <summary>How long a thread of light is drawn, in units of the world.</summary>
    private const float ThreadLength = 4.92f;

    private const float Cell = PieceDrawing.Cell;

    public override string Page => "Effects/Skel/lights";

    /// <summary>
    /// The same folder that PieceDrawing.Load reads its svg files from.
    /// </summary>
    public override IReadOnlyList<string> Drawings => ["content/skeletons/grid"];

    /// <summary>
    /// The methods are passed on uncalled; a new builder has to be listed here, since nothing else
    /// in this class refers to it.
    /// </summary>
    public override IEnumerable<Rig> Make() =>
        Pieces.Made(SquareBlast, PairOfSquares, Threads, Gatherings, Circles, TwoRainbows, Clovers, Spoons, HoneySplashes, Cuckoos);

    /// <summary>
    /// At a hundred units a cell, (150, 150) is the middle of three cells by three. The four joints
    /// share that point and hang on the root side by side, so each can be scaled and turned about
    /// the centre without moving the others.
    /// </summary>
    private static PieceRig NewBlast(string path) => new PieceRig(path, 3, 3) { IsFlat = true, Root = (150, 150) }
        .Joint("glow", 150, 150, "root").Joint("ring", 150, 150, "root").Joint("rays", 150, 150, "root").Joint("star", 150, 150, "root")
        .Shining("glow", "ring", "rays", "star").Shown("blast");

    /// <summary>White for a moment, then a ring that runs over so many cells.</summary>
    private static void Blast(PieceRig rig, string name, float cells, float seconds) => rig.Moves(name, a =>
    {
        // The rig is three cells wide, so a size of 1 stands for three cells: five cells give
        // 1.67, and the ring then ends at 1.16 * 1.67 = 1.93.
        var size = cells / 3;
        // The early keys of glow and star have fixed times, up to 0.32, while the last stands at
        // the given seconds. A blast must last longer than 0.32 seconds to keep its keys in order;
        // the shortest here takes 0.58.
        a.Scale("glow", (0, 0.3f * size, 0.3f * size), (0.06f, 1.25f * size, 1.25f * size), (seconds, 1.05f * size, 1.05f * size));
        // Many go off side by side: light that stays would hide the board.
        a.Tint("glow", (0, "FFFFFFE0"), (0.06f, "FFFFFFE0"), (0.15f, "FFFFFF60"), (0.3f, "FFFFFF18"), (seconds, "FFFFFF00"));
        // Ring and rays take their later times as shares of the length, so a longer blast also
        // spreads more slowly.
        a.Scale("ring", (0, 0.1f, 0.1f), (0.05f, 0.3f * size, 0.3f * size), (seconds * 0.55f, 1.08f * size, 1.08f * size), (seconds, 1.16f * size, 1.16f * size));
        // Fading ends before the movement does: at 0.6 seconds the ring is full until 0.21 and
        // gone at 0.48, though it still grows.
        a.Tint("ring", (0, "FFFFFFFF"), (seconds * 0.35f, "FFFFFFFF"), (seconds * 0.8f, "FFFFFF00"), (seconds, "FFFFFF00"));
        a.Scale("rays", (0, 0.2f, 0.2f), (seconds * 0.4f, 1.2f * size, 1.2f * size), (seconds, 1.3f * size, 1.3f * size));
        a.Rotate("rays", (0, 0), (seconds, 24));
        a.Tint("rays", (0, "FFFFFFFF"), (seconds * 0.4f, "FFFFFFB0"), (seconds * 0.85f, "FFFFFF00"), (seconds, "FFFFFF00"));
        // The star leaves size out and is equally big in every blast. It has no tint, so shrinking
        // is what takes it away, and the last key holds it small to the end.
        a.Scale("star", (0, 0.2f, 0.2f), (0.07f, 0.9f, 0.9f), (0.2f, 0.45f, 0.45f), (0.32f, 0.001f, 0.001f), (seconds, 0.001f, 0.001f));
    });

    private static PieceRig SquareBlast()
    {
        var rig = NewBlast("Effects/Skel/Bomb/SkelZhaShizi");
        Blast(rig, "bomb_square", 5, 0.6f);
        return rig;
    }

    private static PieceRig PairOfSquares()
    {
        var rig = NewBlast("Effects/Skel/Bomb/SkelZhaSquare");
        // The blast reaches one cell further than the name says, and bigger ones last longer: 3
        // gives 4 cells in 0.58 seconds, 5 gives 6 in 0.7, and 7 gives 8 in 0.82.
        foreach (var cells in new[] { 3, 5, 7 }) Blast(rig, $"bomb_cross_{cells}x{cells}", cells + 1, 0.4f + cells * 0.06f);
        return rig;
    }

    /// <summary>A thread of light that leaps to a piece. Views colour its glow and stretch it; each length has a movement that takes as long as the leap.</summary>
    private static PieceRig Threads()
    {
        // Root and joints sit at the left end, halfway up, so stretching in x sends the far end
        // off to the right while the near one stays at the start.
        var rig = new PieceRig("Effects/Skel/SpecialEffect/SkelColorLaser", 3) { IsFlat = true, Root = (0, 50) }.Joint("glow", 2, 50, "root")
            .Joint("thread", 2, 50, "root").Shining("glow", "thread").Shown("thread");
        foreach (var (name, length, seconds) in new[]
        {
            ("2_3", 4.5f, 0.1f),
            ("4_5", 9.7f, 0.133f),
            ("6_7", 12.855f, 0.2f),
            ("8_9", 16f, 0.267f),
            ("10_11", 19.15f, 0.333f),
        })
            rig.Moves(name, a =>
            {
                // The stretch is the wanted length over the drawn one: 16 / 4.92 = 3.25. It is
                // reached at the end of the leap and then held for 1.2 seconds, while only the
                // thickness wavers between 0.6 and 0.75.
                var whole = length / ThreadLength;
                foreach (var part in new[] { "glow", "thread" })
                    a.Scale(
                        part,
                        (0, 0.02f, 0.4f),
                        (seconds, whole, 0.9f),
                        (seconds + 0.15f, whole, 0.6f),
                        (seconds + 0.5f, whole, 0.75f),
                        (seconds + 0.85f, whole, 0.6f),
                        (seconds + 1.2f, whole, 0.7f));
            });
        return rig;
    }

    /// <summary>A rainbow bomb gathers itself before its threads leap.</summary>
    private static PieceRig Gatherings() => Rainbow("Effects/Skel/SpecialEffect/ColorBomb_yuansu").Moves("zhuanq", a =>
    {
        a.Spin("swirl", 3, 5);
        // Draws in to 0.82, leaps out to 1.32, then throbs between 1.16 and 1.26 until the three
        // seconds are over.
        a.Scale("base", (0, 1, 1), (0.2f, 0.82f, 0.82f), (0.45f, 1.32f, 1.32f), (0.8f, 1.16f, 1.16f), (1.4f, 1.26f, 1.26f), (2.2f, 1.16f, 1.16f), (3, 1.26f, 1.26f));
        a.Glow(3);
    });

    private static PieceRig Rainbow(string path) =>
        new PieceRig(path).Joint("swirl", 50, 50).Joint("glint", 79, 22).Skin("default", "bomb-colour", Named(("swirl", 3, 3), ("glint", 9, 9)));

    /// <summary>A rainbow bomb and another one circle each other, faster and faster, and melt into one.</summary>
    private static PieceRig Circles()
    {
        var rig = new PieceRig("Effects/Skel/SpecialEffect/ColorBomb_zha").Joint("orbit", 50, 50, "root")
            .Joint("colour", 50, 50, "orbit").Joint("other", 50, 50, "orbit");
        // Every skin fills both joints, so the one movement below serves all four pairs; only the
        // drawing on "other" differs.
        foreach (var (skin, other) in new[] { ("heng", "bomb-row"), ("shu", "bomb-column"), ("shizi", "bomb-square"), ("zhadan", "bomb-cross") })
            rig.Skin(skin, "with-" + skin, Whole("other"), like: other).Skin(skin, "circling-colour", Whole("colour"), like: "bomb-colour");
        return rig.Moves("xuanzhuan", a =>
        {
            // The two meet at 0.75, and the keys below rely on that moment: "other" has shrunk and
            // is hidden just then, and "colour" swells to 1.5 right after. Change the time in all
            // of them together.
            Circle(a, "colour", "other", 0.75f, 3);
            a.Scale("other", (0, 1, 1), (0.5f, 1.1f, 1.1f), (0.75f, 0.05f, 0.05f));
            a.Show("other", (0, "other"), (0.75f, null));
            a.Scale("colour", (0, 1, 1), (0.5f, 1.1f, 1.1f), (0.78f, 1.5f, 1.5f), (1.1f, 1.18f, 1.18f), (2, 1.28f, 1.28f), (3, 1.18f, 1.18f));
            a.Glow(3);
        });
    }

    /// <summary>Two turn about each other, ever faster, until they meet.</summary>
    private static void Circle(Movement a, string left, string right, float seconds, int turns)
    {
        // Both joints rest on the centre, so these offsets alone keep them apart: 74 units to each
        // side at first, 56 after two thirds of the time, none at the end. The last key is fixed
        // at 3, so the seconds must stay below that.
        foreach (var (one, side) in new[] { (left, -Cell), (right, Cell) })
            a.Move(one, (0, side * 0.45f, 0), (seconds * 0.67f, side * 0.34f, 0), (seconds, 0, 0), (3, 0, 0));
        // A key at each third of a turn: a whole one would be no turn at all.
        var keys = 3 * turns;
        // Angles grow in equal steps while times follow a square root, which makes the turning
        // speed up. With 0.75 seconds and 3 turns there are nine steps: the first takes 0.25
        // seconds, the last 0.04. A step of 120 degrees is less than half a turn, so the shorter
        // way round is the intended one. The cast keeps the division from being a whole-number
        // one, and turns must be at least 1, or it would be 0 / 0.
        a.Keys(
            "bones",
            "orbit",
            "rotate",
            Enumerable.Range(0, keys + 1)
                .Select(i => new System.Text.Json.Nodes.JsonObject { ["time"] = Rig.Round(seconds * MathF.Sqrt((float)i / keys)), ["angle"] = -120 * i }));
    }

    private static PieceRig TwoRainbows()
    {
        var rig = new PieceRig("Effects/Skel/SpecialEffect/ColorBomb_ColorBomb")
            .Joint("orbit", 50, 50, "root").Joint("left", 50, 50, "orbit").Joint("right", 50, 50, "orbit")
            .Skin("default", "rainbow-left", Whole("left"), like: "bomb-colour").Skin("default", "rainbow-right", Whole("right"), like: "bomb-colour");
        return rig.Moves("show", a =>
        {
            Circle(a, "left", "right", 1.7f, 6);
            // Both get the same keys, so once they lie on each other at 1.7 they look like one,
            // which swells to 2.3 and has shrunk to 0.05 by 2.2.
            foreach (var bomb in new[] { "left", "right" })
                a.Scale(
                    bomb,
                    (0, 1, 1),
                    (0.5f, 1.35f, 1.35f),
                    (0.8f, 1.2f, 1.2f),
                    (1.1f, 1.45f, 1.45f),
                    (1.4f, 1.25f, 1.25f),
                    (1.75f, 1.9f, 1.9f),
                    (1.9f, 1.6f, 1.6f),
                    (2.08f, 2.3f, 2.3f),
                    (2.2f, 0.05f, 0.05f),
                    (3, 0.05f, 0.05f));
            a.Glow(3);
        });
    }

    /// <summary>A clover spins through the air; with jam on it, it carries some along.</summary>
    private static PieceRig Clovers()
    {
        var rig = Pieces.Coloured(
            new PieceRig("Effects/Skel/clover_B").Joint("leaves", 50, 50).Joint("jam", 50, 76).OnTop("jam"),
            "cloverB_",
            "fish",
            "",
            Named(("leaves", 2, 7)));
        // Adds the jam to each colour's skin. Numbers start at 1, and the name has to match the
        // prefix given to Coloured above.
        foreach (var number in Enumerable.Range(1, Pieces.Colours.Length)) rig.Skin($"cloverB_{number}", "clover-jam", Whole("jam"), like: "jam-1");
        foreach (var (name, jam) in new[] { ("cloverB_flying", 0.02f), ("cloverB_flying_jam", 0.42f) })
            rig.Moves(name, a =>
            {
                a.Spin("leaves", 0.6f, -1);
                a.Breathe("base", 0.6f, 1, 0.06f);
                // Jam is in both movements and differs only in size: 0.02 leaves next to nothing
                // of it, 0.42 wobbles to 0.46 by 0.39 and back. First and last keys are equal, so
                // the flight can repeat without a jump.
                a.Scale("jam", (0, jam, jam), (0.3f, jam * 1.1f, jam * 0.92f), (0.6f, jam, jam));
            });
        return rig;
    }

    /// <summary>The spoon swings back and comes down 1.3 seconds after its start.</summary>
    private static PieceRig Spoons() => new PieceRig("Effects/Skel/item0").Joint("spoon", 16, 88, "root").Skin("default", "spoon", Whole("spoon")).Moves("item0", a =>
    {
        a.Move("spoon", (0, 120, 90), (0.4f, -50, -30), (1.15f, -40, -20), (1.3f, -72, -70), (1.5f, -60, -50));
        // The swing back takes until 1.15, the blow only 0.15 seconds: from 54 degrees to -4.
        // Place and turn both have their key at 1.3, so move them together.
        a.Rotate("spoon", (0, -30), (0.4f, 10), (0.85f, 46), (1.15f, 54), (1.3f, -4), (1.5f, 8));
        a.Scale("spoon", (0, 0.4f, 0.4f), (0.4f, 1.5f, 1.5f), (1.3f, 1.5f, 1.5f), (1.5f, 1.4f, 1.4f));
        // Stays full until just after the blow, then fades.
        a.Tint("spoon", (0, "FFFFFF00"), (0.2f, "FFFFFFFF"), (1.38f, "FFFFFFFF"), (1.5f, "FFFFFF00"));
    });

    /// <summary>Honey runs to the right, as fast as it covers the cells there.</summary>
    private static PieceRig HoneySplashes() =>
        new PieceRig("Level/Effect/HoneyExplode", 2) { IsFlat = true, Root = (0, 50) }
        .Joint("splash", 20, 50, "root").Skin("default", "honey-splash", Whole("splash"))
        .Moves("honey_jar_horizontal", a =>
        {
            // Covers about nine cells a second up to the seventh, then slows for the eighth, where
            // it shrinks and fades.
            a.Move("splash", (0, 0, 0), (0.15f, 30, 0), (0.9f, Cell * 7, 0), (1.08f, Cell * 8, 0));
            a.Scale("splash", (0, 0.1f, 0.4f), (0.14f, 0.9f, 1.15f), (0.5f, 1.1f, 0.9f), (0.9f, 0.9f, 0.7f), (1.08f, 0.2f, 0.2f));
            a.Tint("splash", (0, "FFFFFFFF"), (0.85f, "FFFFFFFF"), (1.08f, "FFFFFF00"));
        });

    /// <summary>Free at last: twelve wing beats a second, off to the upper right.</summary>
    private static PieceRig Cuckoos()
    {
        var rig = new PieceRig("Effects/Skel/SkelCuckoo").Shown("cuckoo-1").Also("cuckoo-2").Also("cuckoo-3");
        return rig.Moves("show", a =>
        {
            string[] beats = ["cuckoo-1", "cuckoo-2", "cuckoo-3", "cuckoo-2"];
            // Twelve drawings a second: going 1, 2, 3, 2 brings the wings back without a jump, and
            // one round takes a third of a second. The eighteenth starts at 1.42, so the drawings
            // last to the end at 1.5.
            rig.Change(a, [.. Enumerable.Range(0, 18).Select(i => (i / 12f, (string?)beats[i % 4]))]);
            a.Move("root", (0, 0, 0), (0.35f, 10, 46), (0.8f, 150, 150), (1.5f, 640, 620));
            a.Scale("root", (0, 0.4f, 0.4f), (0.3f, 1.1f, 1.1f), (1.5f, 0.8f, 0.8f));
            a.Tint("body", (0, "FFFFFFFF"), (1.2f, "FFFFFFFF"), (1.5f, "FFFFFF00"));
        });
    }
}
