namespace Velvet.Developer;

/// <summary>The frame rates of the latest frames, and of a stretch of play that has a name.</summary>
public sealed class FrameWindow
{
    private readonly List<float> rates = [];
    private int next;
    private long seen;
    private string eventType = "";

    /// <summary>How many frames are kept.</summary>
    public int Size { get; set; } = 60;

    /// <summary>Below these, a frame of a named stretch is slow, or a fault.</summary>
    public float WarnLine { get; set; } = 100f / 3;
    public float ErrorLine { get; set; } = 1;

    public float CurrFPS { get; private set; }
    public float CacheAverageFPS { get; private set; }
    public float CacheMinFPS { get; private set; } = float.MaxValue;
    public float CacheMaxFPS { get; private set; }
    public float EventTimeCount { get; private set; }
    public ulong EventFrameCount { get; private set; }
    public ulong EventWarnFPSCount { get; private set; }
    public ulong EventErrorFPSCount { get; private set; }

    public string Text => $"Avg: {CacheAverageFPS:f2}    Max: {CacheMaxFPS:f2}   Min: {CacheMinFPS:f2}";

    /// <summary>The rate of the latest frame and of those before it; 0 for one that is not there.</summary>
    public float RateBefore(int frames) => frames < rates.Count ? rates[(next - 1 - frames + 2 * Size) % Size] : 0;

    public bool IsEventRecord() => eventType != "";
    public float EventAverageFPS() => IsEventRecord() && EventTimeCount > 0 ? EventFrameCount / EventTimeCount : 0;

    public void StartEventRecord(string eventType)
    {
        EndEventRecord();
        this.eventType = eventType;
    }

    /// <summary>Forgets the stretch: read it before.</summary>
    public void EndEventRecord()
    {
        eventType = "";
        (EventTimeCount, EventFrameCount, EventWarnFPSCount, EventErrorFPSCount) = (0, 0, 0, 0);
    }

    /// <summary>Takes the window's latest picture; false when there is no new one.</summary>
    public bool Look()
    {
        if (seen == Screen.PicturesShown) return false;
        seen = Screen.PicturesShown;
        Add(Screen.PictureTime);
        return true;
    }

    /// <summary>A frame took so many seconds. One in which the game stands still has no rate.</summary>
    public void Add(float seconds)
    {
        if (seconds <= 0) return;
        CurrFPS = 1 / seconds;
        if (Size > 0) Keep(CurrFPS);
        if (!IsEventRecord()) return;
        EventFrameCount++;
        EventTimeCount += seconds;
        if (CurrFPS < WarnLine) EventWarnFPSCount++;
        if (CurrFPS < ErrorLine) EventErrorFPSCount++;
    }

    private void Keep(float rate)
    {
        if (next < rates.Count) rates[next] = rate;
        else rates.Add(rate);
        next = (next + 1) % Size;
        var (sum, least, most) = (0f, float.MaxValue, 0f);
        foreach (var kept in rates) (sum, least, most) = (sum + kept, MathF.Min(least, kept), MathF.Max(most, kept));
        (CacheAverageFPS, CacheMinFPS, CacheMaxFPS) = (sum / rates.Count, least, most);
    }
}
