/*
 * Builds a single test rig that brings together the kinds of bones, attachments, constraints,
 * events and timelines a skeleton can hold. Make parses one drawing and passes the rig through
 * Arm, Train, Flags, Followers and Lamps, which add bones, slots, attachments and constraints, and
 * then through Move, which adds the animations. The helpers share the rig and refer to each
 * other's work by name or even by number, so their order counts: it settles bone indices, drawing
 * order and which parts the rig already holds. Much is written as raw JSON fields, whose names and
 * defaults are those of the skeleton format.
 */
using System.Text.Json.Nodes;
using MySkel;

namespace Velvet.Tools.Skeletons;

/// <summary>A contraption that uses every record of the skeleton files, for tests and for the gallery.</summary>
public sealed class Everything : Family
{
    public override string Page => "tests/skeletons/everything";

    public override IEnumerable<Rig> Make()
    {
        var parts = Drawing.Parse(Art, "everything/");
        var rig = new Rig("tests/skeletons/everything", 300, 560, 600, 600) { Binary = true };
        rig.Bone("root", null, 300, 560);
        Arm(rig, parts);
        Train(rig, parts);
        Flags(rig, parts);
        Followers(rig, parts);
        Lamps(rig, parts);
        // The number, the fraction and the text are defaults for the event. The key at 1 second in
        // Move raises it with these, the one at 2 seconds with values of its own.
        rig.Event("knock", 3, 0.5f, "wood");
        rig.Event("plain");
        Move(rig);
        return [rig];
    }

    /// <summary>A two-bone arm that reaches for a moving target, and an eye that looks at it.</summary>
    private static void Arm(Rig rig, Drawing parts)
    {
        // Has to stay the first bone after the root: the weighted path in Train addresses it as
        // bone 1.
        rig.Bone("target", "root", 190, 250);
        rig.Limb("upper", "root", (100, 470), (100, 350));
        // The arm is 120 + about 108 long, while the target rests about 238 from the shoulder. It
        // is just out of reach, so the constraint stretches the arm out straight towards it.
        rig.Limb("lower", "upper", (100, 350), (190, 290));
        rig.Limb("eye", "root", (100, 500), (150, 500));
        rig.Slot("arm", "upper");
        rig.Slot("target", "target");
        rig.Slot("eye", "eye");
        // Bend returns the attachment's JSON, so a further field can be set on it. Read in pairs,
        // the eight numbers are four edges laid end to end.
        rig.Skin().Bend("arm", parts["arm"], 4, 6, 30, "upper", "lower")["edges"] = new JsonArray(0, 2, 2, 4, 4, 6, 6, 8);
        rig.Skin().Region("target", parts["dot"]);
        rig.Skin().Region("eye", parts["eye"]);
        rig.Constraint("ik", new() { ["name"] = "reach", ["order"] = 0, ["bones"] = new JsonArray("upper", "lower"), ["target"] = "target", ["bendPositive"] = false });
        // With a single bone the constraint only turns it, here four fifths of the way to the
        // target. The order of 1 lets it run after the arm's.
        rig.Constraint("ik", new() { ["name"] = "look", ["order"] = 1, ["bones"] = new JsonArray("eye"), ["target"] = "target", ["mix"] = 0.8f });
    }

    /// <summary>Waggons on a closed rail at constant speed, and a caterpillar on an open path of weighted points that stretches along it.</summary>
    private static void Train(Rig rig, Drawing parts)
    {
        rig.Bone("rail", "root", 430, 400);
        rig.Slot("rail", "rail", "oval");
        // The twelve points come in threes of handle, knot and handle, which gives knots at the
        // left, top, right and bottom of an oval. The lengths are running totals, one for each of
        // the four curves, so the last is the whole way round.
        rig.Skin().Add("rail", "oval", new()
        {
            ["type"] = "path",
            ["closed"] = true,
            ["vertexCount"] = 12,
            ["vertices"] = new JsonArray(-110, -44, -110, 0, -110, 44, -60, 80, 0, 80, 60, 80, 110, 44, 110, 0, 110, -44, 60, -80, 0, -80, -60, -80),
            ["lengths"] = new JsonArray(150, 300, 450, 600),
        });
        rig.Slot("slope", "root", "slope");
        rig.Skin().Add("slope", "slope", new()
        {
            ["type"] = "path",
            ["constantSpeed"] = false,
            ["vertexCount"] = 6,
            ["vertices"] = new JsonArray(
                1, 0, -280, 70, 1, 1, 0, -240, 90, 1, 1, 0, -120, 150, 1,
                2, 0, 60, 0, 0.5f, 1, -130, -270, 0.5f, 1, 0, 200, 30, 1, 1, 0, 260, 20, 1),
            ["lengths"] = new JsonArray(470),
        });
        // Waggons are 44 long and 52 apart, which leaves gaps of 8.
        Chain(
            rig,
            parts,
            "waggon",
            4,
            30,
            new() { ["name"] = "drive", ["order"] = 3, ["target"] = "rail", ["spacingMode"] = "fixed", ["spacing"] = 52, ["rotateMix"] = 0.9f });
        // No spacing mode is given, so the spacing is added to each bone's length: 40 + 4 = 44 at
        // rest and 70 when Move widens it to 30. From position 40 the three segments then reach
        // 250 of the path's 470.
        Chain(
            rig,
            parts,
            "segment",
            3,
            40,
            new()
            {
                ["name"] = "crawl",
                ["order"] = 4,
                ["target"] = "slope",
                ["positionMode"] = "fixed",
                ["rotateMode"] = "chainScale",
                ["position"] = 40,
                ["spacing"] = 4,
            });
    }

