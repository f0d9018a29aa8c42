using System.Collections;

namespace Velvet.Developer;

/// <summary>Moves its object: one cycle whenever it is asked to, or cycle after cycle while it loops. Switched off, it puts the object back.</summary>
public abstract class WorldObjectAnimation : Component
{
    private bool isPlaying;

    public virtual bool IsPlay => isPlaying;

    /// <summary>Another movement of the same object loops: this one stays as it is.</summary>
    public bool IsCantLoop { get; set; }

    /// <summary>It begins by itself and has no end.</summary>
    public bool IsLoop { get; set; }

    /// <summary>Seconds between two cycles.</summary>
    protected virtual float Rest => 0;

    protected virtual bool CanPlay => true;

    public void SetLoop(bool isLoop)
    {
        if (!IsCantLoop) IsLoop = isLoop;
    }

    public bool Active() => Enabled;
    public void Enable() => Enabled = true;
    public void Disable() => Enabled = false;

    public virtual void Actor()
    {
        if (!IsOn || isPlaying || !CanPlay) return;
        isPlaying = true;
        StartRoutine(Play());
    }

    protected abstract IEnumerator Cycle();

    /// <summary>Leaves the object as it was before.</summary>
    protected virtual void PutBack() { }

    /// <summary>The last cycle is over.</summary>
    protected virtual void OnOver() { }

    protected override void OnEnabled() => BeginLoop();

    /// <summary>Looks again: it may have been told to loop since it was switched on.</summary>
    protected override void OnFirstFrame() => BeginLoop();

    protected override void OnDisabled()
    {
        StopAllRoutines();
        isPlaying = false;
        PutBack();
    }

    private void BeginLoop()
    {
        if (IsLoop) Actor();
    }

    private IEnumerator Play()
    {
        yield return Cycle();
        while (IsLoop)
        {
            if (Rest > 0) yield return Wait.Seconds(Rest);
            yield return Cycle();
        }
        isPlaying = false;
        OnOver();
    }
}
