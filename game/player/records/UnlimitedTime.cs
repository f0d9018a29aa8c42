namespace Velvet.Players;

/// <summary>A time without limits, of lives or of a booster. Its moments are universal.</summary>
public abstract class UnlimitedTime
{
    private static readonly TimedPart<UnlimitedTime> Time = new(nameof(lastTimeInfinityAdded), nameof(infinityTime))
    {
        Kind = TimeKind.Duration,
        Own = static time => time.infinity,
        Time = static time => Lasting.Since(time.lastTimeInfinityAdded, Math.Abs(time.infinityTime)),
        Move = static (time, seconds) => time.lastTimeInfinityAdded = Lasting.Later(time.lastTimeInfinityAdded, seconds),
    };

    /// <summary>When it has begun.</summary>
    public string lastTimeInfinityAdded = "";

    /// <summary>Its seconds; 0 for none, below 0 once they have run out.</summary>
    public int infinityTime;
    public OwnTime infinity = new();

    /// <summary>Seconds left.</summary>
    public int GetInfinityRemainingTime()
    {
        var left = Time.Left(this);
        infinityTime = left > 0 ? Math.Abs(infinityTime) : -Math.Abs(infinityTime);
        return left;
    }

    public void AddInfinity(int timeInSec)
    {
        var left = GetInfinityRemainingTime();
        if (left > 0 && !Time.IsBehind)
        {
            infinityTime += timeInSec;
            return;
        }
        // The rest begins anew, too: counted from its old beginning, all of it could be over as soon as a wrong clock is set right.
        if (left > 0) Time.Begin(this);
        else Time.SetAside(this);
        (lastTimeInfinityAdded, infinityTime) = (DateTimeUtility.ToText(DateTimeUtility.GetUtcNow()), left + timeInSec);
    }
}
