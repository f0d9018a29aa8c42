/*
 * Builds a house map and a row of buttons, one for each station of the toy car race. Begin makes a
 * new trial race, and Build calls it first because "race", "hearts" and "leave" go on with the
 * current one. "opening", "invitation" and "end" begin anew and drop what was reached before.
 */
using Popup;
using Velvet.Activities;
using Velvet.Desktop.Running;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>The race of toy cars from its opening to its end. Each "hearts" is a level that was won, and each look at the race goes on from the last.</summary>
[GalleryPage(PageGroup.Screens, "Toy cars", "icons/race-car")]
internal static class ToyCarsPage
{
    private const int Tasks = 32, Hearts = 26, Car = 3;

    /// <summary>The rivals have been under way since yesterday.</summary>
    private const int HoursBefore = 30;

    private static readonly (string Name, Action Act)[] Acts =
    [
        ("opening", static () => ShowScene(isEnd: false)),
        ("invitation", static () =>
        {
            Begin(carId: 0);
            PopupPanelManager.Show<ToyCarRacingActivityIntroUI>();
        }),
        ("race", static () =>
        {
            // After "invitation" the race runs without a car, since Begin was given 0, so the car
            // joins here.
            Race.Join(Car);
            PopupPanelManager.Show<ToyCarRacingActivityMainUI>();
        }),
        ("hearts", static () => Race.AddScoreAfterLevel(Hearts)),
        ("start", static () => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupLevelStart).Open()),
        ("leave", static () => PopupPanelManager.Show<ToyCarRacingLevelQuitConfirm>()),
        ("end", static () => ShowScene(isEnd: true)),
    ];

    /// <summary>
    /// Read anew at each use, so that it gives the new race after every Begin; it must not be used
    /// before the first.
    /// </summary>
    private static ToyCarRacingActivityController Race => ToyCarRacingActivityController.Current!;

    public static void Build()
    {
        MapScene.Build(Tasks, MapType.House);
        Begin(Car);
        Callers.Show(Acts, inRow: 7);
    }

    private static void Begin(int carId)
    {
        var race = TrialRun.Begin<ToyCarRacingActivityController>(ActivityType.ToyCarEvent).Progress;
        // Moves the start back by 30 × 3600 = 108000 seconds, and does so before Race.Start.
        race.startTime -= HoursBefore * 3600;
        Race.Start();
        // A carId of 0 leaves the race without a car, as the opening and the invitation need it.
        if (carId > 0) Race.Join(carId);
        ActivityMapPlayBtnDeco.UpdateAll();
    }

    private static void ShowScene(bool isEnd)
    {
        if (isEnd)
        {
            Begin(Car);
            // The score has to be added while the race is still open, so Close comes after it.
            Race.AddScoreAfterLevel(1000);
            Race.Close(byServer: false);
        }
        else
        {
            Begin(carId: 0);
            Race.Progress.isOpenCutsceneFinished = false;
        }
        // Both branches only prepare the state of the race; this call makes the activities act on
        // it.
        ActivityManager.Instance!.Execute();
    }
}
