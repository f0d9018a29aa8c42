/*
 * Play parses the text and notes the start; OnFrame then compares the elapsed time with one entry
 * at a time, in parsed order, and stops after the last. A frame passes at most one expired entry,
 * so those missed during a pause go by one per frame.
 */
namespace JxCore;

/// <summary>Shows subtitles in a label at their times. A pause does not stop the clock.</summary>
public sealed class SubtitlePlayer : Component
{
    private float startTime;
    private Subtitle[] subs = [];
    private int current;

    public enum State
    {
        Playing,
        Paused,
        Stopped,
    }

    public required Label Text { get; init; }

    /// <summary>The whole text, as <see cref="SubRipParser"/> reads it.</summary>
    public string Subtitle { get; set; } = "";

    public State CurrentState { get; private set; } = State.Stopped;

    public void Play()
    {
        // The fields change only once parsing has succeeded; if it throws, the label is empty but
        // the old state stays.
        Text.Text = "";
        (startTime, subs, current, CurrentState) = (Clock.Now, SubRipParser.Parse(Subtitle), 0, State.Playing);
    }

    public void Pause() => CurrentState = State.Paused;

    public void UnPause()
    {
        if (CurrentState == State.Paused) CurrentState = State.Playing;
    }

    public void Stop() => CurrentState = State.Stopped;

    protected override void OnFrame()
    {
        if (CurrentState != State.Playing) return;
        if (current >= subs.Length)
        {
            Stop();
            return;
        }
        var (time, shown) = (Clock.Now - startTime, subs[current]);
        // An entry from 1 s to 2 s appears just after 1 and is cleared just after 2.
        if (shown.EndTime.TotalSeconds < time)
        {
            Text.Text = "";
            current++;
        }
        else if (time > shown.StartTime.TotalSeconds) Text.Text = shown.Text;
    }
}
