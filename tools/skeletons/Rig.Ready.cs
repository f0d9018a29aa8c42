/*
 * Loads a finished skeleton file into a rig, so that it can be packed and written like one built
 * in code. Ready copies the file's records, then passes each skin attachment through Cut, which
 * gets its picture from the draw callback and collects it in Parts. Bones and slots arrive as bare
 * JSON without look-up entries, so Pose, PlaceOf and PlaceOfSlot cannot find them.
 */
using System.Text.Json.Nodes;

namespace Velvet.Tools.Skeletons;

public sealed partial class Rig
{
    /// <summary>
    /// A skeleton whose file is finished. In it a part fills the whole drawing; here its picture ends where the part does, and moves there.
    /// What the drawer returns as not cut keeps the place and size that the file gives it.
    /// </summary>
    public static Rig Ready(string path, JsonObject file, Func<string, (Part Part, bool IsCut)> draw)
    {
        var (width, height) = ((float)file["skeleton"]!["width"]!, (float)file["skeleton"]!["height"]!);
        var foot = file["picture"]?["foot"];
        var rig = new Rig(path, (float?)foot?[0] ?? width / 2, (float?)foot?[1] ?? height, width, height);
        // A JsonNode can have only one parent, hence the clones.
        foreach (var (name, list) in new[] { ("bones", rig.bones), ("slots", rig.slots), ("ik", rig.ik), ("transform", rig.transform), ("path", rig.pathConstraints) })
            foreach (var record in file[name]?.AsArray() ?? []) list.Add(record!.DeepClone());
        foreach (var (name, group) in new[] { ("events", rig.events), ("animations", rig.animations) })
            foreach (var (key, record) in file[name]?.AsObject() ?? []) group.Add(key, record!.DeepClone());
        foreach (var (skin, slots) in file["skins"]!.AsObject())
            foreach (var (slot, shown) in slots!.AsObject())
                foreach (var (name, attachment) in shown!.AsObject())
                    rig.Skin(skin).Add(slot, name, rig.Cut(name, attachment!.DeepClone().AsObject(), draw));
        return rig;
    }

    private JsonObject Cut(string name, JsonObject region, Func<string, (Part Part, bool IsCut)> draw)
    {
        // Attachments of another type pass unchanged and add no part; a missing type counts as a
        // region.
        if (region.ContainsKey("type") && (string?)region["type"] != "region") return region;
        var (part, isCut) = draw((string?)region["path"] ?? name);
        Parts.Add(part);
        region["path"] = part.Name;
        if (!isCut) return region;

        var (width, height) = (part.Width * part.Scale, part.Height * part.Scale);
        // The offset from the old picture's centre to the part's, with y turned upwards: a 30 by
        // 40 part at (10, 20) in a 100 by 80 region gives (-25, 0).
        var (right, up) = (part.X * part.Scale + (width - Number("width", 0)) / 2, (Number("height", 0) - height) / 2 - part.Y * part.Scale);
        var (x, y) = Affine.Of(Number("x", 0), Number("y", 0), Number("rotation", 0), Number("scaleX", 1), Number("scaleY", 1)).Apply(right, up);
        (region["x"], region["y"], region["width"], region["height"]) = (Round(x), Round(y), Round(width), Round(height));
        return region;

        float Number(string field, float usual) => (float?)region[field] ?? usual;
    }
}
