/*
 * Builds the rig of a train carriage, once for the head and once for the tail, as Vehicles.Make
 * asks. Carriage lists five facings, gives each its own set of movements named kind_facing, and
 * adds a go movement for each turn from one facing to another. Face puts drawing, lean and
 * couplings in place before a movement adds its own keys; Couple, Roll and Puff are shared between
 * them.
 */
using static Velvet.Tools.Skeletons.Shapes;

namespace Velvet.Tools.Skeletons;

public sealed partial class Vehicles
{
    /// <summary>How a carriage looks on its way to the right ("ce"), up, down or aslant: its drawing, how it leans, and where its couplings are.</summary>
    private readonly record struct Facing(string Drawing, float Lean, (float X, float Y) Back, (float X, float Y) Front);

    /// <summary>The view does not play the rolling movements, but sets them to the way that the train has gone: a whole movement is half a cell.</summary>
    private static PieceRig Carriage(string part, string side, string up, string down)
    {
        var rig = new PieceRig("Level/Elements/SkelTrainCarriage" + part).Joint("smoke", 74, 14).Skin("default", side, Mirrored);
        // The tail passes one drawing for both up and down, and Distinct keeps it from being added
        // twice.
        foreach (var end in new[] { up, down }.Distinct()) rig.Also(end);
        // Couplings are in hundredths of the drawing, with y counted downwards. The side drawing
        // serves three facings by leaning; up and down have drawings of their own and need no
        // lean.
        var facings = new Dictionary<string, Facing>
        {
            ["ce"] = new(side, 0, (8, 78), (92, 78)),
            ["45up"] = new(side, 26, (14, 88), (86, 60)),
            ["45down"] = new(side, -26, (14, 60), (86, 88)),
            ["up"] = new(up, 0, (50, 94), (50, 14)),
            ["down"] = new(down, 0, (50, 10), (50, 92)),
        };
        rig.Also(made =>
        {
            // Both couplings hang from the root, so neither the lean of "body" nor the bumps of
            // "base" carry them along. They start at 50, 50, the point that Couple measures from.
            made.Bone("joint", "root", 50, 50);
            made.Bone("joint-head", "root", 50, 50);
        });

        foreach (var (name, facing) in facings)
        {
            void Move(string kind, Action<Movement> fill) => rig.Moves($"{kind}_{name}", a =>
            {
                Face(a, rig, facing);
                fill(a);
            });
            Move("still", a =>
            {
                a.Breathe("base", 3, 2, 0.012f);
                Puff(a, 3);
            });
            Move("go", Roll);
            Move("click", a => a.Hop("base", 12, 0.667f, 2));
            Move("collect", a =>
            {
                a.Scale("base", (0, 1, 1), (0.12f, 1.12f, 0.86f), (0.3f, 0.92f, 1.12f), (0.667f, 1, 1));
                a.Flash(0.4f);
                Puff(a, 0.667f);
            });
            Move("shake", a => a.Move("base", (0, 0, 0), (0.08f, 0, 4), (0.16f, 0, 0), (0.24f, 0, 4), (0.32f, 0, 0)));
            Move("stop", a => a.Scale("base", (0, 1, 1), (0.12f, 0.9f, 1.06f), (0.3f, 1.05f, 0.97f), (0.533f, 1, 1)));
            Move("hinder", a => a.Scale("base", (0, 1, 1), (0.1f, 0.84f, 1.1f), (0.25f, 1.08f, 0.95f), (0.4f, 0.98f, 1.02f), (0.533f, 1, 1)));
            Move("broken", a => PieceMoves.Burst(a, 0.28f));
            foreach (var (next, then) in facings)
                if (next != name)
                    rig.Moves($"go_{name}_{next}", a =>
                    {
                        // The drawing changes at 0.25, halfway through the turn. Face is not used
                        // here, since it would hold the first facing: go_ce_45up has to lean from
                        // 0 to 26 by 0.5.
                        rig.Change(a, (0, facing.Drawing), (0.25f, then.Drawing));
                        a.Rotate("body", (0, facing.Lean), (0.5f, then.Lean));
                        Couple(a, facing, then);
                        Roll(a);
                    });
        }
        return rig.Moves("still", a => Face(a, rig, facings["ce"])).Moves("show", a => PieceMoves.Show(a, 0.3f)).Moves("flying", PieceMoves.Fly);
    }

    private static void Face(Movement a, PieceRig rig, Facing facing)
    {
        rig.Change(a, (0, facing.Drawing));
        // Two equal keys hold the lean; a facing without one needs no keys.
        if (facing.Lean != 0) a.Rotate("body", (0, facing.Lean), (0.28f, facing.Lean));
        Couple(a, facing, facing);
    }

    private static void Couple(Movement a, Facing from, Facing to)
    {
        const float unit = PieceDrawing.Cell / 100;
        // Drawing y is flipped to skeleton y. A back coupling at 8, 78 lies 42 units left of the
        // centre and 28 below it, so the offsets are -42 and -28 times unit.
        a.Move("joint", (0, (from.Back.X - 50) * unit, (50 - from.Back.Y) * unit), (0.5f, (to.Back.X - 50) * unit, (50 - to.Back.Y) * unit));
        a.Move("joint-head", (0, (from.Front.X - 50) * unit, (50 - from.Front.Y) * unit), (0.5f, (to.Front.X - 50) * unit, (50 - to.Front.Y) * unit));
    }

    private static void Roll(Movement a)
    {
        // Two bumps that begin and end at 0, so that one half cell joins the next.
        a.Move("base", (0, 0, 0), (0.125f, 0, 5), (0.25f, 0, 0), (0.375f, 0, 5), (0.5f, 0, 0));
        Puff(a, 0.5f);
    }

    private static void Puff(Movement a, float seconds)
    {
        a.Scale("smoke", (0, 0.5f, 0.5f), (seconds * 0.7f, 1.25f, 1.25f), (seconds, 1.4f, 1.4f));
        // Smoke drifts back and up, as the carriage heads right.
        a.Move("smoke", (0, 0, 0), (seconds, -16, 22));
    }
}
