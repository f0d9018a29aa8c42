/*
 * Opens the house map for a trial player with a lucky streak of 3 and a level of at least 230,
 * then offers buttons for the birds of the bonus levels. The buttons open the invitation or drive
 * the shared BonusDataManager, whose state check follows each change.
 */
using Velvet.Activities;
using Velvet.Desktop.Running;
using Velvet.Desktop.Staging;
using Velvet.HomeMap;

namespace Velvet.Desktop.Gallery;

/// <summary>The birds of the extra levels: invited, landing and flying on.</summary>
[GalleryPage(PageGroup.Screens, "Birds", "icons/note")]
internal static class BirdsPage
{
    private const int Tasks = 32, Level = 230;

    private static readonly (string Name, Action Act)[] Acts =
    [
        ("invite", static () => PopupPanelManager.Show<GameBonusBox>()),
        ("land", static () => Land()),
        ("leave", static () => FlyOn()),
    ];

    private static BonusDataManager Birds => BonusDataManager.Instance;

    public static void Build()
    {
        MapScene.Build(Tasks, MapType.House);
        // The streak's carriage stands on both Play buttons, since extra levels count for the streak, too.
        TrialRun.Begin<LuckyStreakActivityController>(ActivityType.DailyEvent_LuckyStreak).GetUserModel<LuckyStreakActivityUserModel>()!.streakCount = 3;
        // Takes the first grid level that is not below 230; First throws if the road has none.
        PlayerData.current!.match3Data.level = LevelRoad.LevelsOf(LevelBoard.Grid).ToArray().First(static level => level >= Level);
        ActivityMapPlayBtnDeco.UpdateAll();
        Callers.Show(Acts, inRow: 3);
    }

    private static void Land()
    {
        // Checks the state before the pass, so the bonus level asked for next is current, and
        // again after it to take in the result.
        Birds.CheckBonusState();
        Birds.PassBonusLevel(Birds.GetBonusLevel());
        Birds.CheckBonusState();
    }

    private static void FlyOn()
    {
        // Gives one bird of each type only when there are none, so a second press does not add
        // more.
        if (Birds.BonusBirds.Count == 0) foreach (var bird in Enum.GetValues<BirdType>()) Birds.BonusABird(bird);
        Birds.maxLevel = 100;
        Birds.CheckBonusState();
    }
}
