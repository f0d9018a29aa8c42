/*
 * Builds and runs the pop-up that invites the player to the race. Register hands Build to the
 * panel manager when the module loads. Build makes the panel and the window around it and ties the
 * buttons to the panel's methods. Joining closes this window and opens the choice of cars.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Invites to the race.</summary>
public sealed class ToyCarRacingActivityIntroUI : RacePanel
{
    private const float CarSize = 0.98f;

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<ToyCarRacingActivityIntroUI>(RacePage.Folder + "ToyCarRacing_Start", PopupPanelType.ToyCarRacingActivityIntroUI, Build);

    public void OnJoinBtnClicked()
    {
        // A second tap while the window is closing would otherwise open the choice of cars twice.
        if (IsHiding()) return;
        Close(PopupPanelCloseType.OK);
        PopupPanelManager.Show<ToyCarRacingActivitySelectTeamUI>();
    }

    private static SceneObject Build()
    {
        // Made before the panel, which takes its label as timeLabel; the same caption is then
        // placed in the pill beside the clock.
        var time = new Caption("Time", TextLook.WhiteNumber, new RectTransform().Fill(96, 0, 20, 0));
        var box = new ToyCarRacingActivityIntroUI { timeLabel = time.Label };
        return new PopupWindow("ToyCarRacing_Start", width: 960)
        {
            TitleKey = "race.title",
            CloseButton = { Clicked = { box.OnCloseBtnClicked } },
            Inside =
            {
                box,
                new SceneObject("Cars", At(0, 0, 860, 360)) { NewCar(1, -212, -120), NewCar(4, 212, -160) },
                new Caption("Words", TextLook.Words with { Size = 46 }, At(0, 0, 840, 120)) { Key = "race.invite" },
                new SceneObject("Clock", At(0, 0, 780, 92))
                {
                    new Panel("Pill", "kit/pill", At(0, 0, 330, 86))
                    {
                        new Icon("Sign", "icons/alarm-clock", new() { Anchor = new(0, 0.5f), AnchoredPosition = new(42, 4), Size = new(104, 104) }),
                        time,
                    },
                },
                new PushButton("Join", ButtonLook.Large(Tint.Green), At(0, 0, 620, 170)) { Key = "race.join", Clicked = { box.OnJoinBtnClicked } },
            },
        };
    }

    /// <summary>
    /// The position is that of the whole figure, and a z scale of 1 leaves its depth as it is.
    /// </summary>
    private static SceneObject NewCar(int id, float x, float y) =>
        new($"Car {id}", new RectTransform { AnchoredPosition = new(x, y), LocalScale = new(CarSize, CarSize, 1) }) { RaceShow.NewCar(id) };
}
