/*
 * Shows a looping film on a hanging sign and starts the level once the panel has gone. The field
 * wait governs when the player may go on: OnShowEffectStart sets it, OnShowEffectDone replaces it
 * with the item's own time, and OnFrame counts it down and then enables Continue. The button and
 * the back key both close the panel, and the end of hiding calls LevelDoStart.
 */
using System.Runtime.CompilerServices;
using Match3;
using Velvet.Activities;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>A screen is let down in front of the board and shows a film of what is new in the level. Who has seen it can go on at once.</summary>
public sealed class ObstaclesIntroducePanel : HangingPanel
{
    /// <summary>Seconds until the player can go on, should the film never begin.</summary>
    private const float LongestWait = 8;

    private const float FilmSize = 780;
    private const float FramesPerSecond = 15;

    /// <summary>Seconds left until the player can go on.</summary>
    private float wait;

    public required VideoPlayer Film { get; init; }
    public required Caption Description { get; init; }
    public required PushButton Continue { get; init; }

    /// <summary>
    /// Looked up afresh at each use; null without a controller, so callers have to test it.
    /// </summary>
    private static LevelVideoTutorialItem? Item =>
        LevelController.current is { } controller ? LevelVideoTutorialConfig.Current.GetItem(controller.level.id) : null;

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<ObstaclesIntroducePanel>("Popup/ObstaclesIntroducePanel", PopupPanelType.ObstaclesIntroducePanel, Build);

    /// <summary>The back key goes on too, as soon as that is allowed.</summary>
    public override bool CanEscape()
    {
        // The closing happens here as a side effect, and the answer stays false so that the caller
        // doesn't treat the key as an escape of its own.
        if (Continue.CanBeUsed && !IsShowingOrHiding()) Close();
        return false;
    }

    protected override void PlayShowEffectSound() { }
    protected override void PlayHideEffectSound() { }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (Item is { } item) Description.Label.Text = TutorialView.Coloured(item.descriptionKey, '[', ']');
        // WasSeen also records the level, so it may be asked once per showing: a second call would
        // answer true and drop the wait.
        wait = WasSeen() ? 0 : LongestWait;
        Continue.CanBeUsed = wait <= 0;
        // Info.data has to carry the film's source as a string; an object of another type throws
        // here.
        Film.Source = (string)Info.data!;
        // Added before Play, so that an early failure is heard. It just clears the wait, and the
        // next OnFrame enables the button.
        Film.Failed.Add(_ => wait = 0);
        Film.Play();
        Sounds.Play("roll");
        ComeDown();
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        // A wait of zero means the film was seen, has failed or the time ran out, and must not be
        // started again. Otherwise the item's time replaces what is left of the 8 seconds; without
        // an item those run on.
        if (wait > 0 && Item is { } item) wait = item.videoForceShowTime;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Once the button works the countdown is over, and during hiding it must not become usable
        // any more.
        if (Continue.CanBeUsed || IsHiding()) return;
        wait -= Clock.Delta;
        Continue.CanBeUsed = wait <= 0;
    }

    protected override void OnHideEffectDone()
    {
        // Taken before the base call, so the controller current at the end of hiding is the one
        // that is started.
        var controller = LevelController.current;
        base.OnHideEffectDone();
        controller?.LevelDoStart();
    }

    /// <summary>Tells whether the event remembers this level's film, and lets it remember it.</summary>
    private static bool WasSeen()
    {
        // Without beach progress or a controller nothing is remembered and the film counts as new.
        if (BeachActivityController.Current?.Progress is not { } progress || LevelController.current is not { level.id: var level }) return false;
        var wasSeen = progress.lastLevelShowVideoTutorial == level;
        // A single level is kept: after films for 12 and then 15, level 12 counts as unseen again.
        progress.lastLevelShowVideoTutorial = level;
        return wasSeen;
    }

    private static SceneObject Build()
    {
        var sign = new RectTransform().Fill();
        var panel = new ObstaclesIntroducePanel
        {
            Film = new() { FramesPerSecond = FramesPerSecond, Loop = true },
            Description = new("Description", TextLook.Words with { Size = 48 }, At(0, -410, 800, 150)) { Label = { IsRich = true } },
            Continue = new("Continue", ButtonLook.Large(Tint.Green), At(0, -660, 560, 180)) { Key = "button.continue" },
            mainContent = sign,
        };
        // Closing is enough here, since OnHideEffectDone begins the level.
        panel.Continue.Clicked.Add(() => panel.Close());
        return new("ObstaclesIntroducePanel", new RectTransform().Fill())
        {
            panel,
            new SceneObject("Sign", sign)
            {
                NewRope(-304, 1180),
                NewRope(296, 1180),
                new Panel("Frame", "kit/sign", At(0, 90, 984, 1120)),
                MarqueeLights.New(At(0, 90, 928, 1064), 64, 62).Owner,
                new Panel("Card", "kit/card", At(0, 90, 872, 1008))
                {
                    new Panel("Screen", "kit/row", At(0, 80, FilmSize, FilmSize))
                    {
                        new Mask(),
                        new SceneObject("Film", new RectTransform().Fill()) { new Picture(), panel.Film },
                    },
                    panel.Description,
                },
                panel.Continue,
            },
        };
    }
}
