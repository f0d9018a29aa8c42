/*
 * Builds rigs for crates, cheeses, mice, stones, statues, lamps, clocks, telephones, bulbs, walls,
 * portals and exits, which Make hands to Pieces.Made. A factory method ties skin names to
 * drawings, sets joints where a part must move apart from the rest, and registers movements under
 * the names they are played by. Crates, stones and statues take their hits through Breaks, which
 * changes the picture or, given none, shrinks the piece away. A number in the name of a hit is the
 * stage before the blow, so the picture after it has a lower number. Movement lambdas capture
 * their rig, because Change and Called look up drawings in it.
 */
using static Velvet.Tools.Skeletons.Shapes;

namespace Velvet.Tools.Skeletons;

public sealed partial class Blocks
{
    /// <summary>Old crates, some with a vase.</summary>
    private static PieceRig Crates()
    {
        var rig = new PieceRig("Level/Elements/SkelAntique")
            .Skin("antiquebox_1_has", "antique-box-1").Skin("antiquebox_1_none", "antique-box-1-empty").Skin("antique", "antique");
        // Range takes a start and a count, so this gives stages 2 to 5. Stage 1 stands apart
        // above, as it comes with and without the vase.
        foreach (var hits in Enumerable.Range(2, 4)) rig.Skin($"antiquebox_{hits}", $"antique-box-{hits}");
        PieceMoves.Stands(rig, Settle);
        // The blow from stage 2 needs two movements, since the box it leaves may hold a vase or be
        // empty.
        foreach (var (end, after) in new[]
        {
            ("has", "antique-box-1"),
            ("none", "antique-box-1-empty"),
        }) Breaks(rig, $"antiquebox_broken_2_{end}", "antique-box-2", after, 0.633f);
        // Stages 3, 4 and 5: antiquebox_broken_3 goes from antique-box-3 to antique-box-2. Stage 2
        // is left out here, because the loop above has made it.
        foreach (var hits in Enumerable.Range(3, 3)) Breaks(rig, $"antiquebox_broken_{hits}", $"antique-box-{hits}", $"antique-box-{hits - 1}", 0.633f);
        // The last blow names no drawing, so one movement serves both skins of stage 1.
        rig.Moves("antiquebox_broken_1", a => PieceMoves.Burst(a, 0.633f)).Moves("antiquebox_click", PieceMoves.Click).Moves("antiquebox_show", a =>
        {
            // The vase is put up at time 0, before Show, so that it appears and not a box.
            rig.Change(a, (0, "antique"));
            PieceMoves.Show(a, 0.833f);
        });
        return rig;
    }

