/*
 * Runs the chapter in play at home and passes its events between dressing, talk, tutorial and
 * popups. OnFirstFrame loads the chapter, hooks up the popup events and starts the waving; OnFrame
 * then looks after the banner and the back key. A purchase comes back through OnItemUnlocked,
 * which chooses what follows the character's comments: the celebration, the guide to the first
 * level, or nothing. The dialogue's FinishEvent is one shared slot, so whoever starts a talk here
 * sets or clears it first.
 */
using System.Collections;
using Decor;
using Popup;
using Velvet.Adverts;
using Velvet.Assets;
using Velvet.Shop;
using Velvet.Tutorials;
using Yq.Tracker;

namespace Dressup;

/// <summary>The home: the chapter in play, what can be done in it, and what is said about it.</summary>
public sealed partial class GameDressupController : Component
{
    private const float MusicFade = 1, CommentDelay = 1, WavePause = 20;

    /// <summary>
    /// True only while this class itself has put the banner away, so that it does not bring back
    /// one it never hid.
    /// </summary>
    private bool isBannerAway;
    private ChapterView? chapterView;
    private Dialogue? lastVisit;

    public required HomeRoom Room { get; init; }
    public required DressupController dressupController { get; init; }
    public required DialogueController dialogueController { get; init; }
    public required GameUITransitionDirector uiTransitionDirector { get; init; }
    public required DUTutorialController tutorialController { get; init; }
    public required PostDressupCompleteEffect postDecorCompleteEffect { get; init; }
    public required FirstSight News { get; init; }

    /// <summary>Nothing of the player's own is under way.</summary>
    public bool IsAtRest =>
        !tutorialController.IsTutotrial && !News.IsShown && !Attention.IsElsewhere
            && dressupController is { IsTouchEnabled: true, IsDressing: false } && uiTransitionDirector is { IsHomeShown: true, IsTalking: false };

    internal static bool IsFirstChapter => PlayerData.current?.dressupData.GetChapterData()?.id == "first-glow";

    /// <summary>No level was begun yet. Whoever has skipped a guide and plays is not held by it again.</summary>
    private static bool IsFirstVisit => IsFirstChapter && PlayerData.current?.match3Data is { level: 1, turnPlay: 0 };

    public void ShowPopupTask()
    {
        // The list stays shut during a celebration, since CelebrateChapter turns touch off, and
        // also while she dresses or talks.
        if (dressupController is { IsTouchEnabled: false } or { IsDressing: true } || uiTransitionDirector.IsTalking || chapterView is not { } chapter) return;
        dressupController.UpdateVisibleTask();
        if (PopupSystem.GetOpenBuilder().SetType(PopupType.PopupTaskDressup).Open<PopupTaskDressup>() is not { } popup) return;
        dressupController.Purse = popup.Currencies.View.coinButton;
        popup.OnTaskSelectEvent = dressupController.OnTaskItemTouched;
        popup.PreAnimateHideEvent = dressupController.TakeBack;
        popup.InitTask(
            CustomLocalization.Get(chapter.titleId) ?? "",
            dressupController.TaskProgress,
            dressupController.ActiveTasks,
            Room.Place,
            dressupController.LookWith);
    }

    /// <summary>To the next level, or to the room that takes its place.</summary>
    public static void PlayOn()
    {
        if (PlayerData.MiniGame()) RoomToFix.Play();
        else ShowPopupMatch3Preparing();
    }

    /// <summary>
    /// Lives are asked for once, and decide both which popup opens and what its closing does. With
    /// lives it is the start screen; with none it is the stamina store, and when that closes
    /// PlayWithNewLives asks again and comes back here if lives were got. If no popup opens, a
    /// short message takes its place.
    /// </summary>
    public static void ShowPopupMatch3Preparing()
    {
        var hasLives = HasLives();
        var type = hasLives ? NextLevel.Board.StartScreen : PopupType.PopupStaminaStore;
        if (PopupSystem.GetOpenBuilder().SetType(type).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open() is not { } popup)
            PopupUtility.OpenPopupLiteMessage(Texts.Of("level.noLives"));
        else if (!hasLives) popup.PostAnimateHideEvent = PlayWithNewLives;
    }

    /// <summary>Whoever wanted to play, and has got lives for it, goes on to the level.</summary>
    private static void PlayWithNewLives()
    {
        if (HasLives() && PopupSystem.Instance?.IsShowingPopup() is false) ShowPopupMatch3Preparing();
    }

    /// <summary>She says something when she is touched, or a friend looks in.</summary>
    public void Visit()
    {
        if (!IsAtRest) return;
        if (PlayerData.current?.dressupData.GetChapterData() is not { } chapter || DialogueData.Of(chapter.id)?.GetRandom(lastVisit) is not { } line) return;
        lastVisit = line;
        // An unlock may have left its follow-up here; without this line a mere remark could set
        // off the celebration or the guide.
        dialogueController.FinishEvent = null;
        dialogueController.view.Look = dressupController.LookWith(null);
        dialogueController.Say(line);
    }

    protected override void OnCreate() => YqTracker.SetScene("Dress up");

    protected override void OnFirstFrame()
    {
        AudioManager.Instance?.ChangeMusic(AudioManager.IsChristmas ? AudioClipId.ChristmasMusic : AudioClipId.DecorMusic, MusicFade);
        // Whoever was a member sees adverts again from here on.
        SeniorMemberManager.Instance?.EndWhenOver();
        PlayChapter();
        if (PopupSystem.Instance is { } popups)
        {
            popups.ShowPopupEvent += OnPopupShow;
            popups.ClearPopupEvent += OnPopupClear;
        }
        EventManager.ExecuteEvent(DirectUIView.UpdateNotifyEvent);
        if (SavedFiles.HasLost) TellOfLoss();
        StartRoutine(WaveNowAndThen());
    }