    /// <summary>
    /// Lays bones end to end along the root's height, gives each the waggon's picture, and
    /// completes the caller's constraint with their names. Callers therefore leave "bones" out.
    /// </summary>
    private static void Chain(Rig rig, Drawing parts, string name, int count, float length, JsonObject constraint)
    {
        var bones = Enumerable.Range(0, count).Select(i => name + i).ToArray();
        foreach (var (i, bone) in bones.Index())
        {
            rig.Limb(bone, "root", (60 + i * length, 560), (60 + (i + 1) * length, 560));
            rig.Slot(bone, bone);
            rig.Skin().Add(bone, null, new() { ["path"] = parts["waggon"].Name, ["x"] = length / 2, ["width"] = 44, ["height"] = 26 });
        }

        // The attachments mention the part only by name, so it has to be handed to the rig as
        // well. Parts is a set, so the second chain may add it again. Followers uses this part too
        // and relies on its being here.
        rig.Parts.Add(parts["waggon"]);
        constraint["bones"] = new JsonArray([.. bones.Select(bone => (JsonNode)bone)]);
        rig.Constraint("path", constraint);
    }

    /// <summary>A flag that deform keys wave; linked flags show other cloth, one waving with it and one stiff.</summary>
    private static void Flags(Rig rig, Drawing parts)
    {
        rig.Bone("mast", "root", 420, 240);
        rig.Bone("second", "root", 420, 150);
        rig.Slot("flag", "mast");
        // Shows nothing at rest; the animation "everything" puts the flag on it.
        rig.Slot("stiff", "second", null);
        // Six points run round the outline, top row from left to right and bottom row back, so
        // points 0 and 5 lie at the mast. Heights grow upwards but picture coordinates downwards,
        // hence 60 goes with 0.
        var mesh = new JsonObject
        {
            ["type"] = "mesh",
            ["path"] = parts["flag"].Name,
            ["uvs"] = new JsonArray(0, 0, 0.5f, 0, 1, 0, 1, 1, 0.5f, 1, 0, 1),
            ["triangles"] = new JsonArray(0, 1, 4, 4, 5, 0, 1, 2, 3, 3, 4, 1),
            ["vertices"] = new JsonArray(0, 60, 60, 60, 120, 60, 120, 0, 60, 0, 0, 0),
            ["hull"] = 6,
            ["width"] = 120,
            ["height"] = 60,
        };
        rig.Parts.UnionWith([parts["flag"], parts["cloth"]]);
        rig.Skin().Add("flag", null, mesh);
        // A JSON node can have only one parent, so the second slot needs a copy of the mesh.
        rig.Skin().Add("stiff", "flag", mesh.DeepClone().AsObject());
        rig.Skin("other").Add("flag", null, new() { ["type"] = "linkedmesh", ["path"] = parts["cloth"].Name, ["parent"] = "flag", ["width"] = 120, ["height"] = 60 });
        rig.Skin("other")
            .Add(
                "stiff",
                "flag",
                new()
                {
                    ["type"] = "linkedmesh",
                    ["path"] = parts["cloth"].Name,
                    ["skin"] = "default",
                    ["parent"] = "flag",
                    ["deform"] = false,
                    ["color"] = "FFC0C0FF",
                });
        // An invisible box as large as the resting flag. It follows the mast but not the waving.
        rig.Slot("touch", "mast", "touch");
        rig.Skin().Add("touch", null, new() { ["type"] = "boundingbox", ["vertexCount"] = 4, ["vertices"] = new JsonArray(0, 0, 0, 60, 120, 60, 120, 0) });
    }

