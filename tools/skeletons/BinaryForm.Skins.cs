/*
 * Writes the skins part of the binary form to the output that the whole class shares. Skin goes
 * from slots to their attachments, Attachment writes the fields common to the kinds and then those
 * of its own kind, and Vertices packs the points. No field names go out, so a reader must take the
 * bytes in just this order.
 */
using System.Text.Json.Nodes;
using static MySkel.SkeletonWords;

namespace Velvet.Tools.Skeletons;

/// <summary>Skins and what their slots show.</summary>
public sealed partial class BinaryForm
{
    private void Skin(string name, JsonObject slots)
    {
        Text(name);
        Each(slots, (slot, attachments) =>
        {
            // A slot name that slotNames lacks gives -1 here, at which Count throws.
            Count(Array.IndexOf(slotNames, slot));
            Each(attachments, Attachment);
        });
    }

    private void Attachment(string key, JsonObject attachment)
    {
        Text(key);
        Word(attachment, "type", AttachmentTypes, "region");
        // Without a name the key stands in, and without a path this name does, so a bare key is
        // enough.
        var name = (string?)attachment["name"] ?? key;
        Text(name);
        Text((string?)attachment["path"] ?? name);
        Color(attachment);
        switch ((string?)attachment["type"])
        {
            case "mesh":
                RealList(attachment["uvs"]);
                CountList(attachment["triangles"]);
                // The uvs hold two numbers a point, so 8 of them mean 4 vertices; the length of
                // the vertex list can't tell, as it grows with the weights.
                Vertices(attachment, attachment["uvs"]!.AsArray().Count / 2);
                Count((int?)attachment["hull"] ?? 0);
                CountList(attachment["edges"]);
                Reals(attachment, 0, "width", "height");
                break;
            case "linkedmesh":
                Texts(attachment, "parent");
                Text((string?)attachment["skin"] ?? "default");
                Flag(attachment, "deform", true);
                Reals(attachment, 0, "width", "height");
                break;
            case "boundingbox":
                Vertices(attachment, (int)attachment["vertexCount"]!);
                break;
            case "path":
                Vertices(attachment, (int)attachment["vertexCount"]!);
                Flag(attachment, "closed", false);
                Flag(attachment, "constantSpeed", true);
                RealList(attachment["lengths"]);
                break;
            default:
                Reals(attachment, 0, "x", "y", "rotation");
                Reals(attachment, 1, "scaleX", "scaleY");
                Reals(attachment, 0, "width", "height");
                break;
        }
    }

    /// <summary>The count of vertices, whether they have weights, then x and y of each or its bones with index, x, y and weight.</summary>
    private void Vertices(JsonObject attachment, int count)
    {
        var numbers = attachment["vertices"]!.AsArray().Select(number => (float)number!).ToArray();
        // A plain vertex takes two numbers, one with a single bone five (bone count, index, x, y,
        // weight): for 4 vertices, 8 numbers are plain and 20 are weighted.
        var weighted = numbers.Length != count * 2;
        Count(count);
        output.WriteByte(weighted ? (byte)1 : (byte)0);
        if (!weighted)
        {
            foreach (var number in numbers) Real(number);
            return;
        }

        // The header leaves i alone, because a vertex is as long as its bone count makes it.
        for (var i = 0; i < numbers.Length;)
        {
            var bones = (int)numbers[i++];
            Count(bones);
            for (; bones > 0; bones--, i += 4)
            {
                Count((int)numbers[i]);
                foreach (var number in numbers.AsSpan(i + 1, 3)) Real(number);
            }
        }
    }
}
