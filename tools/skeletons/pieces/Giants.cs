/*
 * Builds rigs for pieces two or three cells wide, and for the locks, plates and flower that lie on
 * them as rigs of their own. Such a part is cut from a drawing by name: the big piece loads it
 * with Without, the small one with Only, so ids in the drawings must match these lists. Movements
 * that must stay in step come from one helper: Wobbles moves the table and its flower, and Curtain
 * makes the curtain and its shadow. Drawings measure 100 units to a cell, so joints on a 2 by 2
 * piece run from 0 to 200. Make hands the factories to Pieces.Made.
 */
using static Velvet.Tools.Skeletons.Shapes;

namespace Velvet.Tools.Skeletons;

/// <summary>What covers several cells. Each stands on the middle of its lower left cell.</summary>
public sealed partial class Giants : Family
{
    public override string Page => "Level/Elements/giants";

    public override IReadOnlyList<string> Drawings => ["content/skeletons/grid"];

    public override IEnumerable<Rig> Make() => Pieces.Made(Doors, DoorLocks, Tables, Plates, Flowers, Umbrellas, BigBombs, Treasures, Curtains, CurtainShadows);

    private static PieceRig Doors()
    {
        // The five locks are taken out of the drawing, as DoorLocks makes them as a rig of their
        // own. The open door is added for Change to call up.
        var rig = new PieceRig("Level/Elements/SkelDoor", 2, 2).Joint("wing-left", 28, 120).Joint("wing-right", 172, 120).Joint("crest", 100, 16).Joint("chain", 100, 110)
            .Skin("default", "door-5", Without("lock-1", "lock-2", "lock-3", "lock-4", "lock-5")).Also("door-open");
        rig.Moves("still", a =>
        {
            a.Breathe("crest", 3, 2, 0.05f);
            a.Rotate("chain", (0, 0), (0.8f, 0.8f), (1.6f, -0.8f), (2.4f, 0), (3, 0));
        });
        rig.Moves("click", a =>
        {
            a.Rotate("body", (0, 0), (0.1f, 1.6f), (0.25f, -1.4f), (0.4f, 0.8f), (0.6f, 0), (1, 0));
            a.Sway("chain", 2, 1, 4);
        });
        rig.Moves("break2_5", a =>
        {
            a.Rotate("body", (0, 0), (0.06f, 2), (0.18f, -2), (0.3f, 1.4f), (0.45f, -0.7f), (0.6f, 0), (1.167f, 0));
            a.Sway("chain", 3, 1.167f, 5);
            a.Flash(0.3f);
        });
        // The door opens in order: it shakes, the chain falls off by 0.6, the wings fold by 0.8,
        // and then the open picture springs into place.
        rig.Moves("break_1", a =>
        {
            a.Rotate("body", (0, 0), (0.08f, 2), (0.2f, -2), (0.35f, 0), (1.233f, 0));
            a.Move("chain", (0, 0, 0), (0.15f, 0, 10), (0.6f, 0, -240));
            a.Rotate("chain", (0, 0), (0.6f, 35));
            // The chain fades only in the last third of its fall and is gone at 0.6, when the fall
            // ends.
            a.Tint("chain", (0, "FFFFFFFF"), (0.4f, "FFFFFFFF"), (0.6f, "FFFFFF00"));
            // The wings are at their narrowest at 0.8, exactly when the next line changes the
            // picture; move these times together with the start of the base's swell.
            foreach (var wing in new[] { "wing-left", "wing-right" }) a.Scale(wing, (0, 1, 1), (0.45f, 1, 1), (0.8f, 0.28f, 1));
            rig.Change(a, (0, "door-5"), (0.8f, "door-open"));
            a.Scale("base", (0, 1, 1), (0.8f, 1, 1), (0.9f, 1.07f, 1.07f), (1.05f, 0.98f, 0.98f), (1.233f, 1, 1));
            a.Glow(1.233f);
        });
        rig.Moves("eliminate", a =>
        {
            // By now the door has been opened, so the open drawing is set before the burst; the
            // default skin would show it shut.
            rig.Change(a, (0, "door-open"));
            PieceMoves.Burst(a, 0.333f);
        });
        Shows(rig, "door-open", 0.6f);
        return rig;
    }

