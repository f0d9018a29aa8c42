/*
 * Turns events into lessons and finished lessons into entries of the player's record. OnCreate
 * sorts the triggers and ids below the two holders into tables by event key, and UpdateTutorialIds
 * looks each incoming event up in both. A trigger leads to Play, which creates the lesson; the
 * lesson itself then reports back through StartATutorial, and later through FinishATutorial or,
 * when it is withdrawn, RemoveTutorial. These calls keep TutorialN and leaving in step, and
 * starting or finishing feeds new events into the same tables.
 */
using JxCore;
using Velvet.Assets;

namespace Velvet.HomeMap;

/// <summary>Begins the lessons of the map when their events come, and remembers which are learned. Several can run at once.</summary>
public sealed class TutorialManager_N : Component
{
    public const string TutorialStartEvent = "TutorialManagerTutorialStartEvent";
    public const string TutorialFinishEvent = "TutorialManagerTutorialFinishEvent";

    /// <summary>A path loses what follows its last dot when its template is looked for. Lessons have a dot in their names, so they get an ending to lose.</summary>
    private const string Ending = ".prefab";

    /// <summary>
    /// Keys look like "UIViewShowDone_SkinCustomizePanel". Each list keeps the order in which the
    /// holder yields its listeners, and for triggers that order decides who is asked first.
    /// </summary>
    private readonly Dictionary<string, List<TutorialTrigger>> tutorialTriggers = [];
    private readonly Dictionary<string, List<TutorialId>> tutorialIds = [];

    /// <summary>None where nothing is taught.</summary>
    public static TutorialManager_N? Current => SingleObject.Get<TutorialManager_N>();

    public required SceneObject tutorialIdsHolder { get; init; }
    public required SceneObject tutorialTriggersHolder { get; init; }

    /// <summary>
    /// The lesson that was last taken out of TutorialN. What it lifted may stay lit while its veil
    /// fades, so it is remembered until the next lesson begins.
    /// </summary>
    private Tutorial_N? leaving;

    /// <summary>The one that began last.</summary>
    public Tutorial_N? TutorialN { get; private set; }
    public string LastTutorialId { get; private set; } = "";

    public Tutorial_N? Play([Names<SceneObject>("Tutorials/")] string tutorialName)
    {
        JxDebug.Log("TutorialManager called  name = " + tutorialName);
        // For "1.FirstStar" the path is "Tutorials/1.FirstStar.prefab"; cut at its last dot, it
        // matches the registered name. Without the ending, "Tutorials/1" would be looked for.
        if (tutorialName.Length == 0 || AssetUtility.InstantiatePrefab($"Tutorials/{tutorialName}{Ending}") is not { } item) return null;
        if (item.Get<Tutorial_N>() is not { } tutorial) return null;
        item.Transform.SetParent(Transform, keepWorld: false);
        // The lesson calls StartATutorial from here, so TutorialN is already set when Play
        // returns.
        tutorial.Play();
        return tutorial;
    }

    public void StartATutorial(Tutorial_N? tutorial)
    {
        // The earlier target is put down now, without waiting for its veil to go, before the new
        // lesson lifts its own.
        if (leaving != null) leaving.PutDown();
        (TutorialN, leaving) = (tutorial, null);
        var name = tutorial?.Owner.Name ?? "";
        EventManager.ExecuteEvent(TutorialStartEvent, name);
        UpdateTutorialIds(TutorialManagerTiggerEventType.TutorialStart, name);
    }

    public void FinishATutorial(Tutorial_N tutorial)
    {
        JxDebug.Log("FinishATuorial called!!!");
        var (name, next) = (tutorial.Owner.Name, tutorial.readyTutorialName);
        // Comes before the events, so that NoOtherLesson can hold for a trigger that waits for
        // this finish.
        RemoveTutorial(tutorial);
        EventManager.ExecuteEvent(TutorialFinishEvent, name);
        UpdateTutorialIds(TutorialManagerTiggerEventType.TutorialFinishd, name);
        if (next.Length > 0) Play(next);
    }

    public void RemoveTutorial(Tutorial_N tutorial)
    {
        // When a later lesson has taken over TutorialN, the end of an earlier one changes nothing
        // here.
        if (tutorial == TutorialN) (LastTutorialId, TutorialN, leaving) = (tutorial.Owner.Name, null, tutorial);
    }

    /// <summary>Begins the first lesson that waits for the event and may begin; then all lessons that the event completes count as learned.</summary>
    public void UpdateTutorialIds(TutorialManagerTiggerEventType type, string stringParam)
    {
        var key = TutorialManagerEventInfo.Key(type, stringParam);
        // Triggers are asked before the ids are completed, so their conditions see the player's
        // record as it was before this event completes anything. One trigger at most begins a
        // lesson.
        tutorialTriggers.GetValueOrDefault(key)?.Find(static trigger => trigger.CanTrigger())?.Trigger();
        foreach (var id in tutorialIds.GetValueOrDefault(key) ?? []) id.TryComplete();
    }

    public void OnUIShowStart(string key) => UpdateTutorialIds(TutorialManagerTiggerEventType.UIViewShowStart, key);
    public void OnUIShowFinished(string key) => UpdateTutorialIds(TutorialManagerTiggerEventType.UIViewShowDone, key);

    /// <summary>The map stands and can be seen.</summary>
    public void OnZelEnvControllerInitFinished() => UpdateTutorialIds(TutorialManagerTiggerEventType.ZelEnvControllerInitFinish, "");

    /// <summary>
    /// Without a player the map counts as the House.
    /// </summary>
    public void OnMapChangeFinished() =>
        UpdateTutorialIds(TutorialManagerTiggerEventType.MapChangeFinished, (UserModel.Current?.CurrentMap ?? MapType.House).ToString());

    protected override void OnCreate()
    {
        Collect(tutorialIdsHolder, tutorialIds, static id => id.completeEventInfo);
        Collect(tutorialTriggersHolder, tutorialTriggers, static trigger => trigger.triggerEventInfo);
        EventManager.RegisterEvent<string>(PopupPanel.ShowFinishedEvent, OnUIShowFinished);
        EventManager.RegisterEvent<string>(PopupPanel.ShowStartEvent, OnUIShowStart);
    }

    protected override void OnDestroyed()
    {
        // Has to mirror the registrations in OnCreate, or panels would go on calling a manager
        // that is gone.
        EventManager.UnregisterEvent<string>(PopupPanel.ShowFinishedEvent, OnUIShowFinished);
        EventManager.UnregisterEvent<string>(PopupPanel.ShowStartEvent, OnUIShowStart);
    }

    private static void Collect<T>(SceneObject holder, Dictionary<string, List<T>> byEvent, Func<T, TutorialManagerEventInfo> eventOf) where T : ConditionListener
    {
        foreach (var listener in holder.GetAllBelow<T>())
        {
            // A listener whose event type is None is left out of the table, so no event reaches
            // it.
            if (eventOf(listener) is not { eventType: not TutorialManagerTiggerEventType.None } info) continue;
            if (!byEvent.TryGetValue(info.Key(), out var listeners)) byEvent[info.Key()] = listeners = [];
            listeners.Add(listener);
        }
    }
}
