namespace VelvetEngine;

/// <summary>
/// The time of a tween: delay, passes, callbacks and end. Runs are used again and again; each use is a life of its own,
/// so that a handle of an earlier life moves nothing.
/// </summary>
internal abstract class TweenRun
{
    /// <summary>Sums of steps miss a length by less than this.</summary>
    protected const double Hair = Clock.Hair;

    private bool hasStarted;
    private double clock;

    public int Life { get; private set; }

    /// <summary>Ended or killed: it does nothing any more.</summary>
    public bool IsOver { get; set; }

    /// <summary>Part of a sequence, which moves it.</summary>
    public bool IsNested { get; set; }

    /// <summary>The step in which it was made; it moves from the next one on.</summary>
    public long MadeAt { get; set; }

    /// <summary>What it belongs to: it ends silently with it.</summary>
    public WorldItem? Owner { get; set; }

    public string? Name { get; set; }
    public bool IsLasting { get; set; }

    /// <summary>After its end it stands still until it is undone or killed.</summary>
    public bool CanBeUndone { get; set; }
    public float Delay { get; set; }

    /// <summary>Seconds of one pass.</summary>
    public double Length { get; protected set; }

    /// <summary>How often it runs; 0 is endless.</summary>
    public int Passes { get; set; }

    public bool GoesBackAndForth { get; set; }
    public Func<float, float> Ease { get; set; } = Eases.FunctionOf(VelvetEngine.Ease.Linear);
    public Action? Started { get; set; }
    public Action? Stepped { get; set; }
    public Action? Ended { get; set; }

    public double TotalLength => Delay + Length * Math.Max(1, Passes);

    /// <summary>Its last value has been shown; in a sequence that runs again it goes back to false.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>What it belongs to has gone.</summary>
    public virtual bool IsOrphan => Owner is { Gone: true };

    /// <summary>Makes a used run fresh.</summary>
    public virtual void Begin()
    {
        Life++;
        MadeAt = Clock.Step;
        (IsOver, IsNested, IsLasting, CanBeUndone, GoesBackAndForth, HasEnded, hasStarted) = (false, false, false, false, false, false, false);
        (Delay, Length, Passes, clock) = (0, 0, 1, 0);
    }

    /// <summary>Lets go of everything that it holds.</summary>
    public virtual void Release()
    {
        Life++;
        Owner = null;
        Name = null;
        Started = Stepped = Ended = null;
    }

    /// <summary>Moves on by a step; returns whether it is still needed.</summary>
    public bool Step(double delta)
    {
        if (IsOver || IsOrphan) return false;
        if (HasEnded) return true;
        clock += delta;
        Show(clock);
        return !IsOver && (!HasEnded || CanBeUndone);
    }

    /// <summary>Shows the state at a time after its making, or after its place in a sequence.</summary>
    public void Show(double time)
    {
        if (IsOver || IsOrphan) return;
        var passed = time - Delay;
        if (passed < -Hair || passed <= Hair && (Length > 0 || Passes == 0)) return;
        if (!Start()) return;
        var isLast = Passes > 0 && passed >= Length * Passes - Hair;
        if (isLast) Place(Passes - 1, 1);
        else Place(passed);
        if (IsOver) return;
        Guarded.Call(Stepped);
        if (!isLast || IsOver) return;
        HasEnded = true;
        Guarded.Call(Ended);
    }

    /// <summary>The same while its sequence runs backwards: nothing is called.</summary>
    public void ShowBackwards(double time)
    {
        if (IsOver || IsOrphan || !hasStarted) return;
        var passed = time - Delay;
        if (passed > Hair && passed >= Length * Passes - Hair) return;
        HasEnded = false;
        if (passed <= Hair) ShowStart();
        else Place(passed);
    }

    /// <summary>Shows the end without calling anything.</summary>
    public virtual void JumpToEnd()
    {
        if (IsOver || IsOrphan || !Start(silently: true)) return;
        Place(Math.Max(1, Passes) - 1, 1);
    }

    /// <summary>Back to the values that it found when it started.</summary>
    public void Rewind()
    {
        if (IsOver || IsOrphan || !hasStarted) return;
        HasEnded = false;
        ShowStart();
    }

    /// <summary>Ends it, in a sequence also single parts, if it is among the chosen.</summary>
    public virtual void Kill(in TweenChoice choice, bool toEnd)
    {
        if (choice.Takes(this)) Kill(toEnd);
    }

    public void Kill(bool toEnd)
    {
        if (toEnd) JumpToEnd();
        IsOver = true;
    }

    /// <summary>Reads where the movement begins.</summary>
    protected abstract void ReadStart();

    protected abstract void ShowStart();

    /// <summary>Shows a share of the way in a pass.</summary>
    protected abstract void ShowShare(int pass, double share);

    /// <summary>An error in reading or writing ends the tween: it would come again in every step.</summary>
    protected void EndBy(Exception error)
    {
        Log.Exception(error);
        IsOver = true;
    }

    private bool Start(bool silently = false)
    {
        if (hasStarted) return true;
        hasStarted = true;
        ReadStart();
        if (!silently) Guarded.Call(Started);
        return !IsOver;
    }

    /// <summary>The end of a pass is shown before the next one begins.</summary>
    private void Place(double passed)
    {
        var pass = Length > 0 ? (int)((passed - Hair) / Length) : 0;
        Place(pass, Length > 0 ? Math.Min(1, passed / Length - pass) : 1);
    }

    private void Place(int pass, double share) =>
        ShowShare(pass, Ease((float)(GoesBackAndForth && pass % 2 == 1 ? 1 - share : share)));
}