    /// <summary>A padlock that swings, and springs off when its key comes.</summary>
    private static PieceRig DoorLocks() => new PieceRig("Level/Elements/SkelDoorLock").Skin("default", "door-lock", All(Only("lock-1"), Cell(50, 10)), like: "door-1")
        .Moves("still", a => a.Sway("body", 3, 2.4f))
        .Moves("shake", a => a.Sway("body", 9, 0.633f, 4))
        .Moves("click", a => a.Sway("body", 12, 0.667f, 2))
        .Moves("eliminate", a =>
        {
            // The lock pops up and hangs large for a moment. Its path then rises to 60 at 0.5 and
            // drops to -420 while it tumbles to 170 degrees.
            a.Scale("root", (0, 1, 1), (0.12f, 1.4f, 1.4f), (0.3f, 1.25f, 1.25f), (1.1f, 1.1f, 1.1f));
            a.Rotate("body", (0, 0), (0.12f, 16), (0.24f, -14), (0.4f, 10), (1.1f, 170));
            a.Move("root", (0, 0, 0), (0.3f, 0, 20), (0.5f, 20, 60), (1.1f, 90, -420));
            a.Flash(0.4f);
        });

    private static PieceRig Tables()
    {
        // Nine names, plate-1 to plate-8 and the flower, are left out of the table, because Plates
        // and Flowers draw them.
        string[] laid = [.. Enumerable.Range(1, 8).Select(plate => $"plate-{plate}"), "flower"];
        var rig = new PieceRig("Level/Elements/SkelTable", 2, 2).Skin("default", "table-8", Without(laid));
        Wobbles(rig, 1);
        return rig.Moves("show", a => PieceMoves.Show(a, 0.833f)).Moves("flying", PieceMoves.Fly);
    }

    /// <summary>The flower on the table sways as the table does, but four times as far.</summary>
    private static PieceRig Flowers()
    {
        // Keeps only the flower of the same table-8 drawing that Tables loads without it.
        var rig = new PieceRig("Level/Elements/SkelTableFlower").Skin("default", "table-flower", All(Only("flower"), Cell(50, 42)), like: "table-8");
        Wobbles(rig, 4);
        return rig.Moves("show", a => a.Sway("base", 8, 0.833f, 2)).Moves("flying", a => a.Sway("base", 8, 0.9f));
    }

    /// <summary>
    /// The factor multiplies the angles but not the times, so table and flower stay in step. At the
    /// first key of strike_8 the table turns by 3 and the flower by 12.
    /// </summary>
    private static void Wobbles(PieceRig rig, float much) => rig
        .Moves("still", a => a.Sway("base", 0.5f * much, 3))
        .Moves("strike_1_7", a =>
        {
            a.Rotate("base", (0, 0), (0.08f, 2.4f * much), (0.22f, -2.2f * much), (0.4f, 1.6f * much), (0.6f, -0.8f * much), (0.8f, 0), (1.1f, 0));
            a.Flash(0.28f);
        })
        .Moves("click", a => a.Rotate("base", (0, 0), (0.1f, 1.6f * much), (0.28f, -1.4f * much), (0.5f, 0), (0.8f, 0)))
        .Moves("affected", a => a.Rotate("base", (0, 0), (0.1f, much), (0.3f, -much), (0.5f, 0.5f * much), (0.733f, 0)))
        .Moves("strike_8", a =>
        {
            a.Rotate("base", (0, 0), (0.08f, 3 * much), (0.2f, -3 * much), (0.34f, 2 * much), (0.5f, 0), (1, 0));
            // The factor is left out here: both swell and vanish by the same amount, once the
            // rocking has ended at 0.5.
            a.Scale("base", (0, 1, 1), (0.5f, 1, 1), (0.62f, 1.1f, 1.1f), (0.86f, 0.02f, 0.02f), (1, 0.02f, 0.02f));
            a.Flash(0.3f);
        });

    /// <summary>
    /// Middles of the plates in the 200 by 200 drawing of the table, in the order of their numbers:
    /// the first entry is plate-1. The order ties a place to its id, so don't sort it.
    /// </summary>
    private static readonly (int X, int Y)[] PlatePlaces = [(56, 58), (100, 46), (144, 58), (164, 98), (144, 138), (100, 150), (56, 138), (36, 98)];

