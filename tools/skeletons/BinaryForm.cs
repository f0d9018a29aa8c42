/*
 * Turns the JSON text of a skeleton into bytes in a single pass. Write parses the text, lets the
 * constructor gather the names that references are looked up in, and then sends each list through
 * All or Each, which put a count before the records. The record methods rest on small helpers that
 * fill in missing fields and end in Real, Number or a plain byte write. All of them append to one
 * stream, and nothing marks where a field begins, so moving a call changes the format for whoever
 * reads it.
 */
using System.Buffers.Binary;
using System.IO;
using System.Text;
using System.Text.Json.Nodes;
using static MySkel.SkeletonWords;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// Writes a skeleton's JSON as the binary form. Every field is written, missing ones with the value that the text form
/// gives them, in the order of the methods below. A list begins with its count, a track with the count of its keys (0:
/// no such track). Words from a fixed list are the word's place in it; bones, slots, skins, events and constraints are
/// named by their place in the file; whole numbers that can be negative have their sign in the lowest bit.
/// </summary>
public sealed partial class BinaryForm
{
    private readonly MemoryStream output = new();
    private readonly JsonObject file;
    private readonly string[] boneNames, slotNames, skinNames, eventNames;

    /// <summary>
    /// The names are gathered before anything is written, since a record may point to one that
    /// comes later. They keep the order of the file, in which the records are written too, so a
    /// place in an array is also the place of the record.
    /// </summary>
    private BinaryForm(JsonObject root)
    {
        file = root;
        boneNames = Names("bones");
        slotNames = Names("slots");
        skinNames = [.. Group(root, "skins").Select(pair => pair.Key)];
        eventNames = [.. Group(root, "events").Select(pair => pair.Key)];
    }

    /// <summary>The binary form of a skeleton's JSON text.</summary>
    public static byte[] Write(string json)
    {
        var form = new BinaryForm(JsonNode.Parse(json)!.AsObject());
        form.Skeleton();
        form.All("bones", form.Bone);
        form.All("slots", form.Slot);
        form.All("ik", form.Ik);
        form.All("transform", form.Transform);
        form.All("path", form.Path);
        form.Each(Group(form.file, "skins"), form.Skin);
        form.Each(Group(form.file, "events"), form.Event);
        form.Each(Group(form.file, "animations"), form.Animation);
        return form.output.ToArray();
    }

    private void Skeleton()
    {
        var head = Group(file, "skeleton");
        Texts(head, "hash", "version");
        Reals(head, 0, "width", "height");
        Reals(head, 30, "fps");
        Texts(head, "images");
    }

    private void Bone(JsonObject bone)
    {
        Texts(bone, "name");
        // Moved up by one to make room for a bone without a parent: IndexOf gives -1 for it, which
        // becomes 0, while the bone at place 2 is written as 3.
        Count(Array.IndexOf(boneNames, (string?)bone["parent"]) + 1);
        Reals(bone, 0, "length", "x", "y", "rotation");
        Reals(bone, 1, "scaleX", "scaleY");
        Reals(bone, 0, "shearX", "shearY");
        Word(bone, "transform", TransformModes, "normal");
    }

    private void Slot(JsonObject slot)
    {
        Texts(slot, "name");
        Index(boneNames, slot["bone"]);
        Color(slot);
        Texts(slot, "attachment");
        Word(slot, "blend", BlendModes, "normal");
    }

    private void Ik(JsonObject ik)
    {
        Constrained(ik, boneNames);
        Reals(ik, 1, "mix");
        Flag(ik, "bendPositive", true);
    }

    private void Transform(JsonObject transform)
    {
        Constrained(transform, boneNames);
        Reals(transform, 0, "rotation", "x", "y", "scaleX", "scaleY", "shearY");
        Reals(transform, 1, "rotateMix", "translateMix", "scaleMix", "shearMix");
    }

    private void Path(JsonObject path)
    {
        // The target of a path is looked up among the slots, that of the other two constraints
        // among the bones.
        Constrained(path, slotNames);
        Word(path, "positionMode", PositionModes, "percent");
        Word(path, "spacingMode", SpacingModes, "length");
        Word(path, "rotateMode", RotateModes, "tangent");
        Reals(path, 0, "rotation", "position", "spacing");
        Reals(path, 1, "rotateMix", "translateMix");
    }

    private void Constrained(JsonObject constraint, string[] targets)
    {
        Texts(constraint, "name");
        Count((int?)constraint["order"] ?? 0);
        var bones = constraint["bones"]!.AsArray();
        Count(bones.Count);
        foreach (var bone in bones) Index(boneNames, bone);
        Index(targets, constraint["target"]);
    }

