using Match3;

namespace Velvet.GoodsCore;

/// <summary>From which level on boosters can be used.</summary>
public static class BoosterUtility
{
    /// <summary>By <see cref="HeadStartBoosterType"/>.</summary>
    public static readonly int[] HeadStarUnlockLevel = [3, 15, 17];

    /// <summary>By <see cref="BoosterType"/>, on the tray. The jelly board opens each with its lesson.</summary>
    public static readonly int[] IngameUnlockLevel = [11, 13, 20];

    public static int GetHeadStartUnlockLevel(int index) => index < HeadStarUnlockLevel.Length ? HeadStarUnlockLevel[index] : 0;
    public static int GetIngameUnlockLevel(BoosterType type) => (uint)type < (uint)IngameUnlockLevel.Length ? IngameUnlockLevel[(int)type] : 0;
}