    private static PieceRig Plates()
    {
        var rig = new PieceRig("Level/Elements/SkelTablePlate");
        // Taking 50 from each coordinate puts the middle of the plate in the middle of a 100 wide
        // cell: plate 1 at (56, 58) gives Cell(6, 8).
        foreach (var (i, (x, y)) in PlatePlaces.Index()) rig.Skin(
            $"plate_{i + 1}", $"table-plate-{i + 1}", All(Only($"plate-{i + 1}"), Cell(x - 50, y - 50)), like: "table-8");
        rig.Moves("still", a => a.Scale("body", (0, 1, 1), (0.1f, 1, 1)))
            .Moves("click", a => a.Hop("body", 12, 0.4f))
            .Moves("Shake", a =>
            {
                a.Sway("body", 8, 0.9f, 6);
                a.Move("body", (0, 0, 0), (0.15f, 0, 4), (0.3f, 0, 0), (0.45f, 0, 4), (0.6f, 0, 0), (0.75f, 0, 4), (0.9f, 0, 0));
            });
        // The side scales how far a plate flies sideways: it ends at 150, -150 or 45. The height
        // and the final turn of -170 are the same for all three.
        foreach (var (name, side) in new[] { ("eliminate23", 1f), ("eliminate67", -1f), ("eliminate1458", 0.3f) })
            rig.Moves(name, a =>
            {
                a.Move("body", (0, 0, 0), (0.22f, 34 * side, 58), (0.88f, 150 * side, -560));
                a.Rotate("body", (0, 0), (0.3f, -60 * side), (0.88f, -170));
                a.Scale("body", (0, 1, 1), (0.2f, 1.35f, 1.35f), (0.88f, 1.1f, 1.1f));
            });
        return rig;
    }

    private static PieceRig BigBombs()
    {
        var rig = new PieceRig("Level/Elements/BigBomb2x2", 2, 2);
        // Range counts from 1 to 8, one skin for each number of hits.
        foreach (var hits in Enumerable.Range(1, 8)) rig.Skin($"BigBomb2x2_{hits}", $"bomb-big-{hits}");
        PieceMoves.Stands(rig, a => a.Breathe("base", 2.4f, 2, 0.02f));
        return rig
            .Moves("Bomb_still", a =>
            {
                a.Breathe("base", 2.4f, 2, 0.025f);
                a.Sway("body", 1.2f, 2.4f);
            })
            .Moves("Bomb_hint", a =>
            {
                // A hint breathes faster and deeper than Bomb_still: 1 instead of 2.4 long, and
                // 0.06 instead of 0.025.
                a.Breathe("base", 1, 2, 0.06f);
                a.Glow(1);
            })
            .Moves("bomb", a => a.Scale("root", (0, 0.3f, 0.3f), (0.2f, 1.2f, 1.2f), (0.33f, 0.95f, 0.95f), (0.45f, 1, 1)))
            .Moves("explode", a => PieceMoves.Burst(a, 0.4f))
            .Moves("group", a => PieceMoves.Burst(a, 0.4f))
            .Moves("explode_color", a => a.Sway("body", 3, 0.5f, 4));
    }

    /// <summary>Five clasps; the lid springs up with the last one.</summary>
    private static PieceRig Treasures()
    {
        var rig = new PieceRig("Level/Elements/SkelTreasure", 3, 3).Joint("lid", 150, 150);
        // The last one has a glow of its own behind its lid, which the halo stands for.
        rig.Skin("Waffle1", "treasure-1", All(Named(("glow", 0, 0)), Without("glow")));
        // Stages 2 to 5 take their drawings as they are; only stage 1 needs the edit above, where
        // Named must come before Without so that the glow has a name to be removed by.
        foreach (var hits in Enumerable.Range(2, 4)) rig.Skin($"Waffle{hits}", $"treasure-{hits}");
        PieceMoves.Stands(rig, a =>
        {
            a.Breathe("base", 4, 2, 0.008f);
            a.Sway("lid", 0.5f, 4, 2);
        });
        foreach (var hits in Enumerable.Range(1, 5))
            rig.Moves($"Waffle_broken_{hits}", a =>
            {
                PieceMoves.Shudder(a, 0.5f);
                a.Flash(0.3f);
                a.Move("lid", (0, 0, 0), (0.14f, 0, 26), (0.32f, 0, 0), (0.7f, 0, 0));
                // There is no picture below treasure-1, so Max keeps stage 1 on its own drawing
                // while it shrinks away below. Stage 5 changes to treasure-4 at 0.12, as the lid
                // nears its highest point.
                rig.Change(a, (0, $"treasure-{hits}"), (0.12f, $"treasure-{Math.Max(1, hits - 1)}"));
                if (hits == 1) a.Scale("root", (0, 1, 1), (0.3f, 1.08f, 1.08f), (0.5f, 1.02f, 1.02f), (0.7f, 0.02f, 0.02f));
            });
        return rig.Moves("show", a => PieceMoves.Show(a, 0.8f)).Moves("flying", PieceMoves.Fly);
    }

    /// <summary>The wings are pushed together and the swag is drawn up; once they are narrow they hang at the edges, where no piece is.</summary>
    private static PieceRig Curtains() => Curtain("Level/Elements/SkelCurtain", "curtain-closed", "curtain-open", null);

    /// <summary>It moves as the curtain does.</summary>
    private static PieceRig CurtainShadows() => Curtain("Level/Elements/SkelCurtainShadow", "curtain-closed-shadow", "curtain-open-shadow", Cast);

