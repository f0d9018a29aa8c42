/*
 * Builds flat rigs for goals that play a movement when a piece arrives. The factories share one
 * path: New makes the rig, joints are added where a part moves alone, Looks adds a skin for each
 * matching picture, and Takes registers the movement. The name given to New sets the path and the
 * one given to Looks picks the pictures, and the two often differ. The picture folder is read once
 * and shared by all the factories.
 */
using System.IO;
using Velvet.Tools.Pictures;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// Goals of the house's board that take a piece in with a movement of their own. They look like the still pictures of these goals, whose names are their skins.
/// </summary>
public sealed class Goals : Family
{
    /// <summary>
    /// Read at the first call of Looks, not when the class is loaded, and kept after that. Keys
    /// become skin names, and values are paths of pictures.
    /// </summary>
    private static readonly Lazy<ILookup<string, string>> Pictures = new(() => new PictureFolder("goals").Shared);

    /// <summary>
    /// Joints of the plates on the table, with plate-1 first. They are the same places as
    /// PlatePlaces in Giants.
    /// </summary>
    private static readonly (float X, float Y)[] Plates = [(56, 58), (100, 46), (144, 58), (164, 98), (144, 138), (100, 150), (56, 138), (36, 98)];

    public override string Page => "Level/Require/goals";

    /// <summary>
    /// The goal pictures are listed beside the grid because Looks takes its skins from them.
    /// </summary>
    public override IReadOnlyList<string> Drawings => ["content/skeletons/grid", "content/pictures/goals"];

    /// <summary>A level shows only some of them.</summary>
    public override string GroupOf(Part part) => Path.GetDirectoryName(part.Name)!;

    public override IEnumerable<Rig> Make() => Pieces.Made(
        Waffle, Element, Mouse, Letter, Vase, Well, Button, Note, Clock, Umbrella, Table, Door, Statue, Lamp, Telephone, CuckooClock, MarkedJelly, Train);

    /// <summary>
    /// The root is in the middle of the drawing, (50, 50) for one cell and (100, 100) for two, so
    /// the swelling in Takes spreads evenly to all sides.
    /// </summary>
    private static PieceRig New(string name, int cells = 1) =>
        new("Level/Require/require_" + name, cells, cells) { IsFlat = true, Root = (cells * 50, cells * 50) };

    /// <summary>Shows the picture of a goal, and those for each number of its hits.</summary>
    private static PieceRig Looks(PieceRig rig, string picture, Action<System.Xml.Linq.XElement>? edit = null)
    {
        // The hyphen keeps out names that merely begin alike: "clock" takes "clock" and "clock-2",
        // but not "clockwork". Single throws if a key has more than one picture; a name without a
        // match adds no skin.
        foreach (var goal in Pictures.Value.Where(goal => goal.Key == picture || goal.Key.StartsWith(picture + "-")))
            rig.Skin(goal.Key, Path.GetFileNameWithoutExtension(goal.Single()), edit);
        return rig;
    }

    /// <summary>A movement in which the goal also swells.</summary>
    private static PieceRig Takes(PieceRig rig, Action<Movement> fill, string name = "arrived") => rig.Moves(name, a =>
    {
        // The swelling is on the root, so fill should move other bones, as the movements here do;
        // both then add up.
        a.Scale("root", (0, 1, 1), (0.1f, 1.35f, 1.35f), (0.26f, 1.22f, 1.22f), (0.5f, 1, 1));
        fill(a);
    });

    /// <summary>Rocks like a plate that was put down.</summary>
    private static PieceRig Waffle() => Takes(
        Looks(New("waffle"), "waffle"), a => a.Rotate("base", (0, 0), (0.1f, -13), (0.24f, 10), (0.36f, -6), (0.5f, 0)), "Waffle_arrived");

    /// <summary>A cup cake springs, and the door of a safe opens and falls shut.</summary>
    private static PieceRig Element()
    {
        // One rig serves two goals, so Looks and Takes each run twice on it. The door joint is
        // near the left edge, so the door folds towards its hinge.
        var rig = Looks(Looks(New("element").Joint("door", 14, 50), "cup-cake"), "alternater");
        Takes(rig, a => a.Squash("base", 0, 0.28f, 0.55f), "Cake_arrived");
        return Takes(
            rig,
            a =>
            {
                a.Scale("door", (0, 1, 1), (0.14f, 0.35f, 1.06f), (0.3f, 0.45f, 1.04f), (0.42f, 1, 1));
                // The body keeps still until the door is shut at 0.42, and then jolts from the
                // knock.
                a.Rotate("body", (0, 0), (0.42f, 0), (0.47f, 4), (0.53f, -3), (0.6f, 0));
            },
            "safe_arrived");
    }

