/*
 * Works out where the bones are and what the slots show at one moment of an animation. The
 * constructor places all bones at once, while Slots reads the JSON anew whenever it is walked
 * through. Sample and Color both rely on Between, which finds the key in force and the progress to
 * the next; before a track's first key, the skeleton's own values count.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Nodes;

namespace Velvet.Tools.Skeletons;

/// <summary>A skeleton at one moment of one animation, as far as a look at the art needs it: bones and slots, no constraints.</summary>
public sealed class Pose
{
    private readonly JsonObject _skeleton;
    private readonly JsonObject? _animation;
    private readonly float _time;
    /// <summary>
    /// Holds places in the order of the skeleton's bones, so a bone's number there is its index
    /// here; _indices maps names to the same numbers.
    /// </summary>
    private readonly List<Affine> _places = [];
    private readonly Dictionary<string, int> _indices = [];

    public Pose(JsonObject skeleton, string? animation, float time)
    {
        (_skeleton, _time) = (skeleton, time);
        // Without an animation the skeleton is taken as it stands; an unknown name throws.
        if (animation != null) _animation = skeleton["animations"]?[animation]?.AsObject() ?? throw new KeyNotFoundException($"No animation \"{animation}\".");
        // Parents must be listed before their children, because Place looks up the parent's
        // finished place.
        foreach (var bone in skeleton["bones"]!.AsArray()) Place(bone!.AsObject());
    }

    /// <summary>The names of the slots in drawing order with what they show and in which colour.</summary>
    public IEnumerable<(JsonObject Slot, string Shown, string Color)> Slots()
    {
        foreach (var slot in _skeleton["slots"]!.AsArray().Select(node => node!.AsObject()))
        {
            var name = (string)slot["name"]!;
            var timelines = _animation?["slots"]?[name]?.AsObject();
            // A key without a name hides the slot, even if the slot has an attachment of its own.
            var shown = Last(timelines?["attachment"]) is { } key ? (string?)key["name"] : (string?)slot["attachment"];
            if (shown != null) yield return (slot, shown, Color(timelines?["color"]) ?? (string?)slot["color"] ?? "FFFFFFFF");
        }
    }

    public Affine PlaceOf(string bone) => _places[_indices[bone]];

    public Affine PlaceOf(int bone) => _places[bone];

    private void Place(JsonObject bone)
    {
        var name = (string)bone["name"]!;
        var timelines = _animation?["bones"]?[name]?.AsObject();
        float Field(string field, float missing = 0) => (float?)bone[field] ?? missing;
        // Turns, moves and shears are added to the bone's values, so they default to 0; scales are
        // multiplied and default to 1. A scaleX of 2 with a key of 1.5 gives 3.
        var turn = Sample(timelines?["rotate"], ["angle"], 0)[0];
        var move = Sample(timelines?["translate"], ["x", "y"], 0);
        var scale = Sample(timelines?["scale"], ["x", "y"], 1);
        var shear = Sample(timelines?["shear"], ["x", "y"], 0);
        var place = Affine.Of(Field("x") + move[0], Field("y") + move[1], Field("rotation") + turn, Field("scaleX", 1) * scale[0], Field("scaleY", 1) * scale[1], Field("shearX") + shear[0], Field("shearY") + shear[1]);
        // The count before adding is the index the place is about to get, so these two lines
        // belong together. A repeated name throws.
        _indices.Add(name, _places.Count);
        _places.Add(bone["parent"] is { } parent ? PlaceOf((string)parent!) * place : place);
    }

    private JsonObject? Last(JsonNode? keys) => keys?.AsArray().Select(key => key!.AsObject()).LastOrDefault(key => Time(key) <= _time);

    private string? Color(JsonNode? keys)
    {
        if (keys == null) return null;
        var channels = keys.AsArray().Select(key => Convert.FromHexString((string)key!["color"]!)).ToArray();
        var (i, t) = Between(keys.AsArray());
        if (i < 0) return null;
        // Each channel is blended as a byte: FF to 00 at a quarter gives 191.25, written as BF.
        return string.Concat(channels[i].Zip(channels[Math.Min(i + 1, channels.Length - 1)], (a, b) => ((int)MathF.Round(a + (b - a) * t)).ToString("X2")));
    }

    private float[] Sample(JsonNode? track, string[] fields, float missing)
    {
        if (track == null) return [.. fields.Select(_ => missing)];
        var keys = track.AsArray();
        var (i, t) = Between(keys);
        if (i < 0) return [.. fields.Select(_ => missing)];
        var next = keys[Math.Min(i + 1, keys.Count - 1)]!;
        // From 1 to 3 at a quarter gives 1.5. A field left out of a key counts as the missing
        // value.
        return [.. fields.Select(field => ((float?)keys[i]![field] ?? missing, (float?)next[field] ?? missing)).Select(pair => pair.Item1 + (pair.Item2 - pair.Item1) * t)];
    }

    /// <summary>The key before the moment, and how far the curve to the next one has come.</summary>
    private (int Key, float Progress) Between(JsonArray keys)
    {
        var i = Enumerable.Range(0, keys.Count).LastOrDefault(k => Time(keys[k]!) <= _time, -1);
        // On or after the last key its value is held.
        if (i < 0 || i == keys.Count - 1) return (i, 0);
        // The next key is later than the moment, so the divisor is above zero. Keys at 1 and 3
        // give 0.25 at 1.5.
        var t = (_time - Time(keys[i]!)) / (Time(keys[i + 1]!) - Time(keys[i]!));
        // No curve means even progress; anything but an array, such as a word, holds the key until
        // the next.
        return (i, keys[i]!["curve"] switch { null => t, JsonArray curve => Ease(curve, t), _ => 0 });
    }

    private static float Ease(JsonArray curve, float x)
    {
        static float At(float a, float b, float t) => 3 * (1 - t) * (1 - t) * t * a + 3 * (1 - t) * t * t * b + t * t * t;
        var (low, high) = (0f, 1f);
        // Halves the range eleven times to find where the curve's x reaches the given one, then
        // reads y there. This needs an x that does not turn back.
        while (high - low > 0.0005f)
        {
            var middle = (low + high) / 2;
            if (At((float)curve[0]!, (float)curve[2]!, middle) < x) low = middle;
            else high = middle;
        }

        return At((float)curve[1]!, (float)curve[3]!, low);
    }

    /// <summary>
    /// A key may leave out its time, which then is 0.
    /// </summary>
    private static float Time(JsonNode key) => (float?)key["time"] ?? 0;
}
