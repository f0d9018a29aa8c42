namespace Velvet.Tools.Skeletons;

public sealed partial class Heroine
{
    /// <summary>What lies over her shoulders, face and hair, from below upwards: an arm raised to her face passes in front of all of it.</summary>
    private static readonly (string Slot, string Bone, string Shown)[] Above =
    [
        ("collar", "chest", "collar"), ("head", "head", "head"), ("cheeks", "face", "cheeks"), ("mouth", "mouth", "smile"),
        ("eyes-left", "face", "eyes-left"), ("eyes-right", "face", "eyes-right"), ("iris-left", "gaze", "iris-left"), ("iris-right", "gaze", "iris-right"),
        ("lids-left", "face", "open"), ("lids-right", "face", "open"), ("brow-left", "brow-left", "brow-left"), ("brow-right", "brow-right", "brow-right"),
        ("earring-left", "earring-left", "earring-left"), ("earring-right", "earring-right", "earring-right"),
        ("glasses", "face", "glasses"), ("hair-front", "head", "hair-front"), ("hair-top", "head", "hair-top"), ("hat", "head", "hat"),
    ];

    private static readonly string[] Top = ["shirt", "bodice", "sleeve-left", "sleeve-right", "collar"];

    private static readonly string[] Bottom = ["trouser-left", "trouser-right", "skirt", "train", "bib"];

    /// <summary>What she has in her left hand; a part of it can lie behind her.</summary>
    private static readonly string[] Held = ["held-back", "held"];

    /// <summary>
    /// Which slots a kind of clothing has for itself. Those that its drawing leaves empty are emptied, or a skirt would be seen below
    /// the trousers that are put on after it. A coat's drawing shows what is worn below it, so it takes the place of a dress.
    /// </summary>
    private static readonly Dictionary<string, string[]> Places = new()
    {
        ["dress"] = [.. Top, .. Bottom],
        ["coat"] = [.. Top, .. Bottom],
        ["top"] = Top,
        ["bottom"] = Bottom,
        ["shoes"] = ["shoe-left", "shoe-right"],
        ["hair"] = ["hair-back", "hair-front", "hair-top"],
        ["hat"] = ["hat-back", "hat"],
        ["bag"] = Held,
        ["umbrella"] = Held,
    };

    private static void Slots(Rig rig)
    {
        rig.Slot("shadow", "root");
        rig.Slot("held-back", "held");
        rig.Slot("hat-back", "head");
        rig.Slot("hair-back", "head");
        rig.Slot("train", "hips");
        foreach (var side in Sides) rig.Slot("leg-" + side, "thigh-" + side);
        foreach (var side in Sides) rig.Slot("sock-" + side, "thigh-" + side);
        foreach (var side in Sides) rig.Slot("shoe-" + side, "foot-" + side);
        rig.Slot("torso", "chest");
        rig.Slot("slip", "chest");
        rig.Slot("shirt", "chest");
        foreach (var side in Sides) rig.Slot("trouser-" + side, "hips");
        rig.Slot("skirt", "hips");
        rig.Slot("bodice", "chest");
        rig.Slot("bib", "chest");
        rig.Slot("belt", "hips");
        rig.Slot("necklace", "chest");
        rig.Slot("held", "held");
        foreach (var side in Sides)
        {
            rig.Slot("arm-" + side, "arm-" + side);
            rig.Slot("hand-" + side, "hand-" + side, "hand");
            rig.Slot("sleeve-" + side, "arm-" + side);
            rig.Slot("glove-" + side, "forearm-" + side);
        }

        foreach (var (slot, bone, shown) in Above) rig.Slot(slot, bone, shown);
    }

    private static void Wear(Look skin, string name, Drawing drawing)
    {
        var lift = Lifts.GetValueOrDefault(name) * Unit;
        foreach (var (group, part) in drawing.Groups) Put(skin, group, part with { Y = part.Y - lift });
        foreach (var slot in Places.GetValueOrDefault(name.Split('-')[0], []).Where(slot => !drawing.Has(slot))) skin.Empty(slot);
    }

