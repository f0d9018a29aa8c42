namespace VelvetEngine;

/// <summary>Tweens one after another and beside each other.</summary>
public readonly partial struct Tween
{
    /// <summary>
    /// A tween of tweens: <c>Tween.Sequence().Append(a).Join(b).Pause(0.2f).Call(c)</c>. What it takes in belongs to it.
    /// When the target of one part goes, the rest goes on.
    /// </summary>
    public static Tween Sequence() => new(Tweens.NewSequence());

    /// <summary>Starts a tween when everything so far has ended.</summary>
    public Tween Append(Tween part) => Insert(part, static parts => parts.Length);

    /// <summary>Starts a tween together with the one that was added last.</summary>
    public Tween Join(Tween part) => Insert(part, static parts => parts.LastAt);

    /// <summary>Starts a tween at a time from the beginning.</summary>
    public Tween Insert(float at, Tween part)
    {
        if (Parts is { } parts && part.Live is { } run) parts.Insert(run, at);
        return this;
    }

    /// <summary>Lets some time pass.</summary>
    public Tween Pause(float seconds)
    {
        Parts?.Pause(seconds);
        return this;
    }

    /// <summary>Calls an operation when everything so far has ended.</summary>
    public Tween Call(Action operation) => Append(New(null, null, default, 0).Then(operation));

    private Tween Insert(Tween part, Func<SequenceRun, double> at)
    {
        if (Parts is { } parts && part.Live is { } run) parts.Insert(run, at(parts));
        return this;
    }

    private SequenceRun? Parts =>
        Live is { } tween ? tween as SequenceRun ?? throw new InvalidOperationException("Only a sequence takes in other tweens") : null;
}
