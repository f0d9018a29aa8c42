using System.Collections;

namespace VelvetEngine;

/// <summary>
/// What an <see cref="Animator"/> can show: layers of states and the changes between them.
/// <code>
/// new AnimatorStates
/// {
///     new AnimatorLayer("Base")
///     {
///         new AnimatorState("Idle", breathe),
///         new AnimatorState("Click", squash),
///         new AnimatorChange("", "Click") { When = "setClick" },
///         new AnimatorChange("Click", "Idle") { AtEnd = true },
///     },
/// }
/// </code>
/// </summary>
[Shared]
public sealed class AnimatorStates : IEnumerable
{
    private readonly List<AnimatorLayer> layers = [];

    public IReadOnlyList<AnimatorLayer> Layers => layers;

    public void Add(AnimatorLayer layer) => layers.Add(layer);

    IEnumerator IEnumerable.GetEnumerator() => layers.GetEnumerator();
}

/// <summary>States of which one is shown; later layers write over earlier ones. It begins with its first state.</summary>
[Shared]
public sealed class AnimatorLayer(string name) : IEnumerable
{
    private readonly List<AnimatorState> states = [];
    private readonly List<AnimatorChange> changes = [];

    public string Name { get; } = name;
    public IReadOnlyList<AnimatorState> States => states;

    /// <summary>The first one that applies is taken.</summary>
    public IReadOnlyList<AnimatorChange> Changes => changes;

    public void Add(AnimatorState state) => states.Add(state);
    public void Add(AnimatorChange change) => changes.Add(change);

    public AnimatorState? Find(string state) => states.Find(known => known.Name == state);

    IEnumerator IEnumerable.GetEnumerator() => states.GetEnumerator();
}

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

/// <summary>A way from one state to another; from "" it starts in any state but its own end.</summary>
[Shared]
public sealed class AnimatorChange(string from, string to)
{
    public string From { get; } = from;
    public string To { get; } = to;

    /// <summary>The trigger or flag that it waits for.</summary>
    public string? When { get; init; }

    /// <summary>Waits until the flag is off.</summary>
    public bool WhenOff { get; init; }

    /// <summary>Waits for the end of the state's clip.</summary>
    public bool AtEnd { get; init; }

    /// <summary>Seconds in which the new state takes over.</summary>
    public float Fade { get; init; }
}

/// <summary>Hears what happens to a state of an animator.</summary>
public abstract class StateListener
{
    public virtual void OnEnter(Animator animator, AnimatorState state, int layer) { }
    public virtual void OnUpdate(Animator animator, AnimatorState state, int layer) { }
    public virtual void OnExit(Animator animator, AnimatorState state, int layer) { }

    /// <summary>The clip has moved the objects of this step.</summary>
    public virtual void OnMove(Animator animator, AnimatorState state, int layer) { }

    /// <summary>The last chance to move limbs in this step.</summary>
    public virtual void OnInverseKinematics(Animator animator, AnimatorState state, int layer) { }
}
