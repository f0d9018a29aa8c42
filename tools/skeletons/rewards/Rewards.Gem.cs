/*
 * Builds the gem's rig, whose turning is an illusion on a flat drawing: bones stand at the corners
 * of girdle and table, placed on ellipses by AngleOf, X, GirdleY and TableY. Facet spans meshes
 * between those bones, and Travel moves the bones by one facet's width while Lit recolours the
 * facets for their new angles. Each corner but the last ends where its neighbour began, so a
 * repeat shows no seam. Angle 0 faces the viewer and negative angles lie to the left.
 */
namespace Velvet.Tools.Skeletons;

public sealed partial class Rewards
{
    private const int Sides = 8;
    private const float Girdle = 92;
    /// <summary>
    /// Half the width of the "table" drawing, which spans x 74 to 186 around 130; change both
    /// together.
    /// </summary>
    private const float Table = 56;

    /// <summary>A cut stone whose facets travel round it; after one facet's width it looks as it did before.</summary>
    private static Rig Gem(string path, Drawing parts)
    {
        var rig = new Rig(path, 130, 130, 260, 260);
        rig.Bone("root", null, 130, 130);
        rig.Bone("body", "root", 130, 130);
        rig.Bone("tip", "body", 130, 222);
        rig.Bone("top", "body", 130, 72);
        for (var i = 0; i <= Facets; i++)
        {
            var angle = AngleOf(i);
            rig.Bone($"girdle{i}", "body", 130 + X(Girdle, angle), GirdleY(angle));
            rig.Bone($"table{i}", "body", 130 + X(Table, angle), TableY(angle));
        }

        // A convex stone needs no hidden side: what faces away is drawn first and covered by what faces us.
        foreach (var i in Enumerable.Range(0, Facets).OrderByDescending(i => MathF.Abs(AngleOf(i + 0.5f))))
        {
            Facet(rig, parts["facet"], $"below{i}", $"girdle{i}", $"girdle{i + 1}", "tip", "tip");
            Facet(rig, parts["facet"], $"above{i}", $"table{i}", $"table{i + 1}", $"girdle{i + 1}", $"girdle{i}");
        }

        rig.Slot("table", "top");
        rig.Skin().Region("table", parts["table"]);
        rig.Slot("glint", "top", blend: "additive");
        rig.Skin().Region("glint", parts["glint"]);

        rig.Animation("still", a => Travel(a, 1.2f));
        rig.Animation("turn", a => Travel(a, 0.5f));
        rig.Animation("show", a =>
        {
            Travel(a, 0.8f);
            Appear(a);
        });
        return rig;
    }

    /// <summary>
    /// Four facets fill the front half and two more cover its edges while the stone travels: the
    /// corners reach from -157.5 to 112.5 degrees at the start and from -112.5 to 157.5 at the end.
    /// </summary>
    private const int Facets = Sides / 2 + 2;

    /// <summary>
    /// Corner i in radians, 45 degrees apart: i = 3 gives -22.5 degrees, and 3.5, the middle of
    /// facet 3, gives 0.
    /// </summary>
    private static float AngleOf(float i) => (i - Facets / 2f) * MathF.Tau / Sides - MathF.PI / Sides;

    private static float X(float radius, float angle) => radius * MathF.Sin(angle);

    private static float GirdleY(float angle) => 96 + 14 * MathF.Cos(angle);

    private static float TableY(float angle) => 70 + 9 * MathF.Cos(angle);

    private static void Facet(Rig rig, Part part, string slot, params string[] corners)
    {
        rig.Slot(slot, "body", color: Lit(slot, 0));
        // Ties each corner to one bone with full weight and no offset, so the mesh follows the
        // bones. They must exist before this call, as IndexOf looks them up; "tip" given twice
        // folds the four corners into a triangle.
        var vertices = corners.SelectMany(bone => new float[] { 1, rig.IndexOf(bone), 0, 0, 1 });
        rig.Parts.Add(part);
        rig.Skin().Add(slot, null, new()
        {
            ["type"] = "mesh",
            ["path"] = part.Name,
            ["uvs"] = Rig.Numbers([0.1f, 0.1f, 0.9f, 0.1f, 0.9f, 0.9f, 0.1f, 0.9f]),
            ["triangles"] = Rig.Numbers([0, 1, 2, 2, 3, 0]),
            ["vertices"] = Rig.Numbers(vertices),
            ["hull"] = 4,
            ["width"] = part.Width,
            ["height"] = part.Height,
        });
    }

    private static void Travel(Movement a, float seconds)
    {
        const int steps = 4;
        for (var i = 0; i <= Facets; i++)
        {
            var start = AngleOf(i);
            // Five keys, 11.25 degrees apart, follow the ellipse closely where two would cut
            // straight across. Offsets are taken from the start, with y turned round because
            // drawings count downwards and movements upwards.
            var turns = Enumerable.Range(0, steps + 1).Select(step => (Time: step * seconds / steps, Angle: start + step * MathF.Tau / Sides / steps)).ToArray();
            a.Move($"girdle{i}", [.. turns.Select(turn => (turn.Time, X(Girdle, turn.Angle) - X(Girdle, start), GirdleY(start) - GirdleY(turn.Angle)))]);
            a.Move($"table{i}", [.. turns.Select(turn => (turn.Time, X(Table, turn.Angle) - X(Table, start), TableY(start) - TableY(turn.Angle)))]);
            // There is one corner more than there are facets, so the last has no slots to tint.
            if (i == Facets) break;
            foreach (var slot in new[] { $"below{i}", $"above{i}" }) a.Tint(slot, (0, Lit(slot, 0)), (seconds / 2, Lit(slot, 0.5f)), (seconds, Lit(slot, 1)));
        }
    }

    /// <summary>The colour of a facet that has travelled so much of its width: lit from the upper left, deeper below the girdle.</summary>
    private static string Lit(string slot, float travelled)
    {
        // Reads the facet's number from the name's last character, so numbers must stay below 10;
        // the first character tells "above" from "below".
        var angle = AngleOf(slot[^1] - '0' + 0.5f + travelled);
        var light = 0.5f + 0.5f * MathF.Cos(angle + 0.7f) + 0.16f * MathF.Cos(angle * 4);
        var (low, high) = slot[0] == 'a' ? ((R: 40, G: 150, B: 245), (R: 190, G: 245, B: 255)) : ((R: 20, G: 92, B: 220), (R: 96, G: 208, B: 255));
        // Light can run from below 0 to above 1, hence the clamp. For "above3" at 0 the angle is 0
        // and light about 1.04, which gives C4F9FF.
        int Mix(int from, int to) => (int)Math.Clamp(from + (to - from) * light, 0, 255);
        return $"{Mix(low.R, high.R):X2}{Mix(low.G, high.G):X2}{Mix(low.B, high.B):X2}FF";
    }
}
