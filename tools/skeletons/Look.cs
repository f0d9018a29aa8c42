/*
 * Builds the JSON of one skin, slot by slot, in the shape that BinaryForm reads. Region makes a
 * stiff picture and Net a mesh; both turn places in the drawing into places relative to bones,
 * with the rig's help, and add the part to the rig's Parts. Bend is a Net whose weights come from
 * Weigh. Everything ends in Add, which puts the attachment into the slots object given to the
 * constructor. The rig must already know the bones and slots named here.
 */
using System.Text.Json.Nodes;

namespace Velvet.Tools.Skeletons;

/// <summary>One look of a skeleton: what its slots show.</summary>
public sealed class Look
{
    private readonly Rig rig;
    private readonly JsonObject slots;

    internal Look(Rig rig, JsonObject slots) => (this.rig, this.slots) = (rig, slots);

    /// <summary>Shows a picture where it stood in the drawing, stiff on the slot's bone.</summary>
    public JsonObject Region(string slot, Part part, string? name = null)
    {
        var place = rig.PlaceOfSlot(slot);
        // Scale turns the part's pixels into units of the drawing, so it applies to the place as
        // well as the size: at 0.5, a part 200 pixels wide shows 100 wide.
        var (centreX, centreY) = rig.FromDrawing((part.X + part.Width / 2f) * part.Scale, (part.Y + part.Height / 2f) * part.Scale);
        var (x, y) = place.Undo(centreX, centreY);
        var region = new JsonObject { ["path"] = part.Name, ["x"] = Rig.Round(x), ["y"] = Rig.Round(y) };
        // Turning back by the bone's own angle keeps the picture upright as drawn: on a bone at 30
        // it gets -30.
        if (Rig.Round(place.Rotation) != 0) region["rotation"] = Rig.Round(-place.Rotation);
        region["width"] = Rig.Round(part.Width * part.Scale);
        region["height"] = Rig.Round(part.Height * part.Scale);
        rig.Parts.Add(part);
        return Add(slot, name, region);
    }

    /// <summary>Shows a picture as a net of columns and rows that bends with a chain of bones, softly over the joints.</summary>
    public JsonObject Bend(string slot, Part part, int columns, int rows, float softness, params string[] chain) =>
        Net(slot, part, columns, rows, (x, y) => Weigh(x, y, softness, chain));

    /// <summary>Shows a picture as a net whose points follow the bones that the function names for a point of the skeleton.</summary>
    public JsonObject Net(string slot, Part part, int columns, int rows, Func<float, float, IEnumerable<(string Bone, float Weight)>> weigh, string? name = null)
    {
        // The outline has to come first, since "hull" below gives only a count of leading points.
        // Columns and rows must be at least 1, as both are divisors.
        var points = Outline(columns, rows).Concat(Inside(columns, rows)).ToList();
        var index = points.Select((point, i) => (point, i)).ToDictionary(pair => pair.point, pair => pair.i);
        var vertices = new List<float>();
        foreach (var (column, row) in points)
        {
            var (x, y) = rig.FromDrawing((part.X + part.Width * column / (float)columns) * part.Scale, (part.Y + part.Height * row / (float)rows) * part.Scale);
            // Tiny weights are dropped and the rest divided by their sum, so they add up to 1
            // again: of 0.996 and 0.004 only the first stays, as 1. The function must give some
            // weight above 0.005, or the point gets no bone.
            var weights = weigh(x, y).Where(pair => pair.Weight > 0.005f).ToList();
            var sum = weights.Sum(pair => pair.Weight);
            vertices.Add(weights.Count);
            foreach (var (bone, weight) in weights)
            {
                var (localX, localY) = rig.PlaceOf(bone).Undo(x, y);
                vertices.AddRange([rig.IndexOf(bone), localX, localY, weight / sum]);
            }
        }

        rig.Parts.Add(part);
        return Add(slot, name, new()
        {
            ["type"] = "mesh",
            ["path"] = part.Name,
            ["uvs"] = Rig.Numbers(points.SelectMany(point => new[] { point.Column / (float)columns, point.Row / (float)rows })),
            ["triangles"] = Triangles(columns, rows, index),
            ["vertices"] = Rig.Numbers(vertices),
            ["hull"] = 2 * (columns + rows),
            ["width"] = Rig.Round(part.Width * part.Scale),
            ["height"] = Rig.Round(part.Height * part.Scale),
        });
    }