    /// <summary>One bone for each way to follow a parent that is turned, slanted and mirrored; a constraint copies the parent onto the last.</summary>
    private static void Followers(Rig rig, Drawing parts)
    {
        // The same placement is given twice, as a matrix and as the fields to be written, and the
        // two have to agree. The negative scale mirrors the bone.
        rig.Bone(
            "crooked",
            "root",
            0,
            Affine.Of(0, 180, 20, 1.2f, -0.9f, 5, 8),
            new() { ["y"] = 180, ["rotation"] = 20, ["scaleX"] = 1.2f, ["scaleY"] = -0.9f, ["shearX"] = 5, ["shearY"] = 8 });
        foreach (var (i, mode) in SkeletonWords.TransformModes.Index())
        {
            // Bones stand 34 apart, the first at -68 and the third at 0. Bone and slot bear the
            // mode's own name, so no other bone may be called so.
            rig.Bone(mode, "crooked", 30, Affine.Of(i * 34 - 68, 40, 15), new() { ["x"] = i * 34 - 68, ["y"] = 40, ["rotation"] = 15, ["transform"] = mode });
            rig.Slot(mode, mode, "arrow");
            rig.Skin().Add(mode, "arrow", new() { ["path"] = parts["waggon"].Name, ["x"] = 15, ["scaleX"] = 0.8f, ["scaleY"] = 0.6f, ["width"] = 44, ["height"] = 26 });
        }

        rig.Bone("copy", "root", 300, 330);
        rig.Slot("copy", "copy");
        rig.Skin().Region("copy", parts["eye"]);
        // Its order of 2 puts it after the arm and the eye and before the path constraints,
        // although Train adds those earlier: the number decides, not the place in the code.
        rig.Constraint("transform", new()
        {
            ["name"] = "imitate",
            ["order"] = 2,
            ["bones"] = new JsonArray("copy"),
            ["target"] = "crooked",
            ["rotation"] = 10,
            ["x"] = 5,
            ["y"] = 90,
            ["scaleX"] = 0.1f,
            ["scaleY"] = -0.1f,
            ["shearY"] = 4,
            ["rotateMix"] = 0.7f,
            ["translateMix"] = 0.5f,
            ["scaleMix"] = 0.6f,
            ["shearMix"] = 0.4f,
        });
    }

    /// <summary>One lamp for each way to blend, which change places in the drawing order.</summary>
    private static void Lamps(Rig rig, Drawing parts)
    {
        foreach (var (i, blend) in SkeletonWords.BlendModes.Index())
        {
            // Lamps are 54 wide but only 34 apart, so neighbours overlap by 20 and both blending
            // and drawing order can be seen. The names built here are the ones Move uses for
            // "lamp-normal" and "lamp-screen".
            rig.Bone("lamp-" + blend, "root", 120 + i * 34, 120);
            rig.Slot("lamp-" + blend, "lamp-" + blend, "lamp", i == 0 ? null : "FFE080D0", blend);
            rig.Skin().Add("lamp-" + blend, "lamp", new() { ["path"] = parts["dot"].Name, ["width"] = 54, ["height"] = 54 });
        }
    }

