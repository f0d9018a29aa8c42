namespace Velvet.Players;

/// <summary>The rules of a time without limits, which records keep as its start and its length in seconds.</summary>
internal static class UnlimitedTime
{
    public static void Add(ref string start, ref int length, SetAside aside, int seconds)
    {
        if (Remaining(ref start, ref length, aside) > 0)
        {
            length += seconds;
            return;
        }
        if (length < 0) (aside.formerStart, aside.formerLength) = (start, -length);
        (length, aside.setBack) = (seconds, "");
        start = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow());
    }

    /// <summary>
    /// Seconds left. Neither the beginning nor the length ever moves, so that both hold again once a wrong clock is right: what has run out keeps its length, below 0,
    /// and while the clock stands before the beginning the time runs from the first look. What had run out by then does not come anew.
    /// </summary>
    public static int Remaining(ref string start, ref int length, SetAside aside)
    {
        var now = DateTimeUtility.GetUtcNow();
        var isBehind = now < DateTimeUtility.Get(start);
        // The clock was ahead, and what was given then lies on top of what it had ended.
        if (isBehind && (now - DateTimeUtility.Get(aside.formerStart)).TotalSeconds is >= 0 and var passed && passed < aside.formerLength)
            (isBehind, start, length, aside.formerLength) = (false, aside.formerStart, aside.formerLength + Math.Max(length, 0), 0);
        if (!isBehind) aside.setBack = "";
        else if (length <= 0) return 0;
        else if (aside.setBack.Length == 0 || now < DateTimeUtility.Get(aside.setBack)) aside.setBack = DateTimeUtility.ToText(now);
        var whole = Math.Abs(length);
        var left = Math.Max(whole - (long)(now - DateTimeUtility.Get(isBehind ? aside.setBack : start)).TotalSeconds, 0);
        if (!isBehind) length = left > 0 ? whole : -whole;
        return (int)left;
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

/// <summary>What a wrong clock has done to a time without limits, until it is right again.</summary>
public sealed class SetAside
{
    /// <summary>The first look at a clock that stands before the beginning; empty while it is right.</summary>
    public string setBack = "";

    /// <summary>The time before this one, which had run out when this one began.</summary>
    public string formerStart = "";
    public int formerLength;
}
