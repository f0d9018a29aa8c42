namespace VelvetEngine;

/// <summary>What pointer and keys are about to do, each at its step.</summary>
public sealed class Hand
{
    private readonly Queue<(long Step, InputEvent Event)> coming = [];

    /// <summary>Something that has begun goes on, such as a drag.</summary>
    public bool IsBusy => coming.Count > 0;

    /// <summary>How much it has done, or is about to do.</summary>
    internal int Acts { get; private set; }

    /// <summary>Call it before each step of the world.</summary>
    public void Step()
    {
        while (coming.TryPeek(out var due) && due.Step <= Clock.Step) Pointer.Push(coming.Dequeue().Event);
    }

    /// <summary>Lets something happen at once, or some steps later.</summary>
    internal void Push(in InputEvent happened, int after = 0)
    {
        Acts++;
        if (after == 0) Pointer.Push(happened);
        else coming.Enqueue((Clock.Step + after, happened));
    }
}
