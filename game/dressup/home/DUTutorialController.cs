using Analytics;
using Decor;
using Popup;
using Velvet.Adverts;
using Velvet.Assets;
using Velvet.Measuring;
using Velvet.Tutorials;

namespace Dressup;

/// <summary>
/// Guides new players at home: to their first purchase, and at the end of the first chapter to the show. Until they know their way, a hand
/// reminds them of what can be done.
/// </summary>
public sealed class DUTutorialController : Component
{
    private const float StepPause = 0.5f;
    private const float FirstPause = 5.5f, PauseAfterTouch = 4, PauseAfterTalk = 1.5f;
    private const int LastHintedLevel = 19;

    private readonly DUTutorialView view = new();

    /// <summary>Steps that were only there to be read: a guide that begins again leaves them out.</summary>
    private readonly HashSet<string> read = [];

    /// <summary>Seconds without a touch, and after how many of them the hand comes.</summary>
    private float rest, pause = FirstPause;

    /// <summary>Begins the guide that the player is in.</summary>
    private Action? guide;

    /// <summary>The player has gone another way than the guide shows.</summary>
    private Func<bool> hasStrayed = static () => false;

    /// <summary>What the guide is called where it is measured, and how many of its steps were made.</summary>
    private string name = "";
    private int step;

    public required Icon Hand { get; init; }
    public required DirectUIView Buttons { get; init; }
    public required CurrencyUIView Currencies { get; init; }
    public required DressupController Dressup { get; init; }
    public required GameUITransitionDirector Director { get; init; }

    /// <summary>Tells what is new at home.</summary>
    public required FirstSight News { get; init; }

    /// <summary>A guide has the player by the hand.</summary>
    public bool IsTutotrial { get; private set; }

    /// <summary>The player has left a guide, and finds the way alone.</summary>
    public bool IsUnwanted { get; private set; }

    private static PopupTaskDressup? List => World.First<PopupTaskDressup>() is { CanClick: true } list ? list : null;

    /// <summary>The buttons at home are there to be pressed.</summary>
    private bool IsHomeFree =>
        !Attention.IsElsewhere && !SavedFiles.HasLost && Dressup.IsTouchEnabled
            && Buttons.IsShown && Director.IsHomeShown && !Director.IsTalking;

    private bool MayHint => !IsTutotrial && !News.IsShown && PlayerData.GetLevel() <= LastHintedLevel && IsHomeFree;

    /// <summary>To the first thing on the list, as long as nothing has been bought.</summary>
    public void ScheduleFirstTime_EnterDressup()
    {
        Start(ScheduleFirstTime_EnterDressup, "enter_dressup", 0);
        Ask(() => (Dressup.Character.Rect, Dressup.Character.Rect), "char_start_tut_0", null);
        AskForList("char_start_tut_1");
        AskLast(static () => List?.FirstTask is { } task ? (task.Rect, task.buyButton) : null, "char_start_tut_2");
    }

    /// <summary>To the levels, once the first coins are spent.</summary>
    public void ScheduleFirstTime_Play()
    {
        Start(ScheduleFirstTime_Play, "first_room", 0);
        Ask(() => (Currencies.coinButton.Rect, Currencies.coinButton.Rect), "room1_start_tut_5", null);
        AskLast(() => IsHomeFree ? (Buttons.NextButton.Rect, Buttons.NextButton) : null, "room1_start_tut_6");
    }

    /// <summary>To the show, once the first chapter is complete.</summary>
    public void ScheduleFirstTime_CompleteFirstStory()
    {
        Start(ScheduleFirstTime_CompleteFirstStory, "complete_story", 1);
        AskForList("char_end_tut_1");
        AskLast(static () => List?.FinishButton is { } button ? (button.Rect, button) : null, "char_end_tut_2");
    }

    /// <summary>The hand comes after some seconds without a touch.</summary>
    public void ScheduleMission(float delay) => (rest, pause) = (0, delay);

    /// <summary>Somebody has said what there was to say.</summary>
    public void OnDialogFinish() => ScheduleMission(PauseAfterTalk);

    /// <summary>Ends the guide wherever it is.</summary>
    public void SkipTutorial()
    {
        if (DUTutorialManager.Instance is { } manager) manager.ClearTask();
        view.Hide();
        IsTutotrial = false;
    }

