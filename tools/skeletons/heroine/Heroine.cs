using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Velvet.Tools.Skeletons;

/// <summary>The girl whom players dress. Dresses, hair and shoes are skins of their own slots, to be worn together.</summary>
public sealed partial class Heroine : Family
{
    private const string Folder = "content/skeletons/heroine";

    /// <summary>Pixels to a unit of the drawings: she is 1,400 pixels high.</summary>
    private const float Unit = 0.926f;

    /// <summary>Her face is what players look at: it is worn a little larger than it was drawn.</summary>
    private const float HeadScale = 1.12f;

    private static readonly string[] Dresses = ["party", "gala", "summer"];

    private static readonly string[] Hair = ["long", "bob", "pony"];

    private static readonly string[] Shoes = ["heels", "sneakers"];

    public override string Page => "Characters/heroine";

    public override IReadOnlyList<string> Drawings => [Folder];

    public override IEnumerable<Rig> Make()
    {
        var rig = new Rig("Characters/Heroine", 500 * Unit, 1560 * Unit, 1000 * Unit, 1620 * Unit) { Unit = Unit };
        Bones(rig);
        Slots(rig);
        Body(rig, Draw("body"));
        Face(rig, Draw("head"));
        var shoes = Draw("shoes");
        foreach (var name in Dresses) Wear(rig, "dress", name, Dresses, Draw("dress-" + name), Dress);
        foreach (var name in Hair) Wear(rig, "hair", name, Hair, Draw("hair-" + name), Crown);
        foreach (var name in Shoes) Wear(rig, "shoes", name, Shoes, shoes, (skin, drawing) => Put(skin, drawing, name));
        Stand(rig);
        Move(rig);
        return [rig];
    }

    /// <summary>Makes a skin of its own; the first of each kind is also what she wears when nothing is chosen.</summary>
    private static void Wear(Rig rig, string kind, string name, string[] all, Drawing drawing, Action<Look, Drawing> put)
    {
        put(rig.Skin($"{kind}-{name}"), drawing);
        if (name == all[0]) put(rig.Skin(), drawing);
    }

    private static readonly string[] Sides = ["left", "right"];