    /// <summary>A mouse peeps out where one lives.</summary>
    private static PieceRig Cheeses()
    {
        // The mouse has its own joint near the foot of the drawing, so it can duck while the box
        // stands still.
        var rig = new PieceRig("Level/Elements/SkelMiceBox").Joint("mouse", 50, 86);
        foreach (var hits in Enumerable.Range(1, 4)) rig.Skin($"MiceBox_{hits}_has", $"mice-box-{hits}").Skin($"MiceBox_{hits}_none", $"mice-box-{hits}-empty");
        // The mouse ducks to 0.72 of its height from 0.5 to 1.1, overshoots a little and rests.
        // The first and last keys are equal, so a repeat joins without a jump.
        PieceMoves.Stands(rig, a => a.Scale("mouse", (0, 1, 1), (0.3f, 1, 1), (0.5f, 1, 0.72f), (1.1f, 1, 0.72f), (1.3f, 1.02f, 1.05f), (1.5f, 1, 1), (2.6f, 1, 1)));
        // The loop variable is new in each round, so a lambda keeps its own count even if it runs
        // later.
        foreach (var hits in Enumerable.Range(1, 4))
            rig.Moves($"MiceBox_broken_{hits}", a =>
            {
                PieceMoves.Shudder(a, 0.5f);
                a.Flash(0.28f);
                // Stage 1 has no lower picture to change to, so the whole rig shrinks to 0.02 and
                // is held there until the end. The other stages put the next lower box in the body
                // slot at 0.12; for 3 that is mice-box-2.
                if (hits == 1) a.Scale("root", (0, 1, 1), (0.1f, 0.92f, 0.92f), (0.24f, 1.14f, 1.14f), (0.45f, 0.02f, 0.02f), (0.833f, 0.02f, 0.02f));
                else a.Show("body", (0.12f, rig.Called($"mice-box-{hits - 1}")));
                // The mouse stays at half height from 0.1 to 0.5, while the box shakes and
                // changes, and is up again at 0.833.
                a.Scale("mouse", (0, 1, 1), (0.1f, 1, 0.5f), (0.5f, 1, 0.5f), (0.833f, 1, 1));
            });
        rig.Moves("MiceBox_click", a =>
        {
            a.Squash("base", 0, 0.1f, 0.4f);
            a.Scale("mouse", (0, 1, 1), (0.12f, 1.05f, 0.6f), (0.3f, 1, 1.08f), (0.5f, 1, 1));
        });
        // The factor sets where the mouse starts: at 30 for l, at -30 for r, and in the middle for
        // u and d. It slides home by 0.3, so it seems to lag behind its box.
        foreach (var (side, x) in new[] { ("u", 0), ("d", 0), ("l", 1), ("r", -1) })
            rig.Moves("MiceBox_move_" + side, a =>
            {
                a.Squash("base", 0.1f, 0.09f, 0.5f);
                a.Move("mouse", (0, x * 30, 0), (0.3f, 0, 0), (0.7f, 0, 0));
                a.Scale("mouse", (0, 1, 0.2f), (0.3f, 1, 1.08f), (0.5f, 1, 0.96f), (0.7f, 1, 1));
            });
        return rig;
    }

    /// <summary>The mouse itself, on its way from one cheese to the next and to its goal.</summary>
    private static PieceRig Mice()
    {
        var rig = new PieceRig("Level/Collections/Mice").Shown("mouse").Moves(PieceMoves.Stands)
            .Moves("mice_show", a => PieceMoves.Show(a, 0.633f)).Moves("mice_arrived", a => a.Squash("base", 0, 0.18f, 0.5f)).Moves("flying", PieceMoves.Fly);
        // The turn is a lean held through the step, and the body rocks 6 to either side of it: l
        // goes 8, 14, 8, 2, 8. It begins and ends at the same lean, so steps in one direction can
        // follow each other smoothly.
        foreach (var (side, turn) in new[] { ("u", 0), ("d", 0), ("l", 8), ("r", -8) })
            rig.Moves("move_" + side, a =>
            {
                // The hop lasts 0.36, as long as the rocking below; change both together.
                a.Hop("base", 16, 0.36f, 2);
                a.Rotate("body", (0, turn), (0.09f, turn + 6), (0.18f, turn), (0.27f, turn - 6), (0.36f, turn));
            });
        return rig;
    }

    /// <summary>
    /// Two stages with one change between them: Stone_broken_2 puts up stone-1 at 0.11, when Breaks
    /// has already begun its flash.
    /// </summary>
    private static PieceRig Stones()
    {
        var rig = new PieceRig("Level/Elements/SkelStone").Skin("Stone_1", "stone-1").Skin("Stone_2", "stone-2");
        PieceMoves.Stands(rig, Settle);
        Breaks(rig, "Stone_broken_2", "stone-2", "stone-1", 0.5f);
        return rig;
    }

    private static PieceRig Statues()
    {
        // There are no named skins here. The rig starts as statue-3, and the other drawings are
        // added so that Change can call them up, which makes the movement choose the stage.
        var rig = new PieceRig("Level/Elements/SkelStatue").Shown("statue-3").Also("statue-2").Also("statue-1");
        foreach (var hits in Enumerable.Range(1, 3))
        {
            rig.Moves($"still_{hits}", a =>
            {
                rig.Change(a, (0, $"statue-{hits}"));
                Settle(a);
            });
            // A strike can take several stages at once, so there is one movement for each lower
            // stage: 1 + 2 + 3 = 6 in all. For example, strike_3_1 goes from statue-3 to statue-1,
            // and strike_2_0 passes null, so that Breaks shrinks the statue away.
            foreach (var after in Enumerable.Range(0, hits)) Breaks(rig, $"strike_{hits}_{after}", $"statue-{hits}", after == 0 ? null : $"statue-{after}", 0.6f);
        }
        // The movements without a number put statue-1 up themselves where the picture matters,
        // because the rig would otherwise show statue-3.
        rig.Moves("still", a =>
        {
            rig.Change(a, (0, "statue-1"));
            Settle(a);
        }).Moves("affected", a => a.Squash("base", 0, 0.04f)).Moves("shake", a => a.Sway("body", 4, 0.4f, 4)).Moves("eliminate", a => PieceMoves.Burst(a, 0.334f));
        rig.Moves("show", a =>
        {
            rig.Change(a, (0, "statue-1"));
            PieceMoves.Show(a, 0.8f);
        }).Moves("flying", a =>
        {
            rig.Change(a, (0, "statue-1"));
            PieceMoves.Fly(a);
        });
        return rig;
    }

