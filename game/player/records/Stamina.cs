namespace Velvet.Players;

/// <summary>The player's lives, which come back one by one. Its times are universal.</summary>
public sealed class Stamina
{
    /// <summary>Seconds until a life is back.</summary>
    public const int StaminaFillDuration = 1800;

    public int count;

    /// <summary>When the next life began to come back; empty while none does.</summary>
    public string lastTimeAdded = "";
    public string lastTimeInfinityAdded = "";

    /// <summary>Seconds without a limit; 0 for none, below 0 once they have run out.</summary>
    public int infinityTime;

    public SetAside infinityAside = new();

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
        if (count == PlayerData.MaxStaminaCount) lastTimeAdded = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow());
        count = Math.Max(count + add, 0);
    }

    /// <summary>Gives back what has come back since, and tells the seconds until the next life; 0 when all are there.</summary>
    public int GetRemainingTime()
    {
        if (lastTimeAdded.Length == 0) lastTimeAdded = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow());
        var passed = UnlimitedTime.PassedSince(ref lastTimeAdded);
        var regained = passed / StaminaFillDuration;
        // Older games let a clock that was set back take more lives than there were.
        count = (int)Math.Clamp(count + regained, 0, PlayerData.MaxStaminaCount);
        if (IsFull()) return 0;
        lastTimeAdded = DateTimeUtility.ToText(DateTimeUtility.Get(lastTimeAdded).AddSeconds(regained * StaminaFillDuration));
        return (int)(StaminaFillDuration - passed % StaminaFillDuration);
    }

    /// <summary>The countdown of a counter has ended: one more life.</summary>
    public void OnRemainingTimeZero()
    {
        Add(1, ignoreInfinity: false);
        lastTimeAdded = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow());
    }

    public int GetInfinityRemainingTime() => UnlimitedTime.Remaining(ref lastTimeInfinityAdded, ref infinityTime, infinityAside);
    public void AddInfinity(int timeInSec) => UnlimitedTime.Add(ref lastTimeInfinityAdded, ref infinityTime, infinityAside, timeInSec);
}
