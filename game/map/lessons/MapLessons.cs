/*
 * Defines the map's lessons as data and watches over them while they run. Register files a builder
 * for each under its template name, by which TutorialManager_N creates it, and AddTo hangs the
 * manager with its triggers and ids on a screen. OnFrame raises the arrival events once the map is
 * at rest, and ends or withdraws the running lesson as its IsDone and MayStay tell. Withdrawing
 * clears hasArrived, so that the arrival events are raised again.
 */
using System.Runtime.CompilerServices;

namespace Velvet.HomeMap;

/// <summary>All lessons of the map, and what begins them there.</summary>
public sealed class MapLessons : Component
{
    private const string FirstTask = "T_EntranceOpenDoor";
    private const string Strip = "UI/SkinCustomizePanel/Content/Sheet/Strip";
    private const int FirstPrice = 2;

    private static readonly TutorialManagerEventInfo Arrival = new(TutorialManagerTiggerEventType.ZelEnvControllerInitFinish, "");

    /// <summary>
    /// Order matters where lessons share an event, as three do with Arrival: the manager begins the
    /// first whose conditions hold. FirstPrice keeps the first two apart: with 2 stars or more
    /// FirstStar can begin, with 1 or 0 MoreStars can.
    /// </summary>
    private static readonly MapLesson[] All =
    [
        new(1, "FirstStar", "map.lesson.star", Arrival)
        {
            Target = "UI/Hud/Next task", Click = "UI/Hud/Next task/Task", Points = "UI/Hud/Next task/Task",
            Needs = static () => [
                new UserModelConditionTask { task = FirstTask, status = TaskStatus.Active },
                new UserModelConditionStar { num = FirstPrice, compareType = CompareType.GreaterEqual },
            ],
        },
        new(2, "MoreStars", "map.lesson.play", Arrival)
        {
            Target = "UI/Hud/Play", Click = "UI/Hud/Play", Points = "UI/Hud/Play", Height = 620,
            Needs = static () => [new UserModelConditionStar { num = FirstPrice, compareType = CompareType.Less }, new NextWinBringsStars()],
        },
        new(3, "Looks", "map.lesson.look", new(TutorialManagerTiggerEventType.UIViewShowDone, "SkinCustomizePanel"))
        {
            Target = Strip, Points = Strip, Height = 700,
            MayStay = static () => SkinCustomizePanel.Current is { IsShow: true },
            IsDone = static () => SkinCustomizePanel.Current is { HasTried: true },
        },
        new(4, "Hold", "map.lesson.hold", Arrival)
        {
            Target = "Ground/EntranceDoor", Points = "Ground/EntranceDoor", Holds = "EntranceDoor", Height = 1040,
            IsDone = static () => MapScreen.Current is { Tasks.IsChoosing: true },
            Needs = static () =>
                [
                    new UserModelConditionTask { task = FirstTask, status = TaskStatus.Finish },
                    new UserModelConditionTutorialId { id = 3, completed = true },
                ],
        },
    ];

    private bool hasArrived;

    public required TutorialManager_N Manager { get; init; }

    /// <summary>What the lessons look for in the scene; `tools check` looks too.</summary>
    public static IEnumerable<string> Paths => All.SelectMany(static lesson => lesson.Paths);

    public static void AddTo(SceneObject screen)
    {
        // Both holders are filled before the manager gets them, because it collects the listeners
        // below them just once, in its OnCreate.
        var (ids, triggers) = (new SceneObject("Ids"), new SceneObject("Triggers"));
        foreach (var lesson in All)
        {
            ids.Add(lesson.NewId());
            triggers.Add(lesson.NewTrigger());
        }
        var manager = new TutorialManager_N { tutorialIdsHolder = ids, tutorialTriggersHolder = triggers };
        screen.Add(new SceneObject("Lessons", new RectTransform().Fill()) { manager, new MapLessons { Manager = manager }, ids, triggers });
    }

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var lesson in All) Templates.Register("Tutorials/" + lesson.Template, lesson.Build);
    }

    /// <summary>Begins once the map can be seen and nothing else is shown. What comes in between sends a lesson away until the next rest.</summary>
    protected override void OnFrame()
    {
        // A lesson is recognised by its object's name, which has to equal the template, such as
        // "4.Hold"; Tutorial_N strips "(Clone)" from it for that.
        if (Manager.TutorialN is { } running && running != null && Array.Find(All, lesson => lesson.Template == running.Owner.Name) is { } lesson)
        {
            // Stop raises the finish event, by which the lesson counts as learned; SendAway does
            // not, so the lesson can begin again.
            if (lesson.IsDone()) running.Stop();
            else if (!lesson.MayStay()) SendAway(running);
        }
        if (hasArrived || MapScreen.Current is not { IsAtRest: true }) return;
        hasArrived = true;
        Manager.OnZelEnvControllerInitFinished();
        Manager.OnMapChangeFinished();
    }

    private void SendAway(Tutorial_N lesson)
    {
        lesson.Leave();
        // OnFrame goes on to its arrival check after this, so the events can come again in the
        // same frame if the map is at rest.
        hasArrived = false;
    }
}