    private static PieceRig Lamps()
    {
        // Skins and drawings count in opposite directions: lamp_1 wears lamp-2, and lamp_2 wears
        // lamp-1.
        var rig = new PieceRig("Level/Elements/SkelLamp").Joint("light", 50, 50).Joint("shade", 50, 40)
            .Joint("cord", 71, 62).Skin("lamp_1", "lamp-2").Skin("lamp_2", "lamp-1");
        // The cord and the light both take 3, so they come to rest together at the end.
        PieceMoves.Stands(rig, a =>
        {
            a.Sway("cord", 9, 3, 2);
            a.Breathe("light", 3, 2, 0.06f);
        }, a => PieceMoves.Burst(a, 0.6f));
        return rig.Moves("flying", PieceMoves.Fly).Moves("strike", a =>
        {
            a.Move("cord", (0, 0, 0), (0.12f, 0, -12), (0.26f, 0, 3), (0.4f, 0, 0));
            a.Sway("cord", 14, 1, 3);
            a.Squash("base", 0.2f, 0.1f, 0.5f);
            // Flickers from the drawing of skin lamp_1 to that of lamp_2: on at 0.2, back at 0.27,
            // on for good at 0.34. The light below has its first key at 0.2 for the same reason.
            rig.Change(a, (0, "lamp-2"), (0.2f, "lamp-1"), (0.27f, "lamp-2"), (0.34f, "lamp-1"));
            a.Scale("light", (0.2f, 0.4f, 0.4f), (0.45f, 1.3f, 1.3f), (0.7f, 1, 1), (1, 1, 1));
        });
    }

    /// <summary>Two hits within two moves.</summary>
    private static PieceRig CuckooClocks()
    {
        // Both hands share one joint position, the middle of the dial, so they turn about the same
        // point.
        var rig = new PieceRig("Level/Elements/SkelCuckooClock")
            .Joint("pendulum", 50, 66).Joint("cuckoo", 50, 40).Joint("doors", 50, 32).Joint("hand-minute", 50, 60.5f).Joint("hand-hour", 50, 60.5f)
            .Skin("close_2", "cuckoo-clock-2").Skin("open_1", "cuckoo-clock-1");
        PieceMoves.Stands(rig, a => Tick(a, 4), a => PieceMoves.Burst(a, 0.5f));
        Shows(rig, 0.7f);
        return rig
            .Moves("open", a =>
            {
                a.Squash("base", 0, 0.08f, 0.4f);
                // The open picture comes at 0.2. Until then the cuckoo is kept small and low;
                // after that it springs out at 0.34, 0.66 and 0.98, and its Move and Scale keys
                // must keep the same times.
                rig.Change(a, (0, "cuckoo-clock-2"), (0.2f, "cuckoo-clock-1"));
                a.Move("cuckoo", (0, 0, -6), (0.2f, 0, -6), (0.34f, 0, 12), (0.5f, 0, 0), (0.66f, 0, 12), (0.82f, 0, 0), (0.98f, 0, 12), (1.14f, 0, 0), (1.333f, 0, 0));
                a.Scale(
                    "cuckoo",
                    (0, 0.3f, 0.3f),
                    (0.2f, 0.3f, 0.3f),
                    (0.34f, 1.3f, 1.3f),
                    (0.5f, 1, 1),
                    (0.66f, 1.25f, 1.25f),
                    (0.82f, 1, 1),
                    (0.98f, 1.25f, 1.25f),
                    (1.14f, 1, 1),
                    (1.333f, 1, 1));
            })
            .Moves("close", a =>
            {
                // Runs the other way: the cuckoo has shrunk to 0.2 by 0.35, just when the closed
                // picture replaces the open one.
                rig.Change(a, (0, "cuckoo-clock-1"), (0.35f, "cuckoo-clock-2"));
                a.Scale("cuckoo", (0, 1, 1), (0.1f, 1.15f, 1.15f), (0.35f, 0.2f, 0.2f));
                a.Squash("base", 0.33f, 0.08f, 0.4f);
            });
    }

