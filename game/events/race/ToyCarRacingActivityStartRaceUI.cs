/*
 * Shows the player's car driving in after joining, then leads on to the race. Build leaves the
 * name, the driver's words and the car's container empty, since the car is not known until the
 * panel is shown. OnShowEffectStart fills them from the race, and OnShowEffectDone lets the driver
 * speak. The start button closes this panel and opens the race itself.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The chosen car drives in, and its driver has something to say.</summary>
public sealed class ToyCarRacingActivityStartRaceUI : RacePanel
{
    /// <summary>
    /// Empty until OnShowEffectStart puts the chosen car into it.
    /// </summary>
    public required SceneObject carContainer { get; init; }
    public required Ribbon carName { get; init; }
    public required Tooltip Words { get; init; }

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<ToyCarRacingActivityStartRaceUI>(RacePage.Folder + "ToyCarRacing_Joined", PopupPanelType.ToyCarRacingActivityStartRaceUI, Build);

    /// <summary>The race itself begins.</summary>
    public void OnStartBtnClicked()
    {
        // Keeps a second tap during closing from opening the race twice.
        if (IsHiding()) return;
        Close(PopupPanelCloseType.OK);
        PopupPanelManager.Show<ToyCarRacingActivityMainUI>();
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Without a joined race there is no car id to build the text keys and the figure from.
        if (Race is not { HasJoined: true } race) return;
        carName.Key = $"DailyEvent_ToyCar_Name_{race.carId}";
        Words.Key = $"race.{race.carId}.start";
        // Hidden while the panel opens, so that the driver does not speak before the car is there.
        Words.Item.Active = false;
        var car = RaceShow.NewCar(race.carId, "in");
        // Driving in happens once; the resting loop queued below takes over when it ends.
        car.startingLoop = false;
        carContainer.Add(new SceneObject("Car", new RectTransform { LocalScale = new(1.5f, 1.5f, 1) }) { car });
        car.AnimationState?.AddAnimation(0, "still", loop: true, 0);
        Sounds.Play("motor");
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        Words.Item.Active = true;
    }

    private static SceneObject Build()
    {
        // The window comes first because its ribbon serves as the panel's carName.
        var window = new PopupWindow("ToyCarRacing_Joined", width: 960);
        var box = new ToyCarRacingActivityStartRaceUI
        {
            carContainer = new("Car", new RectTransform { AnchoredPosition = new(0, -210) }),
            carName = window.Ribbon,
            Words = new("Driver", Pinned(Alignment.UpperCenter, 0, 0, 700, 120)),
        };
        window.Add(box);
        window.Add(new SceneObject("Stage", At(0, 0, 860, 600)) { new Aura("Light", 0, -40, size: 0.6f), box.carContainer, box.Words });
        window.Add(new Caption("Words", TextLook.Words with { Size = 46 }, At(0, 0, 840, 120)) { Key = "race.joined" });
        window.Add(new PushButton("Start", ButtonLook.Large(Tint.Green), At(0, 0, 620, 170)) { Key = "race.start", Clicked = { box.OnStartBtnClicked } });
        return window;
    }
}
