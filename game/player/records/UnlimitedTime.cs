namespace Velvet.Players;

/// <summary>The rules of a time without limits, which records keep as its start and its length in seconds.</summary>
internal static class UnlimitedTime
{
    /// <summary>Marks a time that has run out for good, apart from one that never was.</summary>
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

    /// <summary>
    /// Seconds left: never more than were granted, also after the device's clock was set back. What has run out keeps its length, below 0:
    /// the clock may have been ahead, and what is left of the time comes back once it is right again.
    /// </summary>
    public static int Remaining(ref string start, ref int length)
    {
        if (length < 0) TakeBackEnd(start, ref length);
        if (length <= 0) return 0;
        var passed = PassedSince(ref start);
        if (passed <= length) return length - (int)passed;
        length = -length;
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

    /// <summary>A clock that stands before the beginning has been set back, and would bring the time anew each time.</summary>
    private static void TakeBackEnd(string start, ref int length)
    {
        var passed = DateTimeUtility.GetUtcNow() - DateTimeUtility.Get(start);
        if (passed < TimeSpan.Zero) length = Over;
        else if (passed.TotalSeconds < -length) length = -length;
    }
}
