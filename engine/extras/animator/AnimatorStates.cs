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