    private static PieceRig Mouse() => Takes(
        Looks(New("mice"), "mice"),
        a =>
        {
            // Two hops in 0.5, with a tilt to one side in the first and to the other in the
            // second.
            a.Hop("base", 22, 0.5f, 2);
            a.Rotate("body", (0, 0), (0.12f, 9), (0.25f, 0), (0.37f, -9), (0.5f, 0));
        },
        "mice_arrived");

    /// <summary>Slides in at a slant.</summary>
    private static PieceRig Letter() => Takes(
        Looks(New("envelope"), "toy-unicorn"),
        a =>
        {
            // The slant swings back and forth, 14, -8, 3, and dies away while the base tilts.
            a.Shear("body", (0, 0, 0), (0.1f, 0, 14), (0.26f, 0, -8), (0.4f, 0, 3), (0.5f, 0, 0));
            a.Rotate("base", (0, 0), (0.12f, -10), (0.3f, 6), (0.5f, 0));
        },
        "envelope_arrived");

    /// <summary>Tips on its foot, and holds its breath.</summary>
    private static PieceRig Vase() => Takes(
        Looks(New("antique"), "antique"),
        a => a.Rotate("base", (0, 0), (0.12f, 17), (0.3f, -13), (0.46f, 8), (0.6f, -4), (0.75f, 0)),
        "antiquebox_arrived");

    /// <summary>
    /// No name is given, so the movement is called "arrived". The bucket dips by 22, comes up past
    /// its place and settles.
    /// </summary>
    private static PieceRig Well() => Takes(
        Looks(New("musicNote").Joint("bucket", 50, 40), "endless-well"),
        a => a.Move("bucket", (0, 0, 0), (0.14f, 0, -22), (0.34f, 0, 14), (0.5f, 0, 0)));

    /// <summary>
    /// The stitches hang on the button's joint, so they spin along with it.
    /// </summary>
    private static PieceRig Button() => Takes(Looks(New("button").Joint("button", 50, 50).Joint("stitches", 50, 50, on: "button"), "button"), a => a.Spin("button", 0.5f, 1));

    /// <summary>Nods twice to its beat.</summary>
    private static PieceRig Note() => Takes(
        Looks(New("Chandelier"), "music-note"), a => a.Rotate("base", (0, 0), (0.12f, 16), (0.25f, 0), (0.37f, 16), (0.5f, 0)));

    /// <summary>
    /// The edit marks the bells in the drawing, so that their joint has something to move. They
    /// sway with a count of 7 against the body's 5, so the two rattle out of step.
    /// </summary>
    private static PieceRig Clock() => Takes(
        Looks(New("clock").Joint("bells", 50, 26), "clock", Shapes.Named(("bells", 0, 6))),
        a =>
        {
            a.Sway("body", 7, 0.6f, 5);
            a.Sway("bells", 8, 0.6f, 7);
        });

    /// <summary>Twirls: seen from the side, a turn is a narrow moment.</summary>
    private static PieceRig Umbrella() => Takes(
        Looks(New("umbrella", 2), "umbrella"), a => a.Scale("body", (0, 1, 1), (0.1f, 0.5f, 1), (0.2f, 1, 1), (0.3f, 0.6f, 1), (0.42f, 1, 1), (0.55f, 1, 1)));

    /// <summary>Its plates jump one after the other.</summary>
    private static PieceRig Table()
    {
        var rig = New("table", 2).Joint("flower", 100, 108);
        // Joint names count from 1 while the index counts from 0, here and in the movement below.
        foreach (var (i, (x, y)) in Plates.Index()) rig.Joint($"plate-{i + 1}", x, y);
        return Takes(Looks(rig, "table"), a =>
        {
            for (var i = 0; i < Plates.Length; i++)
            {
                // Each plate starts 0.035 after the one before. The first peaks at 0.12; the
                // eighth starts at 0.245 and lands at 0.505, within the flower's 0.55. The extra
                // 0.01 in the next line keeps the first plate from having two keys at time 0.
                var start = i * 0.035f;
                a.Move($"plate-{i + 1}", (0, 0, 0), (start + 0.01f, 0, 0), (start + 0.12f, 0, 34), (start + 0.26f, 0, 0));
            }
            a.Sway("flower", 12, 0.55f, 2);
        });
    }

