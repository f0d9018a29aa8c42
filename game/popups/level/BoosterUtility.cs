/*
 * Fixed tables of the level at which each booster opens, with lookups that answer 0 for a booster
 * that has no entry.
 */
using System.Collections.Generic;
using Match3;

namespace Velvet.Popups;

/// <summary>From which level on boosters can be used.</summary>
public static class BoosterUtility
{
    /// <summary>By <see cref="HeadStartBoosterType"/>.</summary>
    public static readonly int[] HeadStarUnlockLevel = [3, 15, 17];

    public static readonly Dictionary<BoosterType, int> IngameUnlockLevel = new() { [BoosterType.Hammer] = 11, [BoosterType.Bomb] = 13, [BoosterType.Lighting] = 20 };

    /// <summary>
    /// Index 2 gives 17 and index 3 gives 0; a negative index throws.
    /// </summary>
    public static int GetHeadStartUnlockLevel(int index) => index < HeadStarUnlockLevel.Length ? HeadStarUnlockLevel[index] : 0;
    public static int GetIngameUnlockLevel(BoosterType type) => IngameUnlockLevel.GetValueOrDefault(type);
}
