/*
 * Builds the rigs for one skeleton that mixes many kinds of board pieces, and for notes,
 * fireworks, tickets and carpet rolls. Each recipe makes a PieceRig of its own, gives it joints
 * and skins, then adds named movements; Pieces.Made runs the recipes in parallel, so they must not
 * share anything they change. Sweets passes its rig on to BubbleMoves, BalloonMoves and SafeMoves,
 * which add to that same rig. A key in a movement starts with its time, followed by the values,
 * and y grows upwards.
 */
using static Velvet.Tools.Skeletons.Shapes;

namespace Velvet.Tools.Skeletons;

public sealed partial class Pieces
{
    /// <summary>Pieces of one skeleton; each kind that lives in a way of its own has a prefix.</summary>
    private static PieceRig Sweets()
    {
        var rig = new PieceRig("Level/Elements/SkelElements")
            .Joint("string", 50, 78).Joint("lid", 50, 24).Joint("colours", 50, 45).Joint("door", 14, 50).Joint("treasure", 54, 70).Joint("leaves", 50, 50)
            .Skin("Cake", "cupcake")
            .Skin("HoneyJar", "honey-jar-row").Skin("HoneyJar1", "honey-jar-row").Skin("HoneyJar2", "honey-jar-column")
            .Skin("Mirror", "mirror")
            .Skin("safe_layer1", "safe-closed").Skin("safe_layer2", "safe-open")
            .Skin("Mushroom_normal", "mushroom").Skin("Mushroom_little", "mushroom-little")
            .Skin("Bubble", "bubble");
        // AddStep_5, for one, uses the name more-moves-5 and gets the digit 5 added as an outline
        // whose middle lies on 67, 47.
        foreach (var moves in Enumerable.Range(1, 9)) rig.Skin($"AddStep_{moves}", $"more-moves-{moves}", Written($"{moves}", 67, 47, 34, "#ffffff"), like: "add-moves");
        // Colours count from 1: Balloon_1 comes from balloon-red, Balloon_7 from balloon-pink.
        Coloured(rig, "Balloon_", "balloon");
        Coloured(rig, "Gift_", "gift");
        Coloured(rig, "WaterPot_", "water-pot");
        // These skins run from clover1_0 to clover7_0. Shapes 2 to 7 count from zero, skip defs
        // and include both ends, so six shapes go into a group named like the joint "leaves"; a
        // drawing with fewer than eight shapes would throw.
        Coloured(rig, "clover", "fish", "_0", Named(("leaves", 2, 7)));

        PieceMoves.Falls(rig);
        foreach (var prefix in new[] { "Cake_", "Mirror_", "Balloon_", "safe_" })
        {
            PieceMoves.Travels(rig, prefix);
            rig.Moves(prefix + "click", PieceMoves.Click);
            // Balloons are left out because BalloonMoves adds Balloon_eliminate itself. Each
            // lambda keeps the prefix of its own round, so Mirror_ gets 0.334 while Cake_ and
            // safe_ get 0.4.
            if (prefix != "Balloon_") rig.Moves(prefix + "eliminate", a => PieceMoves.Burst(a, prefix == "Mirror_" ? 0.334f : 0.4f));
        }

        rig.Moves("Cake_still", PieceMoves.Rest);
        rig.Moves("Cake_show", a => PieceMoves.Show(a, 0.667f));
        rig.Moves("AddStep_show", a => PieceMoves.Show(a, 0.6f));
        rig.Moves("Mirror_still", a =>
        {
            a.Breathe("base", 4, 2, 0.02f);
            a.Sway("colours", 7, 4);
        });
        rig.Moves("Mirror_change", a =>
        {
            a.Spin("colours", 0.6f, 2);
            // It swells until 0.3 and ends at a tenth of its size at 0.6; no later key brings it
            // back.
            a.Scale("root", (0, 1, 1), (0.3f, 1.2f, 1.2f), (0.6f, 0.1f, 0.1f));
            a.Flash(0.6f, 0.8f);
        });
        BubbleMoves(rig);
        BalloonMoves(rig);
        SafeMoves(rig);
        return rig;
    }