    /// <summary>
    /// Expects whole seconds: the casts drop a fraction, so the keys of the minute hand would end
    /// before the given time.
    /// </summary>
    private static void Tick(Movement a, float seconds)
    {
        a.Sway("pendulum", 14, seconds, (int)seconds);
        // One key each half second. Halving i as an integer makes pairs, so the hand rests for
        // half a second and then moves 6 degrees, a sixtieth of a circle. With 4 there are nine
        // keys: 0, 0, -6, -6, -12, -12, -18, -18 and then 0, which brings the hand back for the
        // next round.
        a.Rotate("hand-minute", [.. Enumerable.Range(0, 2 * (int)seconds + 1).Select(i => (i * 0.5f, i == 2 * (int)seconds ? 0 : -6f * (i / 2)))]);
        a.Breathe("cuckoo", seconds, 3, 0.05f);
    }

    /// <summary>Only one of them rings at a time.</summary>
    private static PieceRig Telephones()
    {
        var rig = new PieceRig("Level/Elements/SkelTelephone").Joint("dial", 50, 62).Joint("handset", 50, 24).Shown("telephone").Also("telephone-ringing");
        PieceMoves.Stands(rig, PieceMoves.Rest, a => PieceMoves.Burst(a, 0.533f));
        Shows(rig, 0.8f);
        return rig
            .Moves("still_1", PieceMoves.Rest)
            .Moves("still_2", a =>
            {
                rig.Change(a, (0, "telephone-ringing"));
                // Rings for one second and pauses until 1.6: 21 keys, 0.05 apart, switch between 5
                // and -5, with 0 at both ends. The body does the same below at half the pace and 2
                // degrees.
                a.Rotate("handset", [.. Enumerable.Range(0, 21).Select(i => (i * 0.05f, i is 0 or 20 ? 0 : i % 2 == 0 ? 5f : -5f)), (1.6f, 0)]);
                a.Move("handset", (0, 0, 0), (0.1f, 0, 9), (0.9f, 0, 9), (1, 0, 0), (1.6f, 0, 0));
                a.Rotate("body", [.. Enumerable.Range(0, 11).Select(i => (i * 0.1f, i is 0 or 10 ? 0 : i % 2 == 0 ? 2f : -2f)), (1.6f, 0)]);
            })
            .Moves("strike_1", a =>
            {
                // The blow that sets it ringing: the handset jumps to 24 at 0.2, and the ringing
                // picture follows at 0.25.
                rig.Change(a, (0, "telephone"), (0.25f, "telephone-ringing"));
                a.Move("handset", (0, 0, 0), (0.2f, 0, 24), (0.4f, 0, 0));
                a.Squash("base", 0, 0.12f, 0.4f);
            })
            .Moves("strike_2", a =>
            {
                // The blow that quiets it: the handset starts raised, drops below its place and
                // settles.
                rig.Change(a, (0, "telephone-ringing"), (0.12f, "telephone"));
                a.Move("handset", (0, 0, 6), (0.15f, 0, -3), (0.3f, 0, 0));
                a.Squash("base", 0.1f, 0.1f, 0.35f);
            })
            .Moves("eliminate_collect", a => PieceMoves.Burst(a, 0.533f))
            .Moves("arrived", a => a.Squash("base", 0, 0.18f, 0.5f));
    }