    /// <summary>Puts a part where it belongs, in the way in which that place moves. A slot that shows one of several shapes has groups such as "mouth-laugh".</summary>
    private static void Put(Look skin, string group, Part part)
    {
        switch (group.Split('-'))
        {
            case ["torso" or "slip" or "shirt"]: skin.Net(group, part, 6, 14, Trunk); break;
            case ["bodice" or "bib" or "belt"]: skin.Net(group, part, 8, 14, Gown); break;
            case ["skirt" or "train"]: skin.Net(group, part, 12, 16, Gown); break;
            case ["collar"]: skin.Net(group, part, 14, 8, Shoulders); break;
            case ["trouser", var side]: skin.Net(group, part, 4, 36, (x, y) => Trouser(side, y, part.Width / Unit)); break;
            case ["leg" or "sock" or "shoe", var side]: skin.Bend(group, part, 3, 18, 30 * Unit, "thigh-" + side, "shin-" + side, "foot-" + side); break;
            case ["arm" or "sleeve" or "glove", var side]: skin.Bend(group, part, 5, 44, 26 * Unit, "arm-" + side, "forearm-" + side); break;
            case ["hair", "back" or "front"] or ["hat", ..]: skin.Net(group, part, 10, 14, Strand); break;
            case [("hand" or "open" or "point") and var shape, var side]: skin.Region("hand-" + side, part, shape); break;
            case ["mouth", var shape]: skin.Region("mouth", part, shape); break;
            case ["lids", var shape]: Pair(skin, "lids", part, shape); break;
            case ["eyes" or "iris"]: Pair(skin, group, part, null); break;
            default: skin.Region(group, part); break;
        }
    }

    /// <summary>Eyes are drawn in pairs, but each can close on its own.</summary>
    private static void Pair(Look skin, string slot, Part both, string? shape)
    {
        var (left, right) = both.Halves(500 * Unit);
        skin.Region(slot + "-left", left, shape);
        skin.Region(slot + "-right", right, shape);
    }

    /// <summary>Hips, spine and chest, from below upwards.</summary>
    private static IEnumerable<(string Bone, float Weight)> Trunk(float x, float y)
    {
        var (waist, ribs) = (Rise(y, 720, 610), Rise(y, 600, 500));
        return [("hips", 1 - waist), ("spine", waist * (1 - ribs)), ("chest", waist * ribs)];
    }

    /// <summary>Cloth follows the trunk above and swings with the skirt's bones below, without a seam between both.</summary>
    private static IEnumerable<(string Bone, float Weight)> Gown(float x, float y)
    {
        var loose = 1 - Rise(y, 860, 670);
        var aside = Math.Clamp(x / (150 * Unit), -1, 1) * (0.4f + 0.6f * loose);
        return Trunk(x, y).SelectMany(pair => pair.Bone != "hips" ? [pair] : new[]
        {
            ("hips", pair.Weight * (1 - loose)),
            ("skirt-left", pair.Weight * loose * MathF.Max(-aside, 0)),
            ("skirt-right", pair.Weight * loose * MathF.Max(aside, 0)),
            ("skirt-middle", pair.Weight * loose * (1 - MathF.Abs(aside))),
        });
    }

    /// <summary>Both halves are one cloth at the hips and follow a leg each below them; the wider they are, the softer they bend at the knee.</summary>
    private static IEnumerable<(string Bone, float Weight)> Trouser(string side, float y, float width)
    {
        var soft = Math.Clamp(width - 90, 35, 130);
        var (hip, knee, ankle) = (Rise(y, 880, 760), Rise(y, 1110 + soft, 1110 - soft), Rise(y, 1490, 1410));
        return [
            ("hips", hip),
            ("thigh-" + side, (1 - hip) * knee),
            ("shin-" + side, (1 - hip) * (1 - knee) * ankle),
            ("foot-" + side, (1 - hip) * (1 - knee) * (1 - ankle)),
        ];
    }

    /// <summary>Collars and capes lie on the chest; towards their sides the arms lift them.</summary>
    private static IEnumerable<(string Bone, float Weight)> Shoulders(float x, float y)
    {
        var aside = Math.Clamp((MathF.Abs(x) / Unit - 104) / 50, 0, 1) * 0.6f;
        return [("chest", 1 - aside), (x < 0 ? "arm-left" : "arm-right", aside)];
    }

    /// <summary>Hair sits firm on the head and hangs loose on both sides below the ears.</summary>
    private static IEnumerable<(string Bone, float Weight)> Strand(float x, float y)
    {
        var (firm, upper) = (Rise(y, 380, 270), Rise(y, 560, 420));
        var right = Math.Clamp(x / (160 * Unit) + 0.5f, 0, 1);
        return [("head", firm), .. Sides.SelectMany(side => Loose(side, side == "left" ? 1 - right : right))];

        IEnumerable<(string, float)> Loose(
            string side, float share) => [("hair-" + side, share * (1 - firm) * upper), ("tips-" + side, share * (1 - firm) * (1 - upper))];
    }

    /// <summary>0 below one height of the drawing, 1 above another, soft between them.</summary>
    private static float Rise(float y, float from, float to)
    {
        var t = Math.Clamp((y / Unit - (1560 - from)) / (from - to), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
