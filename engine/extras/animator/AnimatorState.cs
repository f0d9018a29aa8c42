namespace VelvetEngine;

/// <summary>A named clip, or nothing but a name.</summary>
[Shared]
public sealed class AnimatorState(string name, Clip? clip = null)
{
    public string Name { get; } = name;
    public Clip? Clip { get; } = clip;
    public float Speed { get; init; } = 1;
    public StateListener? Listener { get; init; }

    /// <summary>Seconds that it takes at its own speed.</summary>
    public float Length => Clip is null || Speed == 0 ? 0 : Clip.Length / Speed;
}