    /// <summary>Shows in a slot whatever another look shows there, in a tint written as RRGGBBAA.</summary>
    public void Tint(string slot, Look like, string tint)
    {
        foreach (var (name, shown) in like.slots[slot]!.AsObject())
        {
            // A JSON node can have only one parent, and the other look must keep its own colour,
            // hence the copy.
            var tinted = shown!.DeepClone().AsObject();
            tinted["color"] = tint;
            Add(slot, name, tinted);
        }
    }

    /// <summary>Leaves a slot empty also where the skin below fills it: it shows an outline without a picture.</summary>
    public void Empty(string slot) => Add(slot, null, new() { ["type"] = "boundingbox", ["vertexCount"] = 3, ["vertices"] = Rig.Numbers([0, 0, 1, 0, 0, 1]) });

    /// <summary>Adds an attachment by the fields of the file.</summary>
    public JsonObject Add(string slot, string? name, JsonObject attachment)
    {
        // The slot's object is made on first use. A second attachment of the same name in a slot
        // throws.
        if (slots[slot] is not JsonObject shown) slots[slot] = shown = new();
        shown.Add(name ?? slot, attachment);
        return attachment;
    }

    /// <summary>
    /// Shares a weight of 1 along the chain: at each joint a bone keeps part of what is left and
    /// passes on the rest, and the last bone takes the remainder. A chain of one bone gets it all;
    /// an empty one throws.
    /// </summary>
    private IEnumerable<(string Bone, float Weight)> Weigh(float x, float y, float softness, string[] chain)
    {
        var left = 1f;
        for (var i = 0; i < chain.Length - 1; i++)
        {
            var joint = rig.PlaceOf(chain[i + 1]);
            var (before, after) = (rig.PlaceOf(chain[i]), rig.TipOf(chain[i + 1]));
            var (dx, dy) = (Direction(joint.X - before.X, joint.Y - before.Y), Direction(after.X - joint.X, after.Y - joint.Y));
            var (alongX, alongY) = Direction(dx.X + dy.X, dx.Y + dy.Y);
            // Measured along the mean direction of the two bones, t runs from 0 at softness before
            // the joint to 1 at softness past it, then is smoothed. With softness 10, a point on
            // the joint gets 0.5, and one 5 past it 0.75, smoothed to about 0.84. Softness must be
            // above 0.
            var t = Math.Clamp(((x - joint.X) * alongX + (y - joint.Y) * alongY) / (2 * softness) + 0.5f, 0, 1);
            t = t * t * (3 - 2 * t);
            yield return (chain[i], left * (1 - t));
            left *= t;
        }

        yield return (chain[^1], left);
    }

    private static (float X, float Y) Direction(float x, float y)
    {
        // The lower bound keeps two points in the same place from dividing by zero; the direction
        // is then (0, 0).
        var length = MathF.Max(MathF.Sqrt(x * x + y * y), 0.0001f);
        return (x / length, y / length);
    }

    /// <summary>
    /// Walks once around the rim, each side leaving its last corner to the next, so no point comes
    /// twice. That makes 2 * (columns + rows) points: 6 for a net of 2 by 1.
    /// </summary>
    private static IEnumerable<(int Column, int Row)> Outline(int columns, int rows)
    {
        for (var column = 0; column < columns; column++) yield return (column, 0);
        for (var row = 0; row < rows; row++) yield return (columns, row);
        for (var column = columns; column > 0; column--) yield return (column, rows);
        for (var row = rows; row > 0; row--) yield return (0, row);
    }

    private static IEnumerable<(int Column, int Row)> Inside(int columns, int rows)
    {
        for (var row = 1; row < rows; row++)
            for (var column = 1; column < columns; column++)
                yield return (column, row);
    }

    private static JsonArray Triangles(int columns, int rows, Dictionary<(int Column, int Row), int> index)
    {
        var triangles = new JsonArray();
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                // Corners run around the cell from (column, row), and its two triangles share the
                // diagonal from a to c. A net of 2 by 1 gives 12 numbers.
                var (a, b, c, d) = (index[(column, row)], index[(column + 1, row)], index[(column + 1, row + 1)], index[(column, row + 1)]);
                foreach (var corner in new[] { a, b, c, c, d, a }) triangles.Add(corner);
            }

        return triangles;
    }
}
