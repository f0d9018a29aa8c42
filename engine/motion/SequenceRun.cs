/*
 * Keeps its parts sorted by their start and turns its share of a pass into a time, which each part
 * gets relative to its own start. Insert and Pause build the line and let Length grow; ShowShare
 * then catches up on passes left behind and moves the parts through RunTo. Backward passes and
 * rewinding go from the last part to the first, so that where two move the same thing the earlier
 * one writes last.
 */
namespace VelvetEngine;

/// <summary>Moves other tweens along one line of time.</summary>
internal sealed class SequenceRun : TweenRun
{
    private readonly List<(TweenRun Run, double At)> parts = new(8);
    private int pass;

    public IReadOnlyList<(TweenRun Run, double At)> Parts => parts;

    /// <summary>Where the part that was added last begins.</summary>
    public double LastAt { get; private set; }

    /// <summary>An endless one also ends when nothing is left that it could move.</summary>
    public override bool IsOrphan =>
        base.IsOrphan || Passes == 0 && parts.Count > 0 && parts.TrueForAll(static part => part.Run.IsOver || part.Run.IsOrphan);

    public override void Begin()
    {
        base.Begin();
        (LastAt, pass) = (0, 0);
        Ease = Eases.FunctionOf(VelvetEngine.Ease.Linear);
    }

    public override void Release()
    {
        base.Release();
        parts.Clear();
    }

    public void Pause(double seconds) => Length += Math.Max(0, seconds);

    public void Insert(TweenRun run, double at)
    {
        if (run.IsNested) throw new InvalidOperationException("A tween is part of one sequence only");
        // Has to come before TotalLength is read below, as does the change of an endless run to
        // one pass.
        if (run is ValueRun value) value.SettleLength();
        if (run.Passes == 0)
        {
            Log.Warning("An endless tween runs once in a sequence, which would never go on");
            run.Passes = 1;
        }
        run.IsNested = true;
        LastAt = Math.Max(0, at);
        // Parts with equal starts keep the order in which they were inserted.
        var place = parts.Count;
        while (place > 0 && parts[place - 1].At > LastAt) place--;
        parts.Insert(place, (run, LastAt));
        Length = Math.Max(Length, LastAt + run.TotalLength);
    }

    public override void JumpToEnd()
    {
        // An even number of passes there and back ends where it began.
        if (GoesBackAndForth && Passes % 2 == 0) Rewind();
        else foreach (var (run, _) in parts) run.JumpToEnd();
    }

    public override void Kill(in TweenChoice choice, bool toEnd)
    {
        base.Kill(choice, toEnd);
        foreach (var (run, _) in parts) run.Kill(choice, toEnd);
    }

    protected override void ReadStart() { }

    protected override void ShowStart()
    {
        RewindParts();
        pass = 0;
    }

    protected override void ShowShare(int pass, double share)
    {
        // Each pass left behind is first run to its end. With a Length of 2, a step from pass 0 to
        // share 0.25 of the backward pass 1 runs forward to 2, then back to 0.5.
        while (this.pass < pass && !IsOver)
        {
            RunTo(GoesBack(this.pass) ? 0 : Length, GoesBack(this.pass));
            this.pass++;
            if (!GoesBackAndForth) RewindParts();
        }
        RunTo(Math.Clamp(share, 0, 1) * Length, GoesBack(pass));
    }

    private bool GoesBack(int pass) => GoesBackAndForth && pass % 2 == 1;

    private void RunTo(double time, bool backwards)
    {
        if (backwards)
        {
            for (var i = parts.Count - 1; i >= 0 && !IsOver; i--) parts[i].Run.ShowBackwards(time - parts[i].At);
            return;
        }
        // IsOver is asked again before each part, as showing one may end the whole sequence.
        for (var i = 0; i < parts.Count && !IsOver; i++)
            if (!parts[i].Run.HasEnded) parts[i].Run.Show(time - parts[i].At);
    }

    private void RewindParts()
    {
        for (var i = parts.Count - 1; i >= 0; i--) parts[i].Run.Rewind();
    }
}