    protected override void OnFrame()
    {
        KeepBannerAside();
        if (BackKey.IsPressed && uiTransitionDirector is { IsHomeShown: true, IsTalking: false }) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupQuitGame).Open();
    }

    protected override void OnDestroyed()
    {
        // The event is static and outlives this component, so handlers left in it would still be
        // called for a home that is gone.
        PrepareBgTextureEvent = null;
        if (!PopupSystem.IsInstanceExisting) return;
        PopupSystem.Instance!.ShowPopupEvent -= OnPopupShow;
        PopupSystem.Instance.ClearPopupEvent -= OnPopupClear;
    }

    /// <summary>
    /// The state is looked at only once every 20 seconds. If a popup is open or she talks at that
    /// moment, the wave is dropped and the next chance comes 20 seconds later.
    /// </summary>
    private IEnumerator WaveNowAndThen()
    {
        while (true)
        {
            yield return Wait.Seconds(WavePause);
            if (uiTransitionDirector.IsHomeShown && !uiTransitionDirector.IsTalking && PopupSystem.Instance?.IsShowingPopup() is not true)
                Room.Heroine.WaveSoon();
        }
    }

    private void PlayChapter()
    {
        chapterView = ChapterView.LoadCurrent();
        if (chapterView is null) return;
        Model.Instance.UpdateCurrentCharacterData(chapterView);
        Room.Show(chapterView);
        dressupController.UnlockItemFinishEvent = OnItemUnlocked;
        dressupController.UnlockItemFailedEvent = static _ => AskForCoins();
        dressupController.Initialize(chapterView);
        // On a first visit with 0 items got, the dressing guide starts; with 1 or more, the guide
        // to play. In any other case the banner is shown, but only once nothing else holds the
        // player's attention.
        if (IsFirstVisit && dressupController.GetUnlockedItemCount() == 0) tutorialController.ScheduleFirstTime_EnterDressup();
        // The game was closed after the first purchase.
        else if (IsFirstVisit) tutorialController.ScheduleFirstTime_Play();
        else ExecuteUtility.ExecuteWithCondition(
            this,
            static () => !Attention.IsElsewhere,
            static () => AdvertisementManager.Instance?.ShowBannerAd());
        // The game was closed before the chapter could be celebrated.
        if (dressupController.IsAllItemUnlock && PlayerData.current?.dressupData.GetChapterData() is { wasClaimed: false }) CelebrateChapter();
    }

    /// <summary>Says that coins are missing, and leads to the next level, where they are won.</summary>
    private static void AskForCoins()
    {
        // Closing comes first, or the message and any popup that PlayOn opens would be closed with
        // the rest.
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        PopupUtility.OpenPopupLiteMessage(Texts.Of("tasks.needCoins"));
        PlayOn();
    }

    /// <summary>
    /// The popup's info goes along so that the director can keep those parts of the currency bar
    /// which the popup wants seen.
    /// </summary>
    private void OnPopupShow(PopupBase popup) => uiTransitionDirector.ForceCloseAllView(flag: false, popup.info);
    private void OnPopupClear() => uiTransitionDirector.ForceCloseAllView(flag: true, info: null);

    /// <summary>A banner would lie over the lower edge of popups and panels, so it comes back when all are closed.</summary>
    private void KeepBannerAside()
    {
        if (AdvertisementManager.Instance is not { } adverts) return;
        if (Attention.IsElsewhere)
        {
            if (!adverts.IsBannerAdWanted()) return;
            adverts.HideBannerAd();
            isBannerAway = true;
        }
        else if (isBannerAway)
        {
            // Cleared even if there is no room yet, because the director shows the banner itself
            // when a talk ends or the variants panel is left.
            isBannerAway = false;
            if (uiTransitionDirector.HasRoomForBanner) adverts.ShowBannerAd();
        }
    }

    private void OnItemUnlocked(TaskView item)
    {
        // Whatever a guide wanted to show, the player has found the way.
        tutorialController.SkipTutorial();
        // Set anew for each purchase, even to null, so that no earlier follow-up survives, and
        // before the talk is started. On a first visit item 1 leads to the guide to play and item
        // 2 to nothing, but the item that completes the chapter celebrates whatever its number.
        if (dressupController.IsAllItemUnlock) dialogueController.FinishEvent = CelebrateChapter;
        else dialogueController.FinishEvent = IsFirstVisit && !tutorialController.IsUnwanted && dressupController.GetUnlockedItemCount() == 1
            ? tutorialController.ScheduleFirstTime_Play
            : null;
        dialogueController.view.Look = dressupController.LookWith(null);
        dialogueController.ShowDialogues([.. item.taskComment.Select(Line)], CommentDelay);
    }

    private static string Line([NamesText] string key) => CustomLocalization.Get(key) ?? "";

    /// <summary>
    /// Both ways out of the alert clear the flag; while it stays set, the next first frame at home
    /// tells of the loss again.
    /// </summary>
    private static void TellOfLoss() => PopupPanelManager.ShowAlert(
        PopupPanelType.Alert_UserDataException,
        new() { content = Texts.Of("common.userDataException"), onEnsure = ForgetLoss, escapeEvent = ForgetLoss },
        AlertType.OK);

    private static void ForgetLoss() => SavedFiles.HasLost = false;
}