    protected override void OnCreate()
    {
        view.skipButton.Clicked.Add(() => IsUnwanted = true);
        view.skipButton.Clicked.Add(SkipTutorial);
        PopupSystem.Instance?.addOnTransform.Owner.Add(view);
    }

    protected override void OnFrame()
    {
        if (IsTutotrial && hasStrayed()) BeginAgain();
        if (Pointer.IsDown && Hand.Item.Active) ScheduleMission(PauseAfterTouch);
        rest = Pointer.IsDown || !MayHint ? 0 : rest + Clock.Delta;
        if (rest > pause != Hand.Item.Active) ShowHand(!Hand.Item.Active);
    }

    protected override void OnDestroyed()
    {
        if (World.IsQuitting) return;
        if (IsTutotrial) DUTutorialManager.Instance?.ClearTask();
        World.Destroy(view.Item);
    }

    /// <summary>The list was closed under the guide's hand, or something else wants the player first, such as the choice of a language.</summary>
    private void BeginAgain()
    {
        SkipTutorial();
        guide?.Invoke();
    }

    private void Start(Action begun, string called, int firstStep)
    {
        IsTutotrial = true;
        (guide, name, step, hasStrayed) = (begun, called, firstStep, static () => false);
        AdvertisementManager.Instance?.HideBannerAd();
    }

    private void AskForList([NamesText] string key) => Ask(() => (Buttons.missionButton.Rect, Buttons.missionButton.Rect), key, Buttons.missionButton);

    private void Ask(Func<(RectTransform Thing, RectTransform Pressed)> find, [NamesText] string key, PushButton? button)
    {
        if (read.Contains(key))
        {
            step++;
            return;
        }
        _ = new DUPressButtonTask
        {
            Predicate = () => IsHomeFree,
            // Whoever still taps for what was there before would press a button of home, and miss the guide.
            OnPredicateTrue = static () => HastyTouches.HoldBackAll(StepPause),
            startTime = StepPause,
            triggerButton = view.triggerButton,
            OnStart = () =>
            {
                Show(() => IsHomeFree ? find() : null, key);
                if (button is null) view.TakeTouchesEverywhere();
            },
            OnTrigger = () =>
            {
                if (button is null) read.Add(key);
                Press(button);
            },
        };
    }

    /// <summary>The last step waits until its button is there.</summary>
    private void AskLast(Func<(RectTransform Thing, PushButton Button)?> find, [NamesText] string key) => _ = new DUPressButtonTask
    {
        Predicate = () => find() is not null,
        startTime = StepPause,
        triggerButton = view.triggerButton,
        OnStart = () => Show(() => find() is { } found ? (found.Thing, found.Button.Rect) : null, key),
        OnTrigger = () =>
        {
            IsTutotrial = false;
            Press(find()?.Button);
            AdvertisementManager.Instance?.ShowBannerAd();
        },
    };

    /// <summary>Players can be quicker than the guide: it shows only what can be pressed, and only as long as that can be pressed.</summary>
    private void Show(Func<(RectTransform Thing, RectTransform Pressed)?> find, [NamesText] string key)
    {
        if (find() is { } found) view.Show(found.Thing, found.Pressed, key);
        hasStrayed = () => find() is null;
    }

    private void Press(PushButton? button)
    {
        AppEventTracker.LogEventTutorial(Feature_TUTORIAL_TRACKING.TRACKING_TYPE._next, name, step++);
        view.Hide();
        button?.Clicked.Call();
        hasStrayed = button == Buttons.missionButton ? () => IsHomeFree : static () => false;
    }

    private void ShowHand(bool isShown)
    {
        Hand.Item.Active = isShown;
        if (!isShown) return;
        var button = Dressup.CanUnlockTask ? Buttons.missionButton : Buttons.NextButton;
        // From above, where neither button has words.
        Hand.Rect.AnchoredPosition = ScreenPlace.HandOn(button.Rect) + new Vector2(0, 110);
        Tween.KillOf(Hand.Rect);
        Hand.Rect.LocalScale = Vector3.One;
        Tween.Scale(Hand.Rect, 0.85f, 0.4f).Ease(Ease.InOutSine).Loop(backAndForth: true);
    }
}