    private static PieceRig Bulbs()
    {
        var rig = new PieceRig("Level/Elements/Lampe").Joint("wire", 50, 44).Skin("default", "bulb").Skin("Lampe_on", "bulb-on");
        PieceMoves.Stands(rig, a =>
        {
            // The last two digits are the opacity. The wire flickers twice, at 1.05 and 1.16, and
            // then burns steadily until 3, the length of the breathing below.
            a.Tint("wire", (0, "FFFFFFFF"), (1, "FFFFFFFF"), (1.05f, "FFFFFF55"), (1.1f, "FFFFFFFF"), (1.16f, "FFFFFF88"), (1.25f, "FFFFFFFF"), (3, "FFFFFFFF"));
            a.Breathe("base", 3, 2, 0.015f);
        });
        return rig;
    }

    /// <summary>Lie on the joint of two cells.</summary>
    private static PieceRig Walls() => new PieceRig("Level/Elements/BarrierWall")
        .Skin("BarrierWall_1", "border-1").Skin("BarrierWall_2", "border-2").Skin("BarrierWall_steady", "border-steady")
        .Moves("still", a => a.Scale("body", (0, 1, 1), (0.1f, 1, 1)))
        .Moves("hit", PieceMoves.Hit)
        .Moves("break", a =>
        {
            // Swells more in height than in width, then collapses to a thin strip, 0.3 wide and
            // 0.05 high.
            a.Scale("root", (0, 1, 1), (0.1f, 1.12f, 1.3f), (0.3f, 0.3f, 0.05f));
            a.Flash(0.3f);
        });

    /// <summary>Hoops on the edge of a cell: pieces fall into the lower ones and out of the upper ones.</summary>
    private static PieceRig Portals()
    {
        // Holds both halves of a portal in one rig with all their parts hidden; a still movement
        // shows the three parts of its half.
        var rig = new PieceRig("Level/OutElements/Teleporters") { IsFlat = true }.Joint("hoop", 50, 92)
            .Joint("chevron", 50, 88)
            .Joint("hoop-out", 50, 8)
            .Joint("chevron-out", 50, 12)
            .Joint("body-out", 50, 50)
            .Hidden("body-out", "body", "hoop", "chevron", "hoop-out", "chevron-out");
        foreach (var pair in Enumerable.Range(1, 3))
        {
            rig.Skin($"portal_{pair}", $"teleporter-in-{pair}");
            // Adds to the skin begun on the line above. Outward renames the parts, so that both
            // drawings fit in one skin without sharing names.
            rig.Skin($"portal_{pair}", $"teleporter-out-{pair}", Outward);
        }
        foreach (var (name, end, shown) in new[] { ("still_bth", "", "body"), ("still_top", "-out", "body-out") })
            rig.Moves(name, a =>
            {
                a.Show(shown, (0, shown));
                a.Show("hoop" + end, (0, "hoop" + end));
                a.Show("chevron" + end, (0, "chevron" + end));
                a.Sway("hoop" + end, 2.5f, 2.4f);
                // Two rounds of 1.2 fill the 2.4 of the swaying hoop.
                a.Move("chevron" + end, (0, 0, 4), (0.6f, 0, -7), (1.2f, 0, 4), (1.8f, 0, -7), (2.4f, 0, 4));
            });
        return rig;
    }

    /// <summary>
    /// Gives the parts of an outgoing drawing the names that the rig's "-out" joints expect.
    /// </summary>
    private static void Outward(System.Xml.Linq.XElement root)
    {
        // The list is completed before an id is changed, so the query does not read a tree that is
        // being edited. Elements without an id give null, match neither name and are passed over.
        foreach (var group in root.Descendants().Where(group => (string?)group.Attribute("id") is "hoop" or "chevron").ToList())
            group.SetAttributeValue("id", group.Attribute("id")!.Value + "-out");
        // Named returns an edit, which is applied to the root at once.
        Named(("body-out", 0, 0))(root);
    }

    /// <summary>
    /// The arrow dips by 10, is back at 0.8 and rests for as long again.
    /// </summary>
    private static PieceRig Exits() => new PieceRig("Level/OutElements/ArrowDown") { IsFlat = true }.Shown("exit")
        .Moves("still", a => a.Move("body", (0, 0, 0), (0.4f, 0, -10), (0.8f, 0, 0), (1.6f, 0, 0)));
}