    /// <summary>
    /// Makes both the curtain and its shadow, so that their times cannot drift apart. The edit is
    /// applied to both drawings, and both rigs pass the same names for like.
    /// </summary>
    private static PieceRig Curtain(string path, string closed, string open, Action<System.Xml.Linq.XElement>? edit)
    {
        // How far the closed drawing is squeezed, in wing width and swag height, at the moment it
        // changes places with the open one.
        const float narrow = 0.16f, low = 0.3f;
        // The wings hang on the outer edges, x 0 and 300, so narrowing pulls them to the sides;
        // the swag hangs from the top, so it is drawn upwards.
        var rig = new PieceRig(path, 3, 3).Joint("wing-left", 0, 40).Joint("wing-right", 300, 40)
            .Joint("swag", 150, 0).Skin("default", closed, edit, like: "curtain-closed").Also(open, edit, like: "curtain-open");
        (string Name, float Turn)[] wings = [("wing-left", 1), ("wing-right", -1)];
        // Gives both wings the same widths and leaves their height at 1.
        void Wings(Movement a, params (float Time, float Width)[] keys)
        {
            foreach (var (wing, _) in wings) a.Scale(wing, [.. keys.Select(key => (key.Time, key.Width, 1f))]);
        }
        // Slants the wings as mirror images, dying away to 0. Times are shares of the length: for
        // 1.533 and 1.6 the first key is at 0.383, with 3.2 on the left and -3.2 on the right. A
        // negative amount starts the other way.
        void Swing(Movement a, float seconds, float much)
        {
            foreach (var (wing, turn) in wings) a.Shear(
                wing,
                (0, 0, 0),
                (seconds * 0.25f, 2 * much * turn, 0),
                (seconds * 0.55f, -1.4f * much * turn, 0),
                (seconds * 0.8f, 0.6f * much * turn, 0),
                (seconds, 0, 0));
        }
        return rig
            .Moves("still_1", a => Swing(a, 4, 0.5f))
            .Moves("still_2", a =>
            {
                rig.Change(a, (0, open));
                Swing(a, 4, 0.8f);
            })
            .Moves("open", a =>
            {
                // The closed drawing is squeezed to its narrowest by 0.69. At 0.7 the open one
                // takes over, and the scales jump to 1.2 and 1.3 in that hundredth, so the jump
                // falls together with the change of picture.
                rig.Change(a, (0, closed), (0.7f, open));
                Wings(a, (0, 1), (0.15f, 1.03f), (0.69f, narrow), (0.7f, 1.2f), (0.95f, 0.9f), (1.2f, 1.06f), (1.533f, 1));
                a.Scale("swag", (0, 1, 1), (0.4f, 1, 1), (0.69f, 1, low), (0.7f, 1, 1.3f), (0.9f, 1, 0.9f), (1.1f, 1, 1));
                Swing(a, 1.533f, 1.6f);
            })
            .Moves("close", a =>
            {
                // The same change backwards: the open drawing widens until 0.24, and the closed
                // one starts narrow at 0.25. All three lines must keep these times.
                rig.Change(a, (0, open), (0.25f, closed));
                Wings(a, (0, 1), (0.24f, 1.2f), (0.25f, narrow), (0.85f, 1.03f), (1.267f, 1));
                a.Scale("swag", (0, 1, 1), (0.24f, 1, 1.3f), (0.25f, 1, low), (0.6f, 1, 1.08f), (0.8f, 1, 1));
                Swing(a, 1.267f, -1.6f);
            })
            .Moves("shank_1", a =>
            {
                Swing(a, 0.6f, 2.4f);
                Wings(a, (0, 1), (0.15f, 0.97f), (0.35f, 1.01f), (0.6f, 1));
            })
            .Moves("shank_2", a =>
            {
                // The open drawing must be set here; shank_1 does without, as closed is the
                // default skin.
                rig.Change(a, (0, open));
                Wings(a, (0, 1), (0.15f, 0.92f), (0.35f, 1.05f), (0.6f, 1));
                Swing(a, 0.6f, 2);
            });
    }

    /// <summary>
    /// Sets the drawing at time 0 in both movements, so the piece does not appear in its default
    /// skin; for the door that would be the closed one.
    /// </summary>
    private static void Shows(PieceRig rig, string drawing, float seconds)
    {
        rig.Moves("show", a =>
        {
            rig.Change(a, (0, drawing));
            PieceMoves.Show(a, seconds);
        }).Moves("flying", a =>
        {
            rig.Change(a, (0, drawing));
            PieceMoves.Fly(a);
        });
    }
}
