using System.Collections;
using Popup;
using Story;
using Velvet.Adverts;
using Velvet.Assets;
using Velvet.BoardCore;
using Velvet.ChipCore;
using Velvet.Services;
using Velvet.Sessions;
using Velvet.Shop;
using Yq.Tracker;

namespace Velvet.App;

/// <summary>Starts the dress-up side, whose record counts everywhere, and goes home once both sides are there.</summary>
public sealed partial class GameStartController : Component
{
    /// <summary>Seconds for a consent service to answer; then the player counts as having refused.</summary>
    private const float ConsentPatience = 10;

    private static readonly (string Name, Action Do)[] Steps =
    [
        ("LevelData", static () => ServerDataTable.Instance?.LoadTableFromLocalFile()),
        // The record brings its quests to life from the pool.
        ("QuestPool", static () => QuestPool.Instance.BuildDictionary()),
        ("playerdata.txt", LoadRecord),
        ("chip level", static () => MapData.main = new(PlayerData.current?.match3Data.level ?? 1)),
        // A purchase that was paid before the game ended is credited now.
        ("store", static () => _ = IAPManager.Instance),
        ("LanguageFontTable", static () => LanguageFontTable.Instance?.GetDictionary()),
        ("language", CustomLocalization.Load),
        ("AudioTable", static () => _ = AudioClipTable.Instance),
        ("sound settings", ApplySoundSettings),
        ("reminders", static () => GameNotificationManager.Instance?.Initialize()),
        ("calls of the map", NotificationManager.Begin),
        ("new levels", static () => PlayerData.current?.MigrateNewM3Core()),
    ];

    public required Splash Splash { get; init; }
    public required ProgressSteps Progress { get; init; }

    protected override void OnCreate()
    {
        YqTracker.SetScene("Splash");
        YqTracker.CrashlyticsLog("Init and Load Data");
        // Two fingers on two buttons would open two things at once.
        Pointer.MultiTouch = false;
        ShaderMixes.HasTime = true;
        HomeScene.ForgetFace();
    }

    protected override void OnFirstFrame() => StartRoutine(Begin());

    protected override void OnFrame() => Progress.SetValueTween(StartSteps.Done.Count / (float)(Steps.Length + GameManager_N.LaunchSteps));

    private IEnumerator Begin()
    {
        foreach (var (name, work) in Steps)
        {
            StartSteps.Run(name, work);
            yield return null;
        }
        AudioManager.Instance?.PlayMusic(AudioClipId.SplashScene, forceReplay: false);
        // The chapter and the first stage are asked for now, so that they are ready when the splash goes.
        _ = ChapterView.LoadCurrent();
        DataManager.Prepare();
        var isNew = UntoldStory.IsOpening;
        if (isNew) yield return Splash.Greet();
        // Both begin by themselves, adverts with the question whether they may.
        _ = (RemoteConfig.Instance, AdvertisementManager.Instance);
        yield return AskForConsent();
        yield return Wait.Until(() => Launcher_N.active && Progress.progress >= 1);
        ShaderMixes.End();
        yield return Splash.Leave();
        // A player who has lost a saved game hears of it at home, not after a story.
        if (UntoldStory.IsWaiting && !SavedFiles.HasLost)
            LoadSceneManager.Instance?.Reveal(
                LoadSceneUtility.StoryScene, isNew && AdvertisementRemoteConfigHandler.showLanguageOnStart ? OfferLanguages : null);
        else
        {
            yield return ShowOpenAdvert();
            LoadSceneManager.Instance?.Reveal(LoadSceneUtility.DressupScene, null);
        }
    }

    /// <summary>A new record notes at once that its story is still to be told. So it is told even after the window was closed before it began.</summary>
    private static void LoadRecord()
    {
        Model.Instance.Load();
        if (PlayerData.current?.enterGameTimeCount == 1) UntoldStory.Note();
    }

    /// <summary>The game guesses the language of a new player.</summary>
    private static void OfferLanguages() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupLanguage).SetCancelable(false).Open();

    private static void ApplySoundSettings()
    {
        AudioSettingInterface.SetMusicEnabled(AudioSettingInterface.IsMusicEnabled);
        AudioSettingInterface.SetSFXEnabled(AudioSettingInterface.IsSFXEnabled);
    }

    private static IEnumerator ShowOpenAdvert()
    {
        if (!AdvertisementRemoteConfigHandler.showOpenAdAtStart || AdvertisementManager.Instance is not { } adverts) yield break;
        var isOver = false;
        adverts.ShowAppOpenAd(() =>
        {
            isOver = true;
            Tracker.LogEvent("app_open_atstart");
            Tracker.TrackAdAppOpen("app_open_atstart");
        }, () => isOver = true);
        yield return Wait.Until(() => isOver);
    }

    private static IEnumerator AskForConsent()
    {
        var (hasAnswered, patience) = (false, Clock.UnscaledNow + ConsentPatience);
        UMPManager.Instance?.Init(_ => hasAnswered = true, () => hasAnswered = true);
        yield return Wait.Until(() => hasAnswered || Clock.UnscaledNow > patience && UMPManager.Instance is not { IsAsking: true });
    }
}