    private static void BubbleMoves(PieceRig rig) => rig.Moves("bubble_encase", a =>
    {
        a.Scale("root", (0, 0.8f, 0.8f), (0.12f, 1.18f, 0.9f), (0.26f, 0.92f, 1.1f), (0.4f, 1, 1));
        a.Flash(0.3f);
    });

    private static void BalloonMoves(PieceRig rig)
    {
        rig.Moves("Balloon_still", a =>
        {
            a.Sway("base", 4, 3.2f);
            // The path goes right, back, left and back, higher at both sides. It ends where it
            // began, at the same 3.2 that the sways are given, so a repeat does not jump.
            a.Move("base", (0, 0, 0), (0.8f, 2, 5), (1.6f, 0, 0), (2.4f, -2, 5), (3.2f, 0, 0));
            a.Sway("string", 12, 3.2f, 2, 0.25f);
        });
        rig.Moves("Balloon_fly_up", a =>
        {
            a.Step(0, 1, PieceMoves.Rise);
            a.Scale("base", (0, 1, 1), (0.12f, 0.92f, 1.1f), (0.35f, 1.04f, 0.96f), (0.5f, 1, 1));
            a.Sway("string", 16, 0.5f);
        });
        rig.Moves("Balloon_eliminate", a => PieceMoves.Burst(a, 0.334f));
        rig.Moves("Balloon_generate", a => a.Scale("base", (0, 0.1f, 0.1f), (0.2f, 1.2f, 1.2f), (0.32f, 0.94f, 0.94f), (0.45f, 1, 1)));
        rig.Moves("Balloon_away", a =>
        {
            // A dip of 14 comes before the climb to 260, where the balloon stays: this movement
            // has no way back.
            a.Move("root", (0, 0, 0), (0.2f, 0, -14), (0.95f, 0, 260));
            a.Scale("base", (0, 1, 1), (0.2f, 1.1f, 0.9f), (0.4f, 0.94f, 1.08f), (0.95f, 0.9f, 0.9f));
            a.Sway("string", 18, 0.95f, 2);
        });
        rig.Moves("Balloon_show", a => PieceMoves.Show(a, 0.967f));
        rig.Moves("Balloon_flying", a =>
        {
            PieceMoves.Fly(a);
            a.Sway("string", 20, 0.9f);
        });
    }

    /// <summary>It opens and shuts with every move.</summary>
    private static void SafeMoves(PieceRig rig)
    {
        rig.Moves("safe_still", a =>
        {
            a.Breathe("base", 4, 2, 0.015f);
            a.Breathe("treasure", 4, 3, 0.05f);
        });
        rig.Moves("safe_open", a =>
        {
            a.Squash("base", 0, 0.08f, 0.5f);
            rig.Change(a, (0, "safe-closed"), (0.16f, "safe-open"));
            // The treasure's first key sits at 0.16, the moment the open drawing comes in, so it
            // pops out of the door as it appears. Move both times together.
            a.Scale("treasure", (0.16f, 0.3f, 0.3f), (0.32f, 1.18f, 1.18f), (0.5f, 1, 1));
        });
        rig.Moves("safe_close", a =>
        {
            a.Squash("base", 0.08f, 0.08f, 0.4f);
            rig.Change(a, (0, "safe-open"), (0.16f, "safe-closed"));
        });
        rig.Moves("safe_nothing", a => PieceMoves.Shudder(a, 0.4f));
        rig.Moves("safe_show", a => PieceMoves.Show(a, 0.833f));
    }

    /// <summary>They nod to a beat that nobody hears.</summary>
    private static PieceRig Notes() => new PieceRig("Level/Elements/SkelChandelier")
        .Skin("default", "note-eighth").Skin("note_1", "note-sixteenth").Skin("note_2", "note-eighth").Skin("note_3", "note-clef")
        .Moves(rig => PieceMoves.Falls(rig, Nod))
        .Moves("show", a => PieceMoves.Show(a, 0.5f))
        .Moves("flying", PieceMoves.Fly);

