namespace Velvet.Players;

/// <summary>The player's lives, which come back one by one, and the time in which none is lost. Its times are universal.</summary>
public sealed class Stamina : UnlimitedTime
{
    /// <summary>Seconds until a life is back.</summary>
    public const int StaminaFillDuration = 1800;

    private const int MostLives = 6;

    /// <summary>The time in which lives come back. When the clock comes to the same time again, none comes back twice.</summary>
    private static readonly TimedPart<Stamina> Filling = new(nameof(lastTimeAdded))
    {
        Kind = TimeKind.Duration,
        Own = static lives => lives.filling,
        Time = static lives => Lasting.Since(lives.lastTimeAdded, MostLives * StaminaFillDuration),
    };

    public int count;

    /// <summary>When the next life began to come back; empty while none does.</summary>
    public string lastTimeAdded = "";
    public OwnTime filling = new();

    public bool IsFull() => count >= PlayerData.MaxStaminaCount;

    /// <summary>The player can begin a level, also with a life that has just come back.</summary>
    public bool Available()
    {
        GetRemainingTime();
        return GetInfinityRemainingTime() > 0 || count > 0;
    }

    /// <summary>Gives lives or takes them; without a limit none are taken, unless that is to be ignored.</summary>
    public void Add(int add, bool ignoreInfinity)
    {
        if (add >= 0)
        {
            count = Math.Min(count + add, PlayerData.MaxStaminaCount);
            return;
        }
        if (!ignoreInfinity && GetInfinityRemainingTime() > 0) return;
        if (count == PlayerData.MaxStaminaCount) BeginToFill();
        count = Math.Max(count + add, 0);
    }

    /// <summary>Gives back what has come back since, and tells the seconds until the next life; 0 when all are there.</summary>
    public int GetRemainingTime()
    {
        if (lastTimeAdded.Length == 0) BeginToFill();
        var passed = MostLives * StaminaFillDuration - Filling.Left(this);
        var regained = passed / StaminaFillDuration;
        var wasFull = IsFull();
        // Older games let a clock that was set back take more lives than there were.
        count = Math.Clamp(count + regained, 0, PlayerData.MaxStaminaCount);
        if (IsFull())
        {
            if (!wasFull) BeginToFill();
            return 0;
        }
        if (regained > 0) lastTimeAdded = DateTimeUtility.ToText(DateTimeUtility.Get(lastTimeAdded).AddSeconds(regained * StaminaFillDuration));
        return StaminaFillDuration - passed % StaminaFillDuration;
    }

    /// <summary>The countdown of a counter has ended: one more life.</summary>
    public void OnRemainingTimeZero()
    {
        Add(1, ignoreInfinity: false);
        BeginToFill();
    }

    private void BeginToFill()
    {
        Filling.SetAside(this);
        lastTimeAdded = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow());
    }
}
