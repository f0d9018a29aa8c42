namespace Velvet.Players;

/// <summary>The rules of a time without limits, which records keep as its start and its length in seconds.</summary>
internal static class UnlimitedTime
{
    /// <summary>Marks a time that has run out, apart from one that never was.</summary>
    private const int Over = -1;

    public static void Add(ref string start, ref int length, int seconds)
    {
        if (Remaining(ref start, ref length) > 0)
        {
            length += seconds;
            return;
        }
        length = seconds;
        start = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow());
    }

    /// <summary>Seconds left: never more than were granted, also after the device's clock was set back.</summary>
    public static int Remaining(ref string start, ref int length)
    {
        if (length <= 0) return 0;
        var passed = PassedSince(ref start);
        if (passed <= length) return length - (int)passed;
        length = Over;
        return 0;
    }

    /// <summary>Whole seconds since a stored moment. One that lies ahead becomes now, so that a clock set back costs and gives nothing.</summary>
    public static long PassedSince(ref string moment)
    {
        var now = DateTimeUtility.GetUtcNow();
        var passed = now - DateTimeUtility.Get(moment);
        if (passed >= TimeSpan.Zero) return (long)passed.TotalSeconds;
        moment = DateTimeUtility.ToText(now);
        return 0;
    }
}