    private static Drawing Draw(string name) => Drawing.Load(Path.Combine(Repository.Root, Folder, name + ".svg"), $"heroine/{name}/");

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
        rig.Bone("gaze", "head", 500, 240);
        rig.Bone("mouth", "head", 500, 310);
        rig.Limb("skirt-middle", "hips", (500, 660), (500, 1000));
        foreach (var side in Sides)
        {
            (float X, float Y) At(float x, float y) => side == "left" ? (x, y) : (1000 - x, y);
            rig.Limb("thigh-" + side, "body", At(455, 800), At(458, 1110));
            rig.Limb("shin-" + side, "thigh-" + side, At(458, 1110), At(462, 1450));
            rig.Limb("foot-" + side, "shin-" + side, At(462, 1450), At(460, 1560));
            rig.Limb("arm-" + side, "chest", At(404, 446), At(374, 622));
            rig.Limb("forearm-" + side, "arm-" + side, At(374, 622), At(347, 784));
            rig.Limb("hand-" + side, "forearm-" + side, At(347, 784), At(335, 880));
            rig.Limb("skirt-" + side, "hips", At(450, 660), At(330, 980));
            rig.Limb("hair-" + side, "head", At(372, 300), At(360, 480));
            rig.Limb("tips-" + side, "hair-" + side, At(360, 480), At(345, 720));
            rig.Bone("brow-" + side, "head", At(446, 180).X, 180);
        }
    }

    private static void Slots(Rig rig)
    {
        rig.Slot("shadow", "root");
        rig.Slot("hair-back", "head");
        rig.Slot("train", "hips");
        foreach (var side in Sides) rig.Slot("leg-" + side, "thigh-" + side);
        foreach (var side in Sides) rig.Slot("shoe-" + side, "foot-" + side);
        rig.Slot("torso", "chest");
        rig.Slot("skirt", "hips");
        rig.Slot("bodice", "chest");
        foreach (var side in Sides)
        {
            rig.Slot("arm-" + side, "arm-" + side);
            rig.Slot("hand-" + side, "hand-" + side, "hand");
            rig.Slot("sleeve-" + side, "arm-" + side);
        }

        rig.Slot("head", "head");
        rig.Slot("mouth", "mouth", "smile");
        rig.Slot("eyes", "head");
        rig.Slot("iris", "gaze");
        rig.Slot("lids", "head", "open");
        foreach (var side in Sides) rig.Slot("brow-" + side, "brow-" + side);
        rig.Slot("hair-front", "head");
    }

    private static void Body(Rig rig, Drawing body)
    {
        var skin = rig.Skin();
        skin.Region("shadow", body["shadow"]);
        skin.Net("torso", body["torso"], 6, 14, Trunk);
        foreach (var side in Sides)
        {
            skin.Bend("leg-" + side, body["leg-" + side], 3, 18, 30 * Unit, "thigh-" + side, "shin-" + side, "foot-" + side);
            skin.Bend("arm-" + side, body["arm-" + side], 4, 44, 26 * Unit, "arm-" + side, "forearm-" + side);
            foreach (var hand in new[] { "hand", "open", "point" }) skin.Region("hand-" + side, body[$"{hand}-{side}"], hand);
        }
    }

    private static void Face(Rig rig, Drawing head)
    {
        var skin = rig.Skin();
        skin.Region("head", head["head"]);
        skin.Region("eyes", head["eye-white"]);
        skin.Region("iris", head["iris"]);
        foreach (var lids in new[] { "open", "half", "closed", "happy" }) skin.Region("lids", head["lids-" + lids], lids);
        foreach (var mouth in new[] { "smile", "laugh", "think" }) skin.Region("mouth", head["mouth-" + mouth], mouth);
        foreach (var side in Sides) skin.Region("brow-" + side, head["brow-" + side]);
    }

    private static void Dress(Look skin, Drawing dress)
    {
        skin.Net("skirt", dress["skirt"], 12, 10, Cloth);
        skin.Net("bodice", dress["bodice"], 6, 8, Trunk);
        if (dress.Has("train")) skin.Net("train", dress["train"], 12, 10, Cloth);
        foreach (var side in Sides)
            if (dress.Has("sleeve-" + side)) skin.Bend("sleeve-" + side, dress["sleeve-" + side], 5, 12, 22 * Unit, "arm-" + side, "forearm-" + side);
    }

    private static void Crown(Look skin, Drawing hair)
    {
        skin.Net("hair-back", hair["back"], 8, 12, Strand);
        skin.Net("hair-front", hair["front"], 8, 12, Strand);
    }

    private static void Put(Look skin, Drawing shoes, string name)
    {
        foreach (var side in Sides) skin.Region("shoe-" + side, shoes[$"{name}-{side}"]);
    }

    /// <summary>Hips, spine and chest, from below upwards.</summary>
    private static IEnumerable<(string Bone, float Weight)> Trunk(float x, float y)
    {
        var (waist, ribs) = (Rise(y, 720, 610), Rise(y, 600, 500));
        return [("hips", 1 - waist), ("spine", waist * (1 - ribs)), ("chest", waist * ribs)];
    }

    /// <summary>Cloth hangs from the hips and swings with the skirt's bones further down.</summary>
    private static IEnumerable<(string Bone, float Weight)> Cloth(float x, float y)
    {
        var loose = 1 - Rise(y, 860, 670);
        var aside = Math.Clamp(x / (150 * Unit), -1, 1) * (0.4f + 0.6f * loose);
        return [("hips", 1 - loose), ("skirt-left", loose * MathF.Max(-aside, 0)), ("skirt-right", loose * MathF.Max(aside, 0)), ("skirt-middle", loose * (1 - MathF.Abs(aside)))];
    }

    /// <summary>Hair sits firm on the head and hangs loose on both sides below the ears.</summary>
    private static IEnumerable<(string Bone, float Weight)> Strand(float x, float y)
    {
        var (firm, upper) = (Rise(y, 380, 270), Rise(y, 560, 420));
        var right = Math.Clamp(x / (160 * Unit) + 0.5f, 0, 1);
        return [("head", firm), .. Sides.SelectMany(side => Loose(side, side == "left" ? 1 - right : right))];

        IEnumerable<(string, float)> Loose(string side, float share) => [("hair-" + side, share * (1 - firm) * upper), ("tips-" + side, share * (1 - firm) * (1 - upper))];
    }

    /// <summary>0 below one height of the drawing, 1 above another, soft between them.</summary>
    private static float Rise(float y, float from, float to)
    {
        var t = Math.Clamp((y / Unit - (1560 - from)) / (from - to), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
