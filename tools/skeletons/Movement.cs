using System.Text.Json.Nodes;

namespace Velvet.Tools.Skeletons;

/// <summary>One animation in the making. Keys flow into each other without a jolt and rest where the value turns round.</summary>
public sealed partial class Movement
{
    internal JsonObject Json { get; } = new();

    /// <summary>Turns a bone by degrees.</summary>
    public void Rotate(string bone, params (float Time, float Angle)[] keys) =>
        Track("bones", bone, "rotate", ["angle"], keys.Select(key => (key.Time, new[] { key.Angle })).ToArray());

    /// <summary>Moves a bone by pixels.</summary>
    public void Move(string bone, params (float Time, float X, float Y)[] keys) => Pairs(bone, "translate", keys);

    /// <summary>Stretches a bone.</summary>
    public void Scale(string bone, params (float Time, float X, float Y)[] keys) => Pairs(bone, "scale", keys);

    /// <summary>Slants a bone by degrees.</summary>
    public void Shear(string bone, params (float Time, float X, float Y)[] keys) => Pairs(bone, "shear", keys);

    /// <summary>Changes what a slot shows; null empties it.</summary>
    public void Show(string slot, params (float Time, string? Name)[] keys) =>
        Keys("slots", slot, "attachment", keys.Select(key => Key(key.Time, ("name", key.Name))));

    /// <summary>Tints a slot with colours written as RRGGBBAA.</summary>
    public void Tint(string slot, params (float Time, string Color)[] keys) =>
        Keys("slots", slot, "color", keys.Select(key => Key(key.Time, ("color", key.Color))));

    /// <summary>Raises an event with the values it was declared with.</summary>
    public void Raise(float time, string name) => List("events").Add(Key(time, ("name", name)));

    /// <summary>Raises an event with values of this moment.</summary>
    public void Raise(float time, string name, int number, float real, string text) =>
        List("events").Add(new JsonObject { ["time"] = Rig.Round(time), ["name"] = name, ["int"] = number, ["float"] = real, ["string"] = text });

    /// <summary>Moves slots by so many places in the drawing order; without slots the order is as it was made.</summary>
    public void Order(float time, params (string Slot, int Places)[] moved)
    {
        var key = new JsonObject { ["time"] = Rig.Round(time) };
        if (moved.Length > 0) key["offsets"] = new JsonArray([.. moved.Select(move => new JsonObject { ["slot"] = move.Slot, ["offset"] = move.Places })]);
        List("drawOrder").Add(key);
    }

    /// <summary>Bends a mesh of a skin.</summary>
    public void Deform(string skin, string slot, string mesh, IEnumerable<JsonObject> keys) =>
        Group(Group(Group(Json, "deform"), skin), slot).Add(mesh, new JsonArray([.. keys]));

    /// <summary>Adds keys to a constraint by the fields of the file.</summary>
    public void Keys(string kind, string constraint, IEnumerable<JsonObject> keys) => Group(Json, kind).Add(constraint, new JsonArray([.. keys]));

    /// <summary>Adds keys to one property of a bone, slot or constraint by the fields of the file.</summary>
    public void Keys(string kind, string owner, string property, IEnumerable<JsonObject> keys) =>
        Group(Group(Json, kind), owner).Add(property, new JsonArray([.. keys]));

    private JsonArray List(string name)
    {
        if (Json[name] is not JsonArray list) Json[name] = list = [];
        return list;
    }

    private static JsonObject Group(JsonObject parent, string name)
    {
        if (parent[name] is not JsonObject group) parent[name] = group = new();
        return group;
    }

    private static JsonObject Key(float time, (string Name, string? Value) field) => new() { ["time"] = Rig.Round(time), [field.Name] = field.Value };

    private void Pairs(string bone, string property, (float Time, float X, float Y)[] keys) =>
        Track("bones", bone, property, ["x", "y"], keys.Select(key => (key.Time, new[] { key.X, key.Y })).ToArray());

    private void Track(string kind, string owner, string property, string[] names, (float Time, float[] Values)[] keys) =>
        Keys(kind, owner, property, keys.Select((key, i) =>
        {
            var fields = new JsonObject { ["time"] = Rig.Round(key.Time) };
            for (var n = 0; n < names.Length; n++) fields[names[n]] = Rig.Round(key.Values[n]);
            if (i < keys.Length - 1 && Curve(keys, i) is { } curve) fields["curve"] = curve;
            return fields;
        }));

    private static JsonArray? Curve((float Time, float[] Values)[] keys, int i)
    {
        var lead = Enumerable.Range(0, keys[i].Values.Length).MaxBy(n => MathF.Abs(keys[i + 1].Values[n] - keys[i].Values[n]));
        var change = keys[i + 1].Values[lead] - keys[i].Values[lead];
        if (MathF.Abs(change) < 0.0001f) return null;
        var third = (keys[i + 1].Time - keys[i].Time) / 3 / change;
        return Rig.Numbers([1 / 3f, Slope(keys, i, lead) * third, 2 / 3f, 1 - Slope(keys, i + 1, lead) * third]);
    }

    /// <summary>The speed at a key: none where the value turns round, else between those of both sides. A track that ends as it began runs on into itself.</summary>
    private static float Slope((float Time, float[] Values)[] keys, int i, int n)
    {
        var last = keys.Length - 1;
        if (i == 0 || i == last)
            return last > 1 && keys[0].Values[n] == keys[last].Values[n] ? Between(Speed(keys, last - 1, n), Speed(keys, 0, n)) : 0;
        return Between(Speed(keys, i - 1, n), Speed(keys, i, n));
    }

    private static float Speed((float Time, float[] Values)[] keys, int i, int n) => (keys[i + 1].Values[n] - keys[i].Values[n]) / (keys[i + 1].Time - keys[i].Time);

    private static float Between(float before, float after) => before * after <= 0 ? 0 : 2 * before * after / (before + after);
}
