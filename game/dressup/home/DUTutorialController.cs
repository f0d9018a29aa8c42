using System;
using Analytics;
using Decor;
using Popup;
using Velvet.App;
using Velvet.Measuring;
using Velvet.Tutorials;
using Velvet.Ui;
using VelvetEngine;

namespace Dressup;

/// <summary>
/// Guides new players at home: to their first purchase, and at the end of the first chapter to the show. Until they know their way, a hand
/// reminds them of what can be done.
/// </summary>
public sealed class DUTutorialController : Component
{
    private const float StepPause = 0.5f, HintPause = 5.5f;
    private const int LastHintedLevel = 19;

    private readonly GuideView view = new("Guide");

    /// <summary>Seconds without a touch.</summary>
    private float rest;

    /// <summary>Begins the guide that the player is in.</summary>
    private Action? guide;

    public required Icon Hand { get; init; }
    public required DirectUIView Buttons { get; init; }
    public required CurrencyUIView Currencies { get; init; }
    public required DressupController Dressup { get; init; }
    public required GameUITransitionDirector Director { get; init; }

    /// <summary>A guide has the player by the hand.</summary>
    public bool IsTutotrial { get; private set; }

    private static PopupTaskDressup? List => World.First<PopupTaskDressup>();

    /// <summary>To the first thing on the list, as long as nothing has been bought.</summary>
    public void ScheduleFirstTime_EnterDressup()
    {
        Start(ScheduleFirstTime_EnterDressup);
        Ask(() => (Dressup.Character.Rect, Dressup.Character.Rect), "char_start_tut_0", null);
        AskForList("char_start_tut_1");
        _ = new DUPressButtonTask
        {
            Predicate = static () => List?.FirstTask is not null,
            startTime = StepPause,
            triggerButton = view.triggerButton,
            OnStart = () => view.Show(List!.FirstTask!.Rect, List.FirstTask.buyButton.Rect, "char_start_tut_2"),
            OnTrigger = () =>
            {
                AppEventTracker.LogEventTutorial(Feature_TUTORIAL_TRACKING.TRACKING_TYPE._next, "enter_dressup", 0);
                End(List?.FirstTask?.buyButton);
            },
        };
    }

    /// <summary>To the levels, once the first coins are spent.</summary>
    public void ScheduleFirstTime_Play()
    {
        Start(ScheduleFirstTime_Play);
        Ask(() => (Currencies.coinButton.Rect, Currencies.coinButton.Rect), "room1_start_tut_5", null);
        _ = new DUPressButtonTask
        {
            startTime = StepPause,
            triggerButton = view.triggerButton,
            OnStart = () => view.Show(Buttons.NextButton.Rect, Buttons.NextButton.Rect, "room1_start_tut_6"),
            OnTrigger = () => End(Buttons.NextButton),
        };
    }

    /// <summary>To the show, once the first chapter is complete.</summary>
    public void ScheduleFirstTime_CompleteFirstStory()
    {
        Start(ScheduleFirstTime_CompleteFirstStory);
        AskForList("char_end_tut_1");
        _ = new DUPressButtonTask
        {
            Predicate = static () => List?.FinishButton is not null,
            startTime = StepPause,
            triggerButton = view.triggerButton,
            OnStart = () => view.Show(List!.FinishButton!.Rect, List.FinishButton.Rect, "char_end_tut_2"),
            OnTrigger = () => End(List?.FinishButton),
        };
    }

    /// <summary>Ends the guide wherever it is.</summary>
    public void SkipTutorial()
    {
        if (DUTutorialManager.Instance is { } manager) manager.ClearTask();
        view.Hide();
        IsTutotrial = false;
    }

    protected override void OnCreate() => PopupSystem.Instance?.addOnTransform.Owner.Add(view);

    protected override void OnFrame()
    {
        if (IsTutotrial && (view.HasLostTarget || IsInterrupted)) BeginAgain();
        rest = Pointer.IsDown || !MayHint ? 0 : rest + Clock.Delta;
        if (rest > HintPause != Hand.Item.Active) ShowHand(!Hand.Item.Active);
    }

    protected override void OnDestroyed()
    {
        if (World.IsQuitting) return;
        if (IsTutotrial) DUTutorialManager.Instance?.ClearTask();
        World.Destroy(view.Item);
    }

    /// <summary>Something else wants the player first, such as the choice of a language.</summary>
    private bool IsInterrupted => view.Item.Active && List is null && PopupSystem.Instance?.IsShowingPopup() is true;

    private bool MayHint =>
        !IsTutotrial && PlayerData.GetLevel() <= LastHintedLevel && Dressup.IsTouchEnabled && Director.IsHomeShown && PopupSystem.Instance?.IsShowingPopup() is false && !Director.IsTalking;

    /// <summary>The back key has closed the list under the guide's hand.</summary>
    private void BeginAgain()
    {
        SkipTutorial();
        guide?.Invoke();
    }

    private void Start(Action begun)
    {
        IsTutotrial = true;
        guide = begun;
    }

    private void AskForList([NamesText] string key) => Ask(() => (Buttons.missionButton.Rect, Buttons.missionButton.Rect), key, Buttons.missionButton);

    private void Ask(Func<(RectTransform Thing, RectTransform Pressed)> find, [NamesText] string key, PushButton? button) => _ = new DUPressButtonTask
    {
        Predicate = static () => !LoadingScreenController.HidesScene && !SavedFiles.HasLost && PopupSystem.Instance?.IsShowingPopup() is not true,
        startTime = StepPause,
        triggerButton = view.triggerButton,
        OnStart = () =>
        {
            var (thing, pressed) = find();
            view.Show(thing, pressed, key);
        },
        OnTrigger = () =>
        {
            view.Hide();
            button?.Clicked.Call();
        },
    };

    private void End(PushButton? button)
    {
        view.Hide();
        IsTutotrial = false;
        button?.Clicked.Call();
    }

    private void ShowHand(bool isShown)
    {
        Hand.Item.Active = isShown;
        if (!isShown) return;
        var button = Dressup.CanUnlockTask ? Buttons.missionButton : Buttons.NextButton;
        Hand.Rect.AnchoredPosition = ScreenPlace.PointOf(button.Rect) - new Vector2(0, 40);
        Tween.KillOf(Hand.Rect);
        Hand.Rect.LocalScale = Vector3.One;
        Tween.Scale(Hand.Rect, 0.85f, 0.4f).Ease(Ease.InOutSine).Loop(backAndForth: true);
    }
}
