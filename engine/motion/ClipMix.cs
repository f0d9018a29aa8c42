namespace VelvetEngine;

/// <summary>The clip that plays, and the one that it takes over from.</summary>
internal sealed class ClipMix
{
    private ClipRun? before;
    private float fade;
    private float faded;

    public ClipRun? Current { get; private set; }

    /// <summary>The one before is still seen.</summary>
    public bool IsFading => faded < fade;

    public void Play(ClipRun? run, float seconds)
    {
        before = ReferenceEquals(run, Current) ? null : Current;
        (Current, fade, faded) = (run, before is null ? 0 : seconds, 0);
        run?.Rewind();
    }

    public void Clear()
    {
        before = Current = null;
        fade = faded = 0;
    }

    /// <summary>Moves both on and shows them, then calls what lay on the way.</summary>
    public void Advance(float seconds)
    {
        if (IsFading && before is not null)
        {
            faded += seconds;
            before.Advance(seconds);
            before.Show(1);
        }
        Current?.Advance(seconds);
        Current?.Show(IsFading ? faded / fade : 1);
        Current?.CallPassed();
    }
}
