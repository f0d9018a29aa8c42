namespace VelvetEngine;

/// <summary>A clip that plays on an object.</summary>
internal sealed class ClipRun
{
    private readonly SceneObject root;
    private readonly object?[] targets;
    private int nextCall;
    private int wholePasses;

    public ClipRun(Clip clip, SceneObject root)
    {
        (Clip, this.root, Loops) = (clip, root, clip.Loops);
        targets = new object?[clip.Tracks.Count];
        for (var i = 0; i < targets.Length; i++)
        {
            targets[i] = clip.Tracks[i].Bind(root);
            if (targets[i] is null) Log.Warning($"The clip \"{clip.Name}\" finds no \"{clip.Tracks[i].Path}\" below \"{root}\"");
        }
    }

    public Clip Clip { get; }
    public float Time { get; private set; }

    /// <summary>Begins again at its end; as its clip does unless told.</summary>
    public bool Loops { get; set; }

    public bool HasEnded => !Loops && Time >= Clip.Length;

    /// <summary>Its end was reached at least once.</summary>
    public bool HasRunThrough { get; private set; }

    public void Rewind() => (Time, nextCall, wholePasses, HasRunThrough) = (0, 0, 0, false);

    public void Advance(float seconds)
    {
        Time += seconds;
        HasRunThrough |= Time >= Clip.Length;
        while (Loops && Clip.Length > 0 && Time >= Clip.Length)
        {
            Time -= Clip.Length;
            wholePasses++;
        }
        Time = MathF.Min(Time, Clip.Length);
    }

    public void Show(float weight)
    {
        for (var i = 0; i < targets.Length; i++)
        {
            if (targets[i] is WorldItem { Gone: true }) targets[i] = Clip.Tracks[i].Bind(root);
            if (targets[i] is { } target) Clip.Tracks[i].Show(target, Time, weight);
        }
    }

    /// <summary>Calls the operations that the latest advance went over; what they find has been shown.</summary>
    public void CallPassed()
    {
        while (wholePasses > 0)
        {
            wholePasses--;
            CallUpTo(Clip.Length);
            nextCall = 0;
        }
        CallUpTo(Time);
    }

    private void CallUpTo(float time)
    {
        while (nextCall < Clip.Calls.Count && Clip.Calls[nextCall].Time <= time)
        {
            var called = ++nextCall;
            var call = Clip.Calls[called - 1];
            if (VelvetEngine.Clip.Find(root, call.Path) is not { } item) continue;
            Guarded.Call(call.Operation, item);
            // The operation may have started the clip anew.
            if (nextCall != called) return;
        }
    }
}
