namespace VelvetEngine;

/// <summary>Plays a recording into the world, from the present step on.</summary>
public sealed class Playback(Recording recording)
{
    private readonly Hand hand = new();
    private long start = Clock.Step;
    private int next;
    private int waited;

    /// <summary>Everything has been played, or something was waited for in vain.</summary>
    public bool IsOver => Fault is not null || next == recording.Lines.Count && !hand.IsBusy;

    /// <summary>The line that waited in vain, and why.</summary>
    public string? Fault { get; private set; }

    /// <summary>Call it before each step of the world.</summary>
    public void Step()
    {
        hand.Step();
        while (!hand.IsBusy && !IsOver && start + recording.Lines[next].Step <= Clock.Step && Begin(recording.Lines[next])) next++;
        if (!IsOver && next < recording.Lines.Count) recording.Lines[next].Act.Watch();
    }

    /// <summary>While a line waits, the time of the recording stands still.</summary>
    private bool Begin(RecordedLine line)
    {
        if (line.Act.Begin(hand) is not { } obstacle)
        {
            waited = 0;
            return true;
        }
        start++;
        waited = hand.IsBusy ? 0 : waited + 1;
        if (waited > line.Act.Patience) Fault = $"\"{line.Text}\" waits in vain: {obstacle}";
        return false;
    }
}
