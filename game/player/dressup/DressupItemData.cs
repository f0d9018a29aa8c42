namespace Velvet.Players;

/// <summary>How one thing of the chapter in play stands: bought or not, and in which variant.</summary>
public sealed class DressupItemData
{
    /// <summary>-1 is no choice yet, which looks like the first.</summary>
    public int variantIndex;
    public string id = "";
    public string previousId = "";
    public Currency costToUnlock = new();
    public int variantCount = VariantData.Count;
    public bool unlocked;

    /// <summary>A bit for each variant that is paid for.</summary>
    public int variantUnlockedBits;

    public void Unlock() => unlocked = true;
    public bool IsUnlocked() => unlocked;
    public void UnlockVariant(int idx) => variantUnlockedBits |= 1 << idx;
    public bool IsVariantUnlocked(int idx) => (variantUnlockedBits & 1 << idx) != 0;

    public bool IsAllVariantUnlocked()
    {
        for (var i = 0; i < variantCount; i++)
        {
            if (!IsVariantUnlocked(i)) return false;
        }
        return true;
    }
}