    private void Event(string name, JsonObject values)
    {
        Text(name);
        // Signed, because Count would throw on a negative number.
        Signed((int?)values["int"] ?? 0);
        Reals(values, 0, "float");
        Text((string?)values["string"] ?? "");
    }

    /// <summary>
    /// Serves groups keyed by name, where the key is handed on because the record itself need not
    /// hold it. An empty group is just a count of 0.
    /// </summary>
    private void Each(JsonObject group, Action<string, JsonObject> write)
    {
        Count(group.Count);
        foreach (var (name, value) in group) write(name, value!.AsObject());
    }

    private void All(string list, Action<JsonObject> write)
    {
        var records = file[list]?.AsArray() ?? [];
        Count(records.Count);
        foreach (var record in records) write(record!.AsObject());
    }

    private string[] Names(string list) => [.. (file[list]?.AsArray() ?? []).Select(record => (string)record!["name"]!)];

    private static JsonObject Group(JsonObject parent, string name) => parent[name]?.AsObject() ?? new();

    /// <summary>
    /// A missing or unknown name gives -1 and makes Count throw, so a broken reference stops the
    /// writing.
    /// </summary>
    private void Index(string[] names, JsonNode? name) => Count(Array.IndexOf(names, (string?)name));

    /// <summary>
    /// Only a missing field takes the default; a word that is not in the list throws in Count.
    /// </summary>
    private void Word(JsonObject record, string field, string[] words, string missing) => Count(Array.IndexOf(words, (string?)record[field] ?? missing));

    /// <summary>
    /// The ?? binds before the ?:, so the default replaces a missing field and the result then
    /// picks the byte.
    /// </summary>
    private void Flag(JsonObject record, string field, bool missing) => output.WriteByte((bool?)record[field] ?? missing ? (byte)1 : (byte)0);

    /// <summary>
    /// Two hex digits make a byte, so the default is four bytes of 255. No length goes out, so a
    /// colour needs all eight digits.
    /// </summary>
    private void Color(JsonObject record) => output.Write(Convert.FromHexString((string?)record["color"] ?? "FFFFFFFF"));

    private void Texts(JsonObject record, params string[] fields)
    {
        foreach (var field in fields) Text((string?)record[field]);
    }

    private void Reals(JsonObject record, float missing, params string[] fields)
    {
        foreach (var field in fields) Real((float?)record[field] ?? missing);
    }

    /// <summary>
    /// The count is of single numbers, not of pairs or points; a missing list is written as 0.
    /// </summary>
    private void RealList(JsonNode? list)
    {
        Count(list?.AsArray().Count ?? 0);
        foreach (var number in list?.AsArray() ?? []) Real((float)number!);
    }

    private void CountList(JsonNode? list)
    {
        Count(list?.AsArray().Count ?? 0);
        foreach (var number in list?.AsArray() ?? []) Count((int)number!);
    }

    private void Real(float value)
    {
        Span<byte> four = stackalloc byte[4];
        BinaryPrimitives.WriteSingleBigEndian(four, value);
        output.Write(four);
    }

    /// <summary>
    /// Moves the sign to the lowest bit, so that small negative numbers stay short: 0, -1, 1, -2
    /// become 0, 1, 2, 3. The shift by 31 gives all ones for a negative value, which flips the
    /// other bits.
    /// </summary>
    private void Signed(int value) => Number((uint)((value << 1) ^ (value >> 31)));

    /// <summary>
    /// Stops the -1 of a failed IndexOf, which as a uint would be written as a huge number.
    /// </summary>
    private void Count(int value) => Number(value >= 0 ? (uint)value : throw new InvalidDataException("A name in the skeleton has no record."));

    /// <summary>
    /// Seven bits go into a byte, the lowest first, and the top bit says that more follow. 300
    /// becomes AC 02, anything below 128 is one byte, and the largest value takes five.
    /// </summary>
    private void Number(uint value)
    {
        for (; value >= 0x80; value >>= 7) output.WriteByte((byte)(value | 0x80));
        output.WriteByte((byte)value);
    }

    /// <summary>
    /// The length is written plus one, which leaves 0 for null: "hip" is a 4 and three bytes. It
    /// counts UTF-8 bytes, not characters.
    /// </summary>
    private void Text(string? text)
    {
        if (text is null)
        {
            Count(0);
            return;
        }

        var bytes = Encoding.UTF8.GetBytes(text);
        Count(bytes.Length + 1);
        output.Write(bytes);
    }
}
