using System.Collections;
using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>A body of code that runs up to its next wait once a step at most.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator body)
    {
        Owner = owner;
        Bodies.Push(body);
    }

    internal Component Owner { get; }

    /// <summary>The running body on top of those that wait for it.</summary>
    internal Stack<IEnumerator> Bodies { get; } = new();

    public bool IsDone { get; internal set; }

    /// <summary>The piece that runs now still runs to its next wait; nothing runs after it.</summary>
    public void Stop() => IsDone = true;
}
