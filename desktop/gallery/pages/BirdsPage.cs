using Velvet.Activities;
using Velvet.Desktop.Running;
using Velvet.Desktop.Staging;
using Velvet.HomeMap;

namespace Velvet.Desktop.Gallery;

/// <summary>The birds of the extra levels: invited, landing and flying on.</summary>
[GalleryPage(PageGroup.Screens, "Birds", "birds/blue-sparrow")]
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
        PlayerData.current!.match3Data.level = Level;
        // The carriage stands on both Play buttons: extra levels count for the streak.
        TrialRun.Begin<LuckyStreakActivityController>(ActivityType.DailyEvent_LuckyStreak).GetUserModel<LuckyStreakActivityUserModel>()!.streakCount = 3;
        ActivityMapPlayBtnDeco.UpdateAll();
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, SortingOrder = 30000 });
        foreach (var (i, (name, act)) in Acts.Index())
            screen.Add(new PushButton(name, ButtonLook.Small(Tint.Green), RectTransform.Pinned(Alignment.LowerCenter, (i - 1) * 300, 10, 280, 74)) { Text = name, Clicked = { act } });
    }

    private static void Land()
    {
        Birds.CheckBonusState();
        Birds.PassBonusLevel(Birds.GetBonusLevel());
        Birds.CheckBonusState();
    }

    private static void FlyOn()
    {
        if (Birds.BonusBirds.Count == 0) foreach (var bird in Enum.GetValues<BirdType>()) Birds.BonusABird(bird);
        Birds.maxLevel = 100;
        Birds.CheckBonusState();
    }
}
