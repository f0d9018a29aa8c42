using System.Text.Json.Nodes;

namespace Velvet.Tools.Skeletons;

/// <summary>Movements that many skeletons share.</summary>
public sealed partial class Movement
{
    /// <summary>Swells and sinks a bone, a number of times in so many seconds.</summary>
    public void Breathe(string bone, float seconds, int times, float amount) =>
        Scale(bone, [.. Enumerable.Range(0, times * 2 + 1).Select(i => (i * seconds / times / 2, i % 2 == 0 ? 1 : 1 - amount * 0.6f, i % 2 == 0 ? 1 : 1 + amount))]);

    /// <summary>Presses a bone flat at a moment and lets it wobble back.</summary>
    public void Squash(string bone, float start, float amount, float settle = 0.4f) => Scale(bone,
        (start, 1, 1),
        (start + settle * 0.2f, 1 + amount, 1 - amount),
        (start + settle * 0.5f, 1 - amount * 0.45f, 1 + amount * 0.5f),
        (start + settle * 0.75f, 1 + amount * 0.15f, 1 - amount * 0.18f),
        (start + settle, 1, 1));

    /// <summary>Throws a bone up and lets it fall back, so high, so often.</summary>
    public void Hop(string bone, float height, float seconds, int times = 1) =>
        Move(bone, [.. Enumerable.Range(0, times * 2 + 1).Select(i => (i * seconds / times / 2, 0f, i % 2 == 0 ? 0 : height))]);

    /// <summary>Swells a bone until it is gone.</summary>
    public void Burst(string bone, float seconds, float size = 1.25f) =>
        Scale(bone, (0, 1, 1), (seconds * 0.25f, 0.88f, 0.88f), (seconds * 0.6f, size, size), (seconds, 0.02f, 0.02f));

    /// <summary>Rocks a bone to both sides and back, beginning at a part of its swing.</summary>
    public void Sway(string bone, float degrees, float seconds, int times = 1, float phase = 0)
    {
        var steps = times * 8;
        Rotate(bone, [.. Enumerable.Range(0, steps + 1).Select(i => (i * seconds / steps, degrees * MathF.Sin((i / 8f + phase) * MathF.Tau)))]);
    }

    /// <summary>Spins a bone evenly, so often and to the left when positive; angles between keys take the short way, so each turn has three.</summary>
    public void Spin(string bone, float seconds, int turns)
    {
        var steps = 3 * Math.Abs(turns);
        Keys(
            "bones",
            bone,
            "rotate",
            Enumerable.Range(0, steps + 1)
                .Select(i => new JsonObject { ["time"] = Rig.Round(i * seconds / steps), ["angle"] = i * 120 * Math.Sign(turns) }));
    }
}
