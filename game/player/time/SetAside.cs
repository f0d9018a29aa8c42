namespace Velvet.Players;

/// <summary>Something whole that goes on when the clock stands in its time again.</summary>
public sealed class SetAside : Span
{
    public long ran;
    public bool isOver;

    /// <summary>Each field as JSON.</summary>
    public string[] record = [];
}

/// <summary>From when until when something lasts, in seconds since 1970.</summary>
public class Span
{
    public long begin, end;

    internal bool Holds(long now) => begin <= now && now < end;
}