    /// <summary>Rattles at its chain.</summary>
    private static PieceRig Door() => Takes(
        Looks(New("door", 2).Joint("wing-left", 28, 120).Joint("wing-right", 172, 120).Joint("crest", 100, 16).Joint("chain", 100, 110), "door"),
        a =>
        {
            // The wings twitch twice, the second time less, as if pulled against the chain.
            foreach (var wing in new[] { "wing-left", "wing-right" }) a.Scale(wing, (0, 1, 1), (0.12f, 0.8f, 1), (0.22f, 1, 1), (0.34f, 0.88f, 1), (0.44f, 1, 1));
            a.Sway("chain", 7, 0.55f, 3);
            a.Scale("crest", (0, 1, 1), (0.2f, 1.3f, 1.3f), (0.55f, 1, 1));
        });

    /// <summary>Too heavy to bounce: it lands.</summary>
    private static PieceRig Statue() => Takes(
        Looks(New("statue"), "statue"),
        a =>
        {
            a.Move("base", (0, 0, 0), (0.16f, 0, 30), (0.28f, 0, 0));
            // Keeps its shape until it lands at 0.28, and only then is pressed wide and flat.
            a.Scale("base", (0, 1, 1), (0.28f, 1, 1), (0.33f, 1.1f, 0.88f), (0.45f, 1, 1));
        });

    /// <summary>Somebody pulls its cord.</summary>
    private static PieceRig Lamp() => Takes(
        Looks(New("lamp").Joint("light", 50, 50).Joint("shade", 50, 40).Joint("cord", 71, 62), "lamp"),
        a =>
        {
            a.Move("cord", (0, 0, 0), (0.12f, 0, -14), (0.26f, 0, 4), (0.4f, 0, 0));
            // The shade tips just after the cord is pulled, at 0.14 against 0.12.
            a.Rotate("shade", (0, 0), (0.14f, -9), (0.3f, 6), (0.5f, 0));
        });

    private static PieceRig Telephone() => Takes(
        Looks(New("telephone").Joint("dial", 50, 62).Joint("handset", 50, 24), "telephone"),
        a =>
        {
            // The handset is lifted by 0.1, held until 0.4 and laid down at 0.55, when its swaying
            // ends too.
            a.Move("handset", (0, 0, 0), (0.1f, 0, 20), (0.4f, 0, 16), (0.55f, 0, 0));
            a.Sway("handset", 10, 0.55f, 4);
        });

    /// <summary>The cuckoo looks out.</summary>
    private static PieceRig CuckooClock() => Takes(
        Looks(
            New("cuckooClock").Joint("pendulum", 50, 66).Joint("cuckoo", 50, 40).Joint("doors", 50, 32).Joint("hand-minute", 50, 60.5f).Joint("hand-hour", 50, 60.5f),
            "cuckoo-clock"),
        a =>
        {
            // Looks out twice, at 0.14 and 0.36, drawing back only to 1.1 in between.
            a.Scale("cuckoo", (0, 1, 1), (0.14f, 1.6f, 1.6f), (0.24f, 1.1f, 1.1f), (0.36f, 1.5f, 1.5f), (0.55f, 1, 1));
            a.Sway("pendulum", 26, 0.55f, 2);
        });

    private static PieceRig MarkedJelly() => Takes(
        Looks(New("MarkedElement").Joint("tag", 70, 70), "marked-jelly", Shapes.Named(("tag", 5, 5))),
        a =>
        {
            a.Squash("base", 0, 0.22f, 0.5f);
            // The tag flaps on its own joint and comes to rest at 0.55, shortly after the jelly's
            // squash.
            a.Rotate("tag", (0, 0), (0.12f, -45), (0.28f, 28), (0.42f, -12), (0.55f, 0));
        });

    /// <summary>Jerks on, and puffs.</summary>
    private static PieceRig Train() => Takes(
        Looks(New("train").Joint("smoke", 26, 12), "train-carriage"),
        a =>
        {
            a.Move("base", (0, 0, 0), (0.12f, -16, 6), (0.28f, 10, 0), (0.5f, 0, 0));
            // The smoke is smallest at 0.12, when the carriage is furthest back, and puffs out as
            // it settles.
            a.Scale("smoke", (0, 1, 1), (0.12f, 0.4f, 0.4f), (0.35f, 1.7f, 1.7f), (0.6f, 1, 1));
        });
}
