/*
 * Builds each skin from groups of slots, then of keys, with one attachment for each key. A word
 * for the type picks the branch that reads the remaining fields, in the order of the binary form.
 * Lengths are scaled and bone places and corners checked while reading, so a damaged mesh or path
 * stops the whole reading. Linked meshes may name a parent in a skin that comes later, so they are
 * only noted down and get their parents in LinkMeshes, once all skins are there.
 */
using System.IO;
using static MySkel.SkeletonWords;

namespace MySkel;

/// <summary>Skins and what their slots show.</summary>
public sealed partial class SkeletonReader
{
    /// <summary>
    /// Filled by ReadAttachment while skins are read, and worked off once by LinkMeshes.
    /// </summary>
    private readonly List<LinkedMesh> linkedMeshes = [];

    private void ReadSkin(string name, RecordSource record)
    {
        var skin = new Skin(name);
        // Name and skin are added together, so that a skin's place among the names is its place in
        // data.
        skins.Add(name);
        data.skins.Add(skin);
        if (name == "default") data.defaultSkin = skin;
        foreach (var (slot, attachments) in record.Group("", slots))
            foreach (var (key, attachment) in attachments.Group("")) skin.AddAttachment(slot, key, ReadAttachment(slot, key, attachment));
    }

    private Attachment ReadAttachment(int slot, string key, RecordSource record)
    {
        var type = record.Word("type", AttachmentTypes);
        // The key stands in for a missing name, and the name for a missing path: with the key
        // "arm" alone, the picture looked for is "arm".
        var name = record.Text("name") ?? key;
        var path = record.Text("path") ?? name;
        // Read for each type, though bounding boxes and paths have no use for it: skipping it
        // would leave the binary cursor in front of four unread bytes.
        var color = record.Color();
        switch (AttachmentTypes[type])
        {
            case "mesh":
                return ReadMesh(new(name, loader.FindRegion(path)) { Color = color }, record);
            case "linkedmesh":
                var linked = new MeshAttachment(name, loader.FindRegion(path)) { Color = color };
                linkedMeshes.Add(new(linked, slot, record.Text("parent") ?? "", record.Text("skin") ?? "default"));
                linked.inheritDeform = record.Flag("deform", true);
                (linked.width, linked.height) = (record.Real("width", 0) * scale, record.Real("height", 0) * scale);
                return linked;
            case "boundingbox":
                // Only a mesh can tell its corners from its texture coordinates; here the count
                // has no better fallback than 0.
                return ReadVertices(new BoundingBoxAttachment(name), record, 0);
            case "path":
                var way = ReadVertices(new PathAttachment(name), record, 0);
                way.closed = record.Flag("closed", false);
                way.constantSpeed = record.Flag("constantSpeed", true);
                way.lengths = Scaled(record.Reals("lengths"));
                return Checked(way);
            default:
                return ReadRegion(new(name, loader.FindRegion(path)) { Color = color }, record);
        }
    }

    private RegionAttachment ReadRegion(RegionAttachment region, RecordSource record)
    {
        region.x = record.Real("x", 0) * scale;
        region.y = record.Real("y", 0) * scale;
        region.rotation = record.Real("rotation", 0);
        region.scaleX = record.Real("scaleX", 1);
        region.scaleY = record.Real("scaleY", 1);
        region.width = record.Real("width", 0) * scale;
        region.height = record.Real("height", 0) * scale;
        region.UpdateOffset();
        return region;
    }

    private MeshAttachment ReadMesh(MeshAttachment mesh, RecordSource record)
    {
        // Two coordinates a corner: half their number is the count for a mesh that does not give
        // its own.
        var uvs = record.Reals("uvs");
        mesh.triangles = record.Counts("triangles");
        ReadVertices(mesh, record, uvs.Length / 2);
        mesh.SetRegionUVs(uvs);
        // The outline serves editors only, but the binary form has it here.
        record.Count("hull", 0);
        record.Counts("edges");
        (mesh.width, mesh.height) = (record.Real("width", 0) * scale, record.Real("height", 0) * scale);
        // The record's own count of corners may differ from that of the coordinates, so both are
        // compared. With 8 coordinates there are 4 corners and triangles may name 0 to 3; the cast
        // turns negative ones into huge numbers, which fail as well.
        if (uvs.Length != mesh.worldVerticesLength || Array.Exists(mesh.triangles, corner => (uint)corner >= uvs.Length / 2))
            throw new InvalidDataException($"The mesh \"{mesh.name}\" names corners that it does not have");
        return mesh;
    }

    private T ReadVertices<T>(T attachment, RecordSource record, int corners) where T : VertexAttachment
    {
        corners = record.Corners(corners);
        (attachment.bones, attachment.vertices) = record.Vertices(corners);
        // Always x and y for each corner, even where the weighted vertices array is longer.
        attachment.worldVerticesLength = corners * 2;
        if (attachment.bones is null) Scaled(attachment.vertices);
        else CheckWeights(attachment.bones, attachment.vertices, corners);
        return attachment;
    }

    /// <summary>Scales places but not weights, and finds out whether every corner has its bones.</summary>
    private void CheckWeights(int[] weighted, float[] vertices, int corners)
    {
        // Each corner is a count followed by that many bones. For 2, 0, 3, 1, 3 the loop goes from
        // 0 to 3 to 5 and takes two corners off; anything but 0 left over means that the lists do
        // not fit.
        for (var at = 0; at < weighted.Length; at += weighted[at] + 1, corners--)
            for (var bone = 1; bone <= weighted[at]; bone++) bones.Checked(weighted[at + bone]);
        if (corners != 0) throw new InvalidDataException("Not every corner of a mesh has its bones");
        // Numbers come in threes, x, y and weight, and the third is left alone.
        for (var i = 0; i < vertices.Length; i += 3) (vertices[i], vertices[i + 1]) = (vertices[i] * scale, vertices[i + 1] * scale);
    }

    private static PathAttachment Checked(PathAttachment path)
    {
        // Each point of a path has three corners; an open path has one curve less than points.
        var curves = path.worldVerticesLength / 6 - (path.closed ? 0 : 1);
        // Lengths are needed only without constant speed, at least one for each curve. 18 numbers
        // are 3 points: 3 curves when closed, 2 when open.
        var measured = path.constantSpeed || path.lengths.Length >= curves;
        return curves > 0 && measured ? path : throw new InvalidDataException($"The path \"{path.name}\" is too short");
    }

    private void LinkMeshes()
    {
        // The parent is looked for under the linked mesh's own slot. A missing skin, a missing
        // attachment and one that is no mesh all give the same error.
        foreach (var (mesh, slot, parent, skin) in linkedMeshes)
            mesh.SetParent(data.FindSkin(skin)?.GetAttachment(slot, parent) as MeshAttachment
                ?? throw new InvalidDataException($"There is no mesh \"{parent}\" in the skin \"{skin}\""));
    }

    private readonly record struct LinkedMesh(MeshAttachment Mesh, int Slot, string Parent, string Skin);
}
