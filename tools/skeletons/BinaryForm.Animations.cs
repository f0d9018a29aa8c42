/*
 * Writes one animation of a JSON skeleton in binary form. Animation goes through the kinds of
 * tracks in a fixed order and passes each list of keys to Keys, which writes the count, times,
 * values and curves. Owners are written as places in the name arrays, so those must be filled
 * first.
 */
using System.Text.Json.Nodes;

namespace Velvet.Tools.Skeletons;

/// <summary>Animations and their keys.</summary>
public sealed partial class BinaryForm
{
    /// <summary>
    /// No marker is written between the sections, so their order here is part of the format and
    /// must not change.
    /// </summary>
    private void Animation(string name, JsonObject animation)
    {
        Text(name);
        Each(Group(animation, "slots"), (slot, tracks) =>
        {
            Count(Array.IndexOf(slotNames, slot));
            // A missing track still writes a count of 0, which holds its place among the others.
            Keys(tracks["attachment"], false, key => Texts(key, "name"));
            Keys(tracks["color"], true, Color);
        });
        Each(Group(animation, "bones"), (bone, tracks) =>
        {
            Count(Array.IndexOf(boneNames, bone));
            Keys(tracks["rotate"], true, key => Reals(key, 0, "angle"));
            Keys(tracks["translate"], true, key => Reals(key, 0, "x", "y"));
            Keys(tracks["scale"], true, key => Reals(key, 1, "x", "y"));
            Keys(tracks["shear"], true, key => Reals(key, 0, "x", "y"));
        });
        Each(animation, "ik", keys => Keys(keys, true, key =>
        {
            Reals(key, 1, "mix");
            Flag(key, "bendPositive", true);
        }));
        Each(animation, "transform", keys => Keys(keys, true, key => Reals(key, 1, "rotateMix", "translateMix", "scaleMix", "shearMix")));
        Each(animation, "paths", tracks =>
        {
            Keys(tracks["position"], true, key => Reals(key, 0, "position"));
            Keys(tracks["spacing"], true, key => Reals(key, 0, "spacing"));
            Keys(tracks["mix"], true, key => Reals(key, 1, "rotateMix", "translateMix"));
        });
        Each(Group(animation, "deform"), (skin, slots) =>
        {
            Count(Array.IndexOf(skinNames, skin));
            Each(slots, (slot, meshes) =>
            {
                Count(Array.IndexOf(slotNames, slot));
                Count(meshes.Count);
                foreach (var (mesh, keys) in meshes)
                {
                    Text(mesh);
                    Keys(keys, true, key =>
                    {
                        // A key that leaves out its offset starts at 0.
                        Count((int?)key["offset"] ?? 0);
                        RealList(key["vertices"]);
                    });
                }
            });
        });
        Keys(animation["drawOrder"], false, key =>
        {
            // A key without offsets writes a count of 0 and nothing more.
            var offsets = key["offsets"]?.AsArray() ?? [];
            Count(offsets.Count);
            foreach (var offset in offsets)
            {
                Index(slotNames, offset!["slot"]);
                Signed((int)offset["offset"]!);
            }
        });
        Keys(animation["events"], false, key =>
        {
            Index(eventNames, key["name"]);
            // What a key leaves out comes from the event's own entry in the file, then from 0 or
            // empty text: with an "int" of 3 there and none in the key, 3 is written.
            var own = Group(Group(file, "events"), (string)key["name"]!);
            Signed((int?)key["int"] ?? (int?)own["int"] ?? 0);
            Real((float?)key["float"] ?? (float?)own["float"] ?? 0);
            Text((string?)key["string"] ?? (string?)own["string"] ?? "");
        });
    }

    /// <summary>Each key is its time, its values and, where it can have one and is not the last, its curve: 0 straight, 1 stepped, 2 and four numbers.</summary>
    private void Keys(JsonNode? track, bool curved, Action<JsonObject> values)
    {
        var keys = track?.AsArray() ?? [];
        Count(keys.Count);
        foreach (var key in keys.Select(node => node!.AsObject()))
        {
            Reals(key, 0, "time");
            values(key);
            // Compares references, so only the last node itself goes without a curve, even if an
            // earlier key has equal content.
            if (!curved || key == keys[^1]) continue;
            // Any value that is neither missing nor an array counts as stepped.
            Count(key["curve"] switch { null => 0, JsonArray => 2, _ => 1 });
            if (key["curve"] is JsonArray curve)
                foreach (var number in curve) Real((float)number!);
        }
    }

    /// <summary>The tracks of constraints, each named by its place among the constraints of its kind.</summary>
    private void Each(JsonObject animation, string kind, Action<JsonNode> tracks)
    {
        // Animations say "paths" where the constraints are listed under "path"; the other kinds
        // share one name.
        var names = Names(kind == "paths" ? "path" : kind);
        var owners = Group(animation, kind);
        Count(owners.Count);
        foreach (var (name, value) in owners)
        {
            Count(Array.IndexOf(names, name));
            tracks(value!);
        }
    }
}
