using System.Runtime.CompilerServices;
using gemRound;
using Velvet.BoardCore;
using Velvet.ChipCore;
using Velvet.Popups;

namespace Velvet.Levels;

/// <summary>
/// Which board plays a level. The jellies begin; then chips take every other level, except where the jellies have something to teach.
/// </summary>
public static class LevelOrder
{
    /// <summary>The first level of chips.</summary>
    public const int FirstOfChips = 11;

    /// <summary>The level of chips that the player meets at a level; 0 where jellies play.</summary>
    public static int ChipLevelOf(int level) => IsOfChips(level) ? Enumerable.Range(FirstOfChips, level - FirstOfChips + 1).Count(IsOfChips) : 0;

    public static void BuildScene()
    {
        var level = PlayerData.GetLevel();
        if (ChipLevelOf(level) is > 0 and var chips) ChipStage.BuildScene(chips, level);
        else BoardStage.BuildScene();
    }

    [ModuleInitializer]
    internal static void OfferPreview() => LevelEngines.Preview = static level => ChipLevelOf(level) is > 0 and var chips ? ChipGoals.Preview(chips) : MatchManager.PreviewGoals(level);

    private static bool IsOfChips(int level) => level >= FirstOfChips && level % 2 != 0 && !KanvuiTutorialManager.Teaches(level);
}
