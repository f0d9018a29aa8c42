using System.Collections;

namespace VelvetEngine;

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
