/*
 * Counts repeated touches of the same thing and plays the answers that ClickFeedbackConfig finds
 * for that count. OnFirstFrame subscribes to the things, OnTouched counts and chooses, and Play
 * shows a Knock scene and lets the nearest person speak through PassingTalks.
 */
namespace Velvet.HomeMap;

/// <summary>Everything on the map answers a touch: with a ring on the ground, and with more when it is touched again and again.</summary>
public sealed class ClickFeedback : Component
{
    /// <summary>Seconds after which touches are counted anew.</summary>
    private const float Patience = 2.5f;
    private const int RingOrder = 8400;

    private readonly List<ClickFeedbackItem> answers = [];
    private string touched = "";
    private int count;
    private float lastTouch;

    public required PassingTalks Talks { get; init; }

    protected override void OnFirstFrame()
    {
        // Runs once, so a thing added below the camera later is not listened to; inactive ones are
        // included.
        foreach (var thing in Owner.GetAbove<MapCamera>()!.Owner.GetAllBelow<MapEnviromentObject>(inactiveToo: true))
            EventTriggerListener.Get(thing.Owner).onClick += _ => OnTouched(thing);
    }

    private void OnTouched(MapEnviromentObject thing)
    {
        if (MapScreen.Current is not { IsAtRest: true } || UserModel.Current is not { } user) return;
        ShowRing();
        // Patience runs from the last touch, not the first: touches at 0, 2 and 4 seconds count 1,
        // 2, 3, and one at 7 starts again at 1. This has to come before the next line overwrites
        // what it compares.
        count = thing.id == touched && Clock.Now - lastTouch < Patience ? count + 1 : 1;
        (touched, lastTouch) = (thing.id, Clock.Now);
        if (count == 1) MapPeople.Current?.Attract(thing);
        if (thing.id is "BedroomWishtree" or "IMEntranceSandCastle" && count == 1) thing.Transform.Parent!.Owner.GetBelow<MapWishingTreeItem>()?.ReadWish();
        ClickFeedbackConfig.Current.GetItems(answers, thing.id, count, user);
        foreach (var answer in answers)
        {
            Play(thing, answer);
            // The list starts at a random answer, so a mutex answer silences only those that
            // happen to come after it.
            if (answer.mutex) break;
        }
    }

    private void Play(MapEnviromentObject thing, ClickFeedbackItem answer)
    {
        // Without a cutscene the id is empty and no scene is found, but the line is still said.
        if (Knock.All.TryGetValue(answer.RandomCutsceneId(), out var knock)) knock.Play(thing);
        if (MapPeople.Current?.NearestTo(thing.Transform.LocalPosition.XY) is not { } nearest) return;
        // Say does nothing while another bubble is active, so that one has to end first.
        Talks.Stop();
        Talks.Say(nearest, Texts.Of("knock." + answer.id));
    }

    /// <summary>Where the finger was.</summary>
    private void ShowRing()
    {
        if (Camera.Main is not { } view) return;
        var ground = Transform.Parent!;
        var place = ground.PointToLocal(view.ScreenToWorld(new(Pointer.Position.X, Pointer.Position.Y, 1))).XY;
        var ring = MapFigure.Place(MapFigure.New("Map/Life/click-ring", "animation", loop: false), "Ring", RingOrder, place);
        ground.Owner.Add(ring);
        World.Destroy(ring, 0.6f);
    }
}
