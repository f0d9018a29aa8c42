namespace JxCore;

/// <summary>A text with the time in which it is shown.</summary>
public sealed class Subtitle
{
    public TimeSpan StartTime { get; set; }
    public TimeSpan EndTime { get; set; }
    public string Text { get; set; } = "";
}
