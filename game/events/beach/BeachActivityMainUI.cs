/*
 * Runs the invitation panel from showing to closing. Build makes the ornaments and labels first
 * and hands them to the box, whose show and hide steps then drive the animations. OnFrame follows
 * the party's time and closes the panel once the party is gone or its time is up. A press on Go
 * closes the panel and raises an event; going to the beach is left to whoever listens.
 */
using System.Runtime.CompilerServices;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Invites to the beach, and tells how long the party lasts.</summary>
[Plays("Beach/ornament-left", "in", "still", "out")]
[Plays("Beach/ornament-right", "in", "still", "out")]
public sealed class BeachActivityMainUI : BeachPanel<BeachActivityMainUI>
{
    /// <summary>
    /// Begins at -1 so that a party with 0 seconds left still differs on the first frame, gets its
    /// text and is closed. If it began at 0, OnFrame would return early and leave the panel open.
    /// </summary>
    private double lastTimeLeft = -1;

    public required MySkeletonGraphic decoL { get; init; }
    public required MySkeletonGraphic decoR { get; init; }
    public required Label timeLabel { get; init; }

    /// <summary>Invites to dig, and once everything is found says that instead.</summary>
    public required Label Words { get; init; }

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<BeachActivityMainUI>(
            "Assets/Art/AbResources/Activity/BeachPartyEvent/Beachparty_MainPanel", PopupPanelType.BeachActivityMainUI, Build);

    public void OnOkBtnClocked()
    {
        // A second press while the panel is hiding is dropped, or the event would be raised twice.
        if (IsHiding()) return;
        Close(PopupPanelCloseType.OK);
        EventManager.ExecuteEvent(BeachActivityController.ENTERY_ACTIVITY_MAP);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // A missing party does not match the pattern, so the invitation is shown until OnFrame
        // closes the panel.
        Words.Show(Party is { Progress.isCompleted: true } ? "beach.done" : "beach.invite");
        foreach (var ornament in new[] { decoL, decoR })
        {
            if (ornament.AnimationState is not { } state) continue;
            // Track 0 plays "in" once, with the looping "still" queued behind it. An ornament that
            // has no animation state is passed over.
            state.SetAnimation(0, "in", loop: false);
            state.AddAnimation(0, "still", loop: true, 0);
        }
    }

    protected override void OnHideEffectStart()
    {
        base.OnHideEffectStart();
        // Set at once and not queued, since "still" loops and has no end to wait for.
        foreach (var ornament in new[] { decoL, decoR }) ornament.AnimationState?.SetAnimation(0, "out", loop: false);
    }

    protected override void OnFrame()
    {
        if (Party is not { Progress: var progress })
        {
            ClosePanel();
            return;
        }
        // The text is made anew only when the time has changed. The test for the end can stand
        // behind this return because reaching 0 is itself a change.
        if (progress.timeLeft == lastTimeLeft) return;
        lastTimeLeft = progress.timeLeft;
        timeLabel.Text = TimeLeft.Of((float)lastTimeLeft);
        if (lastTimeLeft <= 0) ClosePanel();
    }

    private static SceneObject Build()
    {
        // New gives a pair: the scene object goes into the picture of the beach, the graphic to
        // the box that animates it.
        var (left, decoL) = BeachSkeletons.New("ornament-left", -270, -130, 1.2f);
        var (right, decoR) = BeachSkeletons.New("ornament-right", 270, -130, 1.2f);
        var time = new Caption("Time", TextLook.WhiteNumber, new RectTransform().Fill(96, 0, 20, 0));
        var words = new Caption("Words", TextLook.Words with { Size = 46 }, At(0, 0, 780, 130));
        var box = new BeachActivityMainUI { decoL = decoL, decoR = decoR, timeLabel = time.Label, Words = words.Label };
        return new PopupWindow("Beachparty_MainPanel", width: 900)
        {
            TitleKey = "beach.title",
            CloseButton = { Clicked = { box.ClosePanel } },
            Inside =
            {
                box,
                new SceneObject("Beach", At(0, 0, 800, 460))
                {
                    new Icon("Bay", "beach/bay", At(0, 0, 820, 470)),
                    new Icon("Stand", "map-beachparty/stand-0", At(6, 16, 300, 480)),
                    left,
                    right,
                },
                words,
                new SceneObject("Row", At(0, 0, 780, 92))
                {
                    new Panel("Clock", "kit/pill", At(-30, 0, 320, 86))
                    {
                        new Icon("Sign", "icons/alarm-clock", new() { Anchor = new(0, 0.5f), AnchoredPosition = new(42, 4), Size = new(104, 104) }),
                        time,
                    },
                    new PushButton("Rules", ButtonLook.Round(Tint.Purple), At(200, 0, 92, 92))
                    {
                        Text = "?",
                        Clicked = { static () => PopupPanelManager.Show<BeachActivityIntroUI>() },
                    },
                },
                new PushButton("Go", ButtonLook.Large(Tint.Green), At(0, 0, 620, 170)) { Key = "beach.go", Clicked = { box.OnOkBtnClocked } },
            },
        };
    }
}
