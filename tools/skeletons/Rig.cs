using System.Text.Json.Nodes;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// A skeleton in the making. Bones and pictures are placed where they stand in the drawing (pixels, y down); the rig
/// turns that into the lengths and angles of the file, with the drawing's origin as the root.
/// </summary>
public sealed partial class Rig(string path, float originX, float originY, float width, float height)
{
    private readonly JsonArray bones = [], slots = [], ik = [], transform = [], pathConstraints = [];
    private readonly JsonObject skins = new() { ["default"] = new JsonObject() }, events = new(), animations = new();
    private readonly Dictionary<string, Affine> places = [];
    private readonly Dictionary<string, int> boneIndices = [];
    private readonly Dictionary<string, string> slotBones = [];
    private readonly Dictionary<string, float> boneLengths = [];

    /// <summary>The resource path, without ending, under which the game asks for the skeleton.</summary>
    public string Path => path;

    /// <summary>Pixels to a unit of the coordinates in which bones are given, where a drawing is stored at another size.</summary>
    public float Unit { get; init; } = 1;

    /// <summary>Whether the binary form is built beside the text.</summary>
    public bool Binary { get; init; }

    public float Width => width;

    public float Height => height;

    /// <summary>Where the root stands in the drawing.</summary>
    public float OriginX => originX;

    public float OriginY => originY;

    /// <summary>Every part that a skin of this skeleton shows.</summary>
    public HashSet<Part> Parts { get; } = [];

    /// <summary>Adds a bone that stands upright at a point of the drawing.</summary>
    public JsonObject Bone(string name, string? parent, float x, float y) => Bone(name, parent, x, y, 0, 0);

    /// <summary>Adds a bone that points from one point of the drawing to another.</summary>
    public JsonObject Limb(string name, string parent, (float X, float Y) from, (float X, float Y) to)
    {
        var (dx, dy) = ((to.X - from.X) * Unit, (from.Y - to.Y) * Unit);
        return Bone(name, parent, from.X, from.Y, MathF.Atan2(dy, dx) * 180 / MathF.PI, MathF.Sqrt(dx * dx + dy * dy));
    }

    /// <summary>Adds a bone by its own fields, for what the drawing cannot tell (scale, shear, how it follows its parent).</summary>
    public JsonObject Bone(string name, string? parent, float length, Affine place, JsonObject fields)
    {
        fields.Insert(0, "name", name);
        if (parent is not null) fields.Insert(1, "parent", parent);
        if (length != 0) fields["length"] = Round(length);
        places.Add(name, parent is null ? place : places[parent] * place);
        boneIndices.Add(name, bones.Count);
        boneLengths.Add(name, length);
        bones.Add(fields);
        return fields;
    }

    /// <summary>Turns and moves a bone away from how it was drawn: pictures bound to it before and after follow from the drawing.</summary>
    public void Pose(string bone, float degrees, float x = 0, float y = 0)
    {
        var fields = bones[boneIndices[bone]]!.AsObject();
        foreach (var (name, change) in new[] { ("rotation", degrees), ("x", x * Unit), ("y", y * Unit) }) fields[name] = Round((float)(fields[name] ?? 0f) + change);
    }

    /// <summary>Adds a slot on top of those that are there; it shows the attachment of its own name unless told otherwise.</summary>
    public void Slot(string name, string bone, string? attachment = "", string? color = null, string? blend = null)
    {
        var slot = new JsonObject { ["name"] = name, ["bone"] = bone };
        if (color is not null) slot["color"] = color;
        if (attachment is not null) slot["attachment"] = attachment == "" ? name : attachment;
        if (blend is not null) slot["blend"] = blend;
        slotBones.Add(name, bone);
        slots.Add(slot);
    }

    /// <summary>The skin of that name, made when it is new.</summary>
    public Look Skin(string name = "default")
    {
        if (skins[name] is not JsonObject skin) skins[name] = skin = new();
        return new(this, skin);
    }

    /// <summary>Declares an event that animations can raise.</summary>
    public void Event(string name, int number = 0, float real = 0, string text = "")
    {
        var values = new JsonObject();
        if (number != 0) values["int"] = number;
        if (real != 0) values["float"] = real;
        if (text != "") values["string"] = text;
        events[name] = values;
    }

    /// <summary>Adds an animation and lets the caller fill it.</summary>
    public void Animation(string name, Action<Movement> fill)
    {
        var movement = new Movement();
        fill(movement);
        animations.Add(name, movement.Json);
    }

    /// <summary>Gives an animation a second name.</summary>
    public void Copy(string name, string copy) => animations.Add(copy, animations[name]!.DeepClone());

    /// <summary>Adds a constraint of the given kind with the fields of the file.</summary>
    public void Constraint(string kind, JsonObject fields) =>
        (kind switch { "ik" => ik, "transform" => transform, "path" => pathConstraints, _ => throw new ArgumentException(kind) }).Add(fields);

    /// <summary>The whole skeleton as its file stores it.</summary>
    public JsonObject ToJson()
    {
        var root = new JsonObject { ["skeleton"] = new JsonObject { ["version"] = "1", ["width"] = width, ["height"] = height }, ["bones"] = bones.DeepClone() };
        foreach (var (name, part) in new (string, JsonNode)[]
        {
            ("slots", slots),
            ("ik", ik),
            ("transform", transform),
            ("path", pathConstraints),
            ("skins", skins),
            ("events", events),
            ("animations", animations),
        })
            if (part is JsonArray { Count: > 0 } or JsonObject { Count: > 0 }) root[name] = part.DeepClone();
        return root;
    }

    internal static float Round(float value) => MathF.Round(value, 3) + 0f;

    internal static JsonArray Numbers(IEnumerable<float> values) => [.. values.Select(value => (JsonNode)Round(value))];

    internal Affine PlaceOf(string bone) => places[bone];

    internal Affine PlaceOfSlot(string slot) => places[slotBones[slot]];

    internal int IndexOf(string bone) => boneIndices[bone];

    internal (float X, float Y) TipOf(string bone) => places[bone].Apply(boneLengths[bone], 0);

    internal (float X, float Y) FromDrawing(float x, float y) => (x - originX, originY - y);

    private JsonObject Bone(string name, string? parent, float x, float y, float angle, float length)
    {
        var (worldX, worldY) = FromDrawing(x * Unit, y * Unit);
        var above = parent is null ? Affine.Identity : places[parent];
        var (localX, localY) = above.Undo(worldX, worldY);
        var rotation = angle - above.Rotation;
        rotation -= 360 * MathF.Round(rotation / 360);
        var fields = new JsonObject();
        if (Round(localX) != 0) fields["x"] = Round(localX);
        if (Round(localY) != 0) fields["y"] = Round(localY);
        if (Round(rotation) != 0) fields["rotation"] = Round(rotation);
        return Bone(name, parent, length, Affine.Of(localX, localY, rotation), fields);
    }
}
