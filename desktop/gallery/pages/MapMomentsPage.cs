/*
 * Sets up a trial player on the hill and offers buttons that each start one moment of the home
 * map. Build loads the configuration between the two steps of the trial player, then adds the
 * popup panels and the page. The bars, letter, casino and other helpers join the page last;
 * handlers find them through Current, which is read only on a press.
 */
using Velvet.Desktop.Staging;
using Velvet.Extras;
using Velvet.HomeMap;

namespace Velvet.Desktop.Gallery;

/// <summary>What the house on the hill shows now and then: its boxes, the last letter, the hole between two rooms, clouds, and a casino that no task leads to.</summary>
[GalleryPage(PageGroup.Screens, "Map moments", "icons/sparkles")]
internal static class MapMomentsPage
{
    private const string Task = "T_EntranceSortShoes";
    private const string Talk = "EntranceOpenDoor-s1";
    private const int Stars = 4;

    public static SceneObject Build(GalleryStage stage)
    {
        TrialPlayer.Begin();
        GameConfig.Instance!.LoadAtOnce();
        TrialPlayer.BeginOnHill();
        PanelsPage.AddPanelsTo(stage);
        var page = new SceneObject("Moments", new RectTransform().Fill())
        {
            new Openers("Map moments page",
            [
                ("At work", static () => ShowWork()),
                ("Stars back", static () =>
                {
                    TaskUpdateShow.starNum = Stars;
                    TaskUpdateShow.Show();
                }),
                ("Next room", static () => BlackScreen.Current!.ZoomInOut()),
                ("Letter", static () => Letter.Current!.Show()),
                ("Bars", static () => BlackBar.Current!.Stand()),
                ("Casino", static () => Casino.Current!.Show()),
                ("Clouds", MapClouds.Part),
                ("Talk", static () => new ProjectCloseUpShowEvent { id = Talk }.Execute()),
            ]),
        };
        // The handlers above use Current without a null check, so whatever a button shows has to
        // be added before the page is returned.
        BlackBar.AddTo(page);
        BlackScreen.AddTo(page);
        Closeup.AddTo(page);
        Letter.AddTo(page);
        SkipButton.AddTo(page);
        Casino.AddTo(page);
        return page;
    }

    /// <summary>
    /// Sets the build time to now, in seconds, so each press starts the work afresh. The status
    /// changes without its event, because the speed-up event is executed by hand below.
    /// </summary>
    private static void ShowWork()
    {
        var task = UserModel.Current!.GetTaskInfo(Task);
        task.SBuildTime = TimeUtil.GetUTCTimestamp(second: true);
        if (task.Status != TaskStatus.Build) task.SetStatus(TaskStatus.Build, triggerEvent: false);
        new ProjectTimeSpeedUpShowEvent { id = Task }.Execute();
    }
}
