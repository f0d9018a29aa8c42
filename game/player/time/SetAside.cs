namespace Velvet.Players;

/// <summary>What was set aside whole, such as a day or an event. It goes on when the clock stands in its time again.</summary>
public sealed class SetAside
{
    public long begin, end, ran;
    public bool isOver;

    /// <summary>Each field as JSON.</summary>
    public string[] record = [];

    internal bool Holds(long now) => new Lasting(begin, end).Holds(now);
}
