/*
 * Builds the robot's card and keeps it in step with the robot's state. BuildPanel runs once, from
 * OnCreate: it ties the switches, the slider and the button to that state and ends with both
 * refreshes. Refresh carries isSimulating and sliderValue over to the button's words and the
 * game's clock, so whatever changes either of them has to call it. RefreshVisible does the same
 * for isVisible, and runs again whenever a level starts.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>The card below the board with which the robot is told what to do.</summary>
public sealed partial class LevelRobot
{
    private const int OverAll = 200;

    private readonly PushButton playOrStop = new("PlayOrStop", ButtonLook.Small(Tint.Green), Pinned(Alignment.MiddleLeft, 130, 0, 230, 112));
    private readonly Caption levelId = new("Level", TextLook.Number, Pinned(Alignment.MiddleLeft, 374, 0, 110, 70));
    private readonly SceneObject root = new("Robot", new RectTransform());

    public bool isVisible { get; private set; }

    /// <summary>
    /// Leaves isVisible as it was, so a card that was shown comes back with the next
    /// RefreshVisible.
    /// </summary>
    public void Hide() => root.Active = false;

    public void SwitchVisibleState()
    {
        isVisible = !isVisible;
        RefreshVisible();
    }

    public void RefreshVisible()
    {
        root.Active = isVisible;
        if (isVisible) RefreshLevelId();
    }

    public void RefreshLevelId()
    {
        // Without a level the last number stays on the card.
        if (Level?.level is { } level) levelId.Label.Text = $"{level.id}";
    }

    private void BuildPanel()
    {
        var next = new Switch("Next level", Pinned(Alignment.MiddleLeft, 500, 36, 0, 0));
        var wins = new Switch("Always win", Pinned(Alignment.MiddleLeft, 500, -44, 0, 0));
        var speed = new SliderBar("Speed", Pinned(Alignment.MiddleRight, -40, -24, 210, 60), sliderValue);
        next.Changed.Add(on => simNextLevel = on);
        wins.Changed.Add(on => IsInvincible = on);
        speed.Changed.Add(SetTimeScale);
        playOrStop.Clicked.Add(() =>
        {
            if (isSimulating) Stop();
            else Play();
        });
        Owner.Add(root);
        root.Add(new Canvas { Place = CanvasPlace.OverAll, SortingOrder = OverAll });
        root.Add(new CanvasTouches());
        root.Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 24, 1040, 190))
        {
            new Icon("Sign", "workshop/icon-robot", Pinned(Alignment.MiddleLeft, 26, 0, 96, 96)),
            playOrStop,
            levelId,
            next,
            Name("workshop.robot.next", 656, 36),
            wins,
            Name("workshop.robot.wins", 656, -44),
            new Caption("Speed name", TextLook.Words, Pinned(Alignment.MiddleRight, -40, 40, 210, 50)) { Key = "workshop.speed" },
            speed,
        });
        Refresh();
        // isVisible begins as false, so the card stays away until SwitchVisibleState is called.
        RefreshVisible();
    }

    private static Caption Name([NamesText] string key, float x, float y) =>
        new("Name", TextLook.Small, Pinned(Alignment.MiddleLeft, x, y, 124, 72)) { Key = key };

    /// <summary>The speed is the usual one while it rests.</summary>
    private void Refresh()
    {
        playOrStop.Key = isSimulating ? "workshop.robot.stop" : "button.play";
        // Halfway along the slider 0.5 gives 0 + (2 - 0) * 0.5 = 1, the usual speed; at its lower
        // end the clock stands still.
        Clock.TimeScale = isSimulating ? Numbers.Lerp(MinTimeScale, MaxTimeScale, sliderValue) : 1;
    }
}