    private static void Move(Rig rig)
    {
        rig.Animation("everything", a =>
        {
            a.Move("target", (0, 0, 0), (0.7f, 60, 50), (1.4f, -60, 90), (2, 0, 0));
            a.Rotate("crooked", (0, 0), (1, 170), (1.5f, -170), (2, 0));
            // The width passes through zero at about 0.45 seconds and is mirrored after that,
            // which puts the followers through a flattened parent as well.
            a.Scale("crooked", (0, 1, 1), (1, -1.2f, 0.8f), (2, 1, 1));
            a.Shear("crooked", (0, 0, 0), (1, 12, -6), (2, 0, 0));
            a.Show("stiff", (0, "flag"), (1.5f, null), (1.8f, "flag"));
            a.Tint("lamp-normal", (0, "FF4060FF"), (1, "40A0FF80"), (2, "FF4060FF"));
            // The stepped key holds the mix at 0.4 from 1 second until it jumps at 2.
            a.Keys(
                "ik",
                "reach",
                [new() { ["time"] = 0 }, new() { ["time"] = 1, ["mix"] = 0.4f, ["bendPositive"] = false, ["curve"] = "stepped" }, new() { ["time"] = 2 }]);
            a.Keys(
                "transform",
                "imitate",
                [
                    new() { ["time"] = 0, ["rotateMix"] = 0.2f, ["curve"] = new JsonArray(0.2f, 0, 0.8f, 1) },
                    new() { ["time"] = 2, ["translateMix"] = 0.6f },
                ]);
            // The position is a share of the path, so 0 to 1 is one full round, and on a closed
            // rail it ends where it began.
            a.Keys("paths", "drive", "position", [new() { ["time"] = 0, ["position"] = 0 }, new() { ["time"] = 2, ["position"] = 1 }]);
            a.Keys("paths", "crawl", "spacing", [
                new() { ["time"] = 0, ["spacing"] = 4, ["curve"] = new JsonArray(0.4f, 0, 0.6f, 1) },
                new() { ["time"] = 1, ["spacing"] = 30 },
                new() { ["time"] = 2, ["spacing"] = 4 },
            ]);
            a.Keys("paths", "crawl", "mix", [new() { ["time"] = 0 }, new() { ["time"] = 1, ["rotateMix"] = 0.5f, ["translateMix"] = 0.9f }, new() { ["time"] = 2 }]);
            // The offset counts single numbers, not points. Offset 2 starts at the x of point 1,
            // offset 3 at its y. Both keys stop before point 5 and leave out point 0, so the edge
            // at the mast stays still; the keys without vertices are the flag at rest.
            a.Deform("default", "flag", "flag",
            [
                new() { ["time"] = 0 },
                new() { ["time"] = 0.6f, ["offset"] = 2, ["vertices"] = new JsonArray(0, 14, 4, -12, 4, -12, 0, 14), ["curve"] = new JsonArray(0.3f, 0, 0.7f, 1) },
                new() { ["time"] = 1.3f, ["offset"] = 3, ["vertices"] = new JsonArray(-12, -4, 12, -4, 12, 0, -12) },
                new() { ["time"] = 2 },
            ]);
            // Offsets are places in the resting order. The target is slot 1 and moves to 4, over
            // the eye. The key at 1.5 has no offsets and restores that order.
            a.Order(0.5f, ("lamp-normal", 2), ("target", 3));
            a.Order(1, ("lamp-screen", -3));
            a.Order(1.5f);
            a.Raise(0.25f, "plain");
            a.Raise(1, "knock");
            a.Raise(2, "knock", 7, -1.25f, "stone");
        });
        rig.Animation("steps", a =>
        {
            // The angle jumps, since both earlier keys are stepped. -350 degrees points the same
            // way as 10.
            a.Keys("bones", "mast", "rotate", [
                new() { ["time"] = 0, ["angle"] = 0, ["curve"] = "stepped" },
                new() { ["time"] = 0.5f, ["angle"] = 30, ["curve"] = "stepped" },
                new() { ["time"] = 1, ["angle"] = -350 },
            ]);
            a.Keys(
                "slots",
                "lamp-screen",
                "color",
                [new() { ["time"] = 0.2f, ["color"] = "00FF00FF", ["curve"] = "stepped" }, new() { ["time"] = 0.9f, ["color"] = "0000FF40" }]);
        });
    }

    /// <summary>
    /// The arm, dot and eye are drawn where their bones stand, for example the dot at 190, 250 like
    /// the target. The waggon, flag and cloth all lie at 60, 60, since their attachments state
    /// place and size themselves; those sizes match the rectangles here.
    /// </summary>
    private const string Art = """
        <svg xmlns="http://www.w3.org/2000/svg" width="600" height="600" viewBox="0 0 600 600">
          <defs><linearGradient id="sun" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ffe58a"/><stop offset="1" stop-color="#ff9f1c"/></linearGradient></defs>
          <g id="arm"><g filter="url(#soft-8-7a2a6c)"><path d="M100 470V350L190 290" fill="none" stroke="#e07ac0" stroke-width="44" stroke-linecap="round" stroke-linejoin="round"/></g></g>
          <g id="dot"><g filter="url(#soft-6-a04010)"><circle cx="190" cy="250" r="26" fill="url(#sun)"/></g></g>
          <g id="eye"><g filter="url(#soft-5-6070a0)"><circle cx="100" cy="500" r="32" fill="#fff"/></g><circle cx="116" cy="500" r="14" fill="#35102f"/></g>
          <g id="waggon"><g filter="url(#soft-5-104a8a)"><rect x="60" y="60" width="44" height="26" rx="9" fill="#4fb8ff"/></g></g>
          <g id="flag"><g filter="url(#soft-7-8c0034)"><rect x="60" y="60" width="120" height="60" rx="6" fill="#ff5a7a"/></g></g>
          <g id="cloth"><g filter="url(#soft-7-0c5e3c)"><rect x="60" y="60" width="120" height="60" rx="6" fill="#6fd06a"/></g><path d="M60 90H180" stroke="#fff" stroke-width="12"/></g>
        </svg>
        """;
}
