using System.IO;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// The girl whom players dress. Each drawing in her folder is a skin of its own ("dress-lemon"), to be worn with others;
/// the groups of a drawing fill the slots of their names. A new piece of clothing is a new drawing, and nothing else.
/// </summary>
public sealed partial class Heroine : Family
{
    private const string Folder = "content/skeletons/heroine";

    /// <summary>Pixels to a unit of the drawings: she is 1,400 pixels high.</summary>
    private const float Unit = 0.926f;

    /// <summary>Her face is what players look at: it is worn a little larger than it was drawn.</summary>
    private const float HeadScale = 1.12f;

    private static readonly string[] Sides = ["left", "right"];

    /// <summary>What she is made of; all other drawings can be taken off.</summary>
    private static readonly string[] Herself = ["body", "head"];

    /// <summary>What she wears when nothing is chosen.</summary>
    private static readonly string[] Usual = ["dress-party", "hair-long", "shoes-heels"];

    /// <summary>Clothes so small that all of a kind share a page.</summary>
    private static readonly string[] Small = ["bag", "belt", "earring", "glasses", "gloves", "makeup", "necklace", "shoes", "socks"];

    /// <summary>Drawings that are worn in other colours too, as "hair-bob-copper".</summary>
    private static readonly (string Drawing, string Name, Pigment From, Pigment To)[] Dyed =
    [
        ("hair-bob", "copper", Pigment.Violet, Pigment.Copper),
        ("hair-pony", "copper", Pigment.Honey, Pigment.Copper),
        ("hair-waves", "violet", Pigment.Copper, Pigment.Violet),
        ("hair-long", "violet", Pigment.Copper, Pigment.Violet),
        ("hair-morning", "violet", Pigment.Copper, Pigment.Violet),
        ("hair-braids", "violet", Pigment.Copper, Pigment.Violet),
        ("hair-bun", "violet", Pigment.Copper, Pigment.Violet),
        ("hair-pony", "violet", Pigment.Honey, Pigment.Violet),
        ("shoes-bare", "brown", Pigment.Fair, Pigment.Brown),
        ("shoes-sandals", "brown", Pigment.Fair, Pigment.Brown),
    ];

    /// <summary>The sheet ends above her hair: what is higher is drawn lower by so many units, and put back in its place.</summary>
    private static readonly Dictionary<string, float> Lifts = new() { ["hat-fur"] = 216, ["hat-witch"] = 220 };

    /// <summary>Other girls of the same build, by the skin that turns her into them: its drawing has their eyes, and this is the tint of their own skin.</summary>
    private static readonly (string Name, string Tint)[] Others = [("kaya", "D0A980FF")];

    /// <summary>Where her own skin is seen.</summary>
    private static readonly string[] Bare = ["torso", "head", .. Sides.SelectMany(side => new[] { "leg", "arm", "hand", "lids" }.Select(part => $"{part}-{side}"))];

    public override string Page => "Characters/heroine";

    public override IReadOnlyList<string> Drawings => [Folder];

    /// <summary>What she wears is a small part of what she has.</summary>
    public override string GroupOf(Part part)
    {
        var drawing = part.Name.Split('/')[1];
        var kind = drawing.Split('-')[0];
        return Herself.Contains(drawing) ? "herself" : Small.Contains(kind) ? kind : drawing;
    }

    public override IEnumerable<Rig> Make()
    {
        // So large a skeleton is read three times as fast in its binary form.
        var rig = new Rig("Characters/Heroine", 500 * Unit, 1560 * Unit, 1000 * Unit, 1620 * Unit) { Unit = Unit, Binary = true };
        Bones(rig);
        Slots(rig);
        foreach (var (name, drawing) in Draw())
        {
            if (!Herself.Contains(name)) Wear(rig.Skin(name), name, drawing);
            if (Herself.Contains(name) || Usual.Contains(name)) Wear(rig.Skin(), name, drawing);
        }

        foreach (var (name, tint) in Others)
            foreach (var slot in Bare) rig.Skin(name).Tint(slot, rig.Skin(), tint);
        Stand(rig);
        Move(rig);
        return [rig];
    }

    private static IEnumerable<(string Name, Drawing Drawing)> Draw()
    {
        var files = Directory.GetFiles(Path.Combine(Repository.Root, Folder), "*.svg").Order().ToDictionary(file => Path.GetFileNameWithoutExtension(file));
        var drawn = files.Keys.Select(name => (Name: name, File: name, Dye: (Func<string, string>)(text => text)))
            .Concat(Dyed.Select(dyed => (Name: $"{dyed.Drawing}-{dyed.Name}", File: dyed.Drawing, Dye: (Func<string, string>)(text => dyed.From.Dye(text, dyed.To)))));
        return drawn.AsParallel().AsOrdered().Select(piece => (piece.Name, Drawing.Load(files[piece.File], $"heroine/{piece.Name}/", piece.Dye)));
    }

    private static void Bones(Rig rig)
    {
        rig.Bone("root", null, 500, 1560);
        rig.Bone("body", "root", 500, 1560);
        rig.Limb("hips", "body", (500, 790), (500, 680));
        rig.Limb("spine", "hips", (500, 660), (500, 560));
        rig.Limb("chest", "spine", (500, 560), (500, 420));
        rig.Limb("neck", "chest", (500, 405), (500, 350));
        var head = rig.Limb("head", "neck", (500, 345), (500, 90));
        (head["scaleX"], head["scaleY"]) = (HeadScale, HeadScale);
        rig.Bone("face", "head", 500, 240);
        rig.Bone("gaze", "face", 500, 240);
        rig.Bone("mouth", "face", 500, 310);
        rig.Limb("skirt-middle", "hips", (500, 660), (500, 1000));
        foreach (var side in Sides)
        {
            (float X, float Y) At(float x, float y) => side == "left" ? (x, y) : (1000 - x, y);
            rig.Limb("thigh-" + side, "body", At(455, 800), At(458, 1110));
            rig.Limb("shin-" + side, "thigh-" + side, At(458, 1110), At(462, 1450));
            rig.Limb("foot-" + side, "shin-" + side, At(462, 1450), At(460, 1560));
            rig.Limb("arm-" + side, "chest", At(404, 446), At(374, 622));
            rig.Limb("forearm-" + side, "arm-" + side, At(374, 622), At(347, 784));
            // A forearm that points towards us is drawn shorter, but its hand is not.
            rig.Limb("hand-" + side, "forearm-" + side, At(347, 784), At(335, 880))["transform"] = "noScale";
            rig.Limb("skirt-" + side, "hips", At(450, 660), At(330, 980));
            rig.Limb("hair-" + side, "head", At(372, 300), At(360, 480));
            rig.Limb("tips-" + side, "hair-" + side, At(360, 480), At(345, 720));
            rig.Bone("brow-" + side, "face", At(446, 180).X, 180);
            rig.Bone("earring-" + side, "head", At(401, 272).X, 272);
        }

        // What she holds stays upright, however she moves her arm.
        var held = rig.Bone("held", "hand-left", 345, 850);
        held.Remove("rotation");
        held["transform"] = "onlyTranslation";
    }
}