    private static void Nod(Movement a)
    {
        // Two full nods fill the first two seconds; the key at 3.4 only holds the rest, so that a
        // repeat pauses before it nods again.
        a.Rotate("base", (0, 0), (0.25f, 6), (0.5f, 0), (0.75f, -6), (1, 0), (1.25f, 6), (1.5f, 0), (1.75f, -6), (2, 0), (3.4f, 0));
        // The squash peaks at 0.25, 0.75 and 1.25, together with the leans at those times.
        a.Scale("base", (0, 1, 1), (0.25f, 1.03f, 0.96f), (0.5f, 1, 1), (0.75f, 1.03f, 0.96f), (1, 1, 1), (1.25f, 1.03f, 0.96f), (1.5f, 1, 1), (3.4f, 1, 1));
    }

    /// <summary>Three rockets, each of which is lit by a hit.</summary>
    private static PieceRig Fireworks()
    {
        var rig = new PieceRig("Level/Elements/SkelCandle").Joint("rocket-1", 20, 62).Joint("rocket-2", 50, 66).Joint("rocket-3", 80, 62);
        // The drawings count the other way: candlelabra_0 shows firework-3 and candlelabra_3 shows
        // firework-0.
        foreach (var lit in Enumerable.Range(0, 4)) rig.Skin($"candlelabra_{lit}", $"firework-{3 - lit}");
        rig.Moves(it => PieceMoves.Falls(it, a =>
        {
            a.Breathe("base", 3, 2, 0.015f);
            foreach (var rocket in Enumerable.Range(1, 3)) a.Sway($"rocket-{rocket}", 2.5f, 3, 3, rocket / 3f);
        }));
        // A hit may light several rockets at once, so there is a movement for each rise in the
        // count: 0 to 1, 2 or 3, 1 to 2 or 3, and 2 to 3, six in all.
        foreach (var before in Enumerable.Range(0, 3))
            foreach (var after in Enumerable.Range(before + 1, 3 - before))
                rig.Moves($"break_{before}_{after}", a =>
                {
                    PieceMoves.Shudder(a, 0.5f);
                    a.Squash("base", 0, 0.1f, 0.4f);
                    // For break_0_2 this changes firework-3 to firework-1 at 0.14, and the loop
                    // below shakes rockets 1 and 2, the newly lit ones.
                    rig.Change(a, (0, $"firework-{3 - before}"), (0.14f, $"firework-{3 - after}"));
                    for (var rocket = before + 1; rocket <= after; rocket++) a.Sway($"rocket-{rocket}", 5, 1.2f, 8);
                    a.Glow(1.2f);
                });
        return rig.Moves("show", a => PieceMoves.Show(a, 0.967f)).Moves("flying", PieceMoves.Fly);
    }

    private static PieceRig Tickets() => new PieceRig("Level/Elements/SkelTrainTicket").Shown("train-ticket").Moves(PieceMoves.Falls).Moves("flying", PieceMoves.Fly);

    private static PieceRig CarpetRolls() => new PieceRig("Level/Elements/SkelRedCarpetRolls").Shown("red-carpet-roll")
        .Moves(rig => PieceMoves.Falls(rig, PieceMoves.Rest, a =>
        {
            a.Squash("base", 0, 0.2f, 0.3f);
            // The roll keeps its full width at 0.5 while its height falls to a fifth, then shrinks
            // to almost nothing at 0.62. The key at 1.1 holds it there, so it does not grow back
            // before the end.
            a.Scale("root", (0, 1, 1), (0.3f, 1.1f, 1.1f), (0.5f, 1, 0.2f), (0.62f, 0.02f, 0.02f), (1.1f, 0.02f, 0.02f));
            a.Flash(0.3f);
        }));
}
