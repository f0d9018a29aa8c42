namespace Velvet.Players;

/// <summary>The player's piggy bank. Its times are universal.</summary>
public sealed class PiggyBankData
{
    /// <summary>It is gone for good.</summary>
    public bool removed;

    /// <summary>A time for smashing it has begun and has not been counted as missed.</summary>
    public bool enterPeriod;
    public bool smashLvl5Flag;

    /// <summary>From 1 to 5.</summary>
    public int level = 1;
    public int gemCount;
    public int missingCount;

    /// <summary>When the bank comes back after it was smashed.</summary>
    public string nextLevelAvailaibleTime = "";
    public string periodExpireTime = "";

    /// <summary>When the next time for smashing it may begin.</summary>
    public string periodAvailableTime = "";
    public OwnTime time = new();
}
