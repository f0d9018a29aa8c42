using System.Collections;
using JxCore;

namespace Velvet.HomeMap;

/// <summary>Lets the people of the house live there: they go from thing to thing, and come running when something is new.</summary>
public sealed class MapPeople : Component
{
    private const float PlanInterval = 0.5f, FadePause = 0.4f, SitDownTime = 0.25f;
    private const float LeastStay = 5, LongestStay = 12;

    /// <summary>Seconds for which somebody looks at what was touched or is built.</summary>
    private const float LookTime = 3;

    private const float TwoSteps = 0.4f;

    /// <summary>Nobody stands nearer to another.</summary>
    private const float Apart = 0.45f;

    /// <summary>In how many of a hundred cases somebody goes to another room.</summary>
    private const int LeavesRoom = 35;
    private const int MostCheering = 3;

    /// <summary>In how many of a hundred cases somebody who can sleep anywhere does so, and how many times longer that takes than anything else.</summary>
    private const int SleepsOfHundred = 70, SleepFactor = 3;

    /// <summary>The ladies from the tram have no card. They come with a task all the same.</summary>
    private static readonly Dictionary<string, string> TaskOfGuests = new() { ["C10"] = "T_AtticDressMannequin" };

    /// <summary>They live here from the start: no task brings them.</summary>
    private static readonly HashSet<string> FirstThere = ["C1", "C3"];

    /// <summary>What the acts of the table look like.</summary>
    private static readonly Dictionary<string, string> MoveOf = new()
    {
        ["look"] = "idle",
        ["sit"] = "sit",
        ["water"] = "water",
        ["carry"] = "carry-still",
        ["greet"] = "wave",
        ["work"] = "work",
        ["sleep"] = "sleep",
    };

    private readonly List<MapPerson> people = [];
    private MapPaths paths = null!;

    /// <summary>None where nobody lives.</summary>
    public static MapPeople? Current => SingleObject.Get<MapPeople>();

    public required MapType Map { get; init; }
    public required PassingTalks Talks { get; init; }

    public IReadOnlyList<MapPerson> All => people;

    private static UserModel? User => UserModel.Current;

    /// <summary>Who stands nearest to a place of the ground.</summary>
    public MapPerson? NearestTo(Vector2 place) => people.MinBy(person => (person.Transform.LocalPosition.XY - place).Length);

    /// <summary>The cat comes to look at a thing that was touched.</summary>
    public void Attract(MapEnviromentObject thing)
    {
        if (people.Find(static person => person.Who.IsCat) is not { Look.SeatOrder: null } cat) return;
        if (paths.Spots.FirstOrDefault(spot => spot.Thing.Id == thing.id && spot.Ways == cat.Movement.Ways) is not { } spot) return;
        if (people.Exists(other => other != cat && IsInTheWay(other.Spot, spot))) return;
        CallAway(cat, spot);
        cat.Go("walk");
        cat.Get<CharacterUserInput>()!.OnInteractableClick(spot.Place.Owner);
        cat.Plans.Add(new ActBehaviour(() =>
        {
            cat.Turn(spot.Thing.Foot.X - cat.Transform.LocalPosition.X);
            cat.Do("idle");
        }, LookTime));
    }

    /// <summary>Whoever stands where there is something to see, or is on the way there, goes two steps aside. Who is still in another room stays there.</summary>
    public void MakeRoom(IReadOnlyList<MapEnviromentObject> things)
    {
        var taken = new List<Vector2>();
        foreach (var spot in paths.Spots.Where(spot => things.Any(thing => thing.id == spot.Thing.Id)))
            foreach (var person in people)
            {
                var (isHere, isComing) = (person.Movement.Ways == spot.Ways, IsInTheWay(person.Spot, spot));
                if (isHere && (isComing || (person.Transform.LocalPosition.XY - spot.Thing.Foot).Length < spot.Thing.Hit.Width / 2 + TwoSteps)) StepAside(person, spot, taken);
                else if (isComing)
                {
                    CallAway(person, spot);
                    person.Do("idle");
                }
            }
    }

    protected override void OnFirstFrame()
    {
        paths = new(Owner, Map);
        EventManager.RegisterEvent<string>(MapScreen.ThingsBuiltEvent, Cheer);
        StartRoutine(Arrive());
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent<string>(MapScreen.ThingsBuiltEvent, Cheer);

    /// <summary>One in each frame: to draw somebody for the first time takes a while.</summary>
    private IEnumerator Arrive()
    {
        foreach (var who in MapCast.All)
            if (Welcome(who)) yield return null;
        Plan();
        CallRepeatedly(Plan, PlanInterval);
    }

    private void Plan()
    {
        // Nobody comes or sets out while a look is chosen: they would walk in front of the thing.
        if (User is not { } user || MapScreen.Current is { Tasks.IsChoosing: true }) return;
        foreach (var who in MapCast.All) Welcome(who);
        foreach (var person in people)
            if (person.Plans.IsEmpty()) GoOn(person, user);
        Talks.ShowNews(people);
    }

    /// <summary>Whether somebody lives here by now: from the start, or since a task was finished.</summary>
    private static bool LivesHere(MapCast who, UserModel user) =>
        FirstThere.Contains(who.Id)
            || (CharacterInfoConfig.Current.characterInfos.GetValueOrDefault(who.Id)?.taskId ?? TaskOfGuests.GetValueOrDefault(who.Id)) is { } task && user.IsActive(task);

    /// <summary>Tells whether somebody who lives here came just now.</summary>
    private bool Welcome(MapCast who)
    {
        if (User is not { } user || people.Exists(person => person.Who == who) || !LivesHere(who, user) || Choose(null, user) is not { } spot) return false;
        var item = MapPerson.New(who);
        Owner.Add(item);
        var person = item.Get<MapPerson>()!;
        person.Touched = Talks.Answer;
        if (Map == MapType.Island) MapFootPrint.AddTo(item, person);
        if (who.IsCat) item.Add(new CharacterUserInput());
        people.Add(person);
        person.Spot = spot;
        person.Appear(spot.Ways, spot.Place.LocalPosition.XY);
        Stay(person, spot);
        return true;
    }

    private void GoOn(MapPerson person, UserModel user)
    {
        if (Choose(person, user) is { } spot) Send(person, spot);
        else if (people.Find(other => other != person && other.Plans.IsEmpty() && other.Movement.Ways == person.Movement.Ways) is { Spot: { } theirs } partner
            && person.Spot is { } own)
        {
            // Every place is taken: two change theirs.
            Send(person, theirs);
            Send(partner, own);
        }
    }

    private void Send(MapPerson person, MapSpot spot)
    {
        var isNear = spot.Ways == person.Movement.Ways;
        person.Spot = spot;
        person.Go(RandomSource.Range(0, 4) == 0 ? "carry" : "walk");
        if (!isNear) Travel(person, spot.Ways);
        person.Plans.Add(new ActBehaviour(() => Talks.Mutter(person, "walk"), 0));
        person.Plans.Add(new MoveBehaviour(spot.Place, person.Movement));
        Stay(person, spot);
    }

    /// <summary>A free place, mostly in the same room.</summary>
    private MapSpot? Choose(MapPerson? person, UserModel user)
    {
        var free = paths.Spots.Where(spot => MapPointConfig.Current.ItemIsActive(spot.Point.id, user) && !people.Exists(other => IsInTheWay(other.Spot, spot))).ToList();
        var near = person is null || RandomSource.Range(0, 100) < LeavesRoom ? [] : free.FindAll(spot => spot.Ways == person.Movement.Ways);
        var choice = near.Count > 0 ? near : free;
        return choice.Count == 0 ? null : choice[RandomSource.Range(0, choice.Count)];
    }

    private static bool IsInTheWay(MapSpot? taken, MapSpot spot) =>
        taken is not null
            && (taken == spot || taken.Point.mutexPoints.Contains(spot.Point.id) || (taken.Place.LocalPosition - spot.Place.LocalPosition).Length < Apart);

    /// <summary>Drops what somebody was about to do for another place. Who is just out of sight between two rooms comes back first.</summary>
    private static void CallAway(MapPerson person, MapSpot spot)
    {
        person.Plans.Clear();
        // Perhaps it was just sitting down.
        Tween.KillOf(person.Transform);
        person.Look.SeatOrder = null;
        if (person.Movement.Ways is { } ways) person.Appear(ways, person.Transform.LocalPosition.XY);
        person.Spot = spot;
    }

    /// <summary>Goes to another room unseen: fades away here, and appears there.</summary>
    private static void Travel(MapPerson person, IMapWays ways)
    {
        person.Plans.Add(new ActBehaviour(person.Vanish, FadePause));
        person.Plans.Add(new ActBehaviour(() => person.Appear(ways, ways.Nearest(person.Transform.LocalPosition.XY)), FadePause));
    }

    private void Stay(MapPerson person, MapSpot spot)
    {
        var act = MapPointItem.GetRandomAction([.. spot.Point.sActions.Where(act => person.Can(MoveOf.GetValueOrDefault(act, "idle")))]);
        if (act.Length == 0) act = "look";
        if (person.Can("sleep") && RandomSource.Range(0, 100) < SleepsOfHundred) act = "sleep";
        var sits = act is "sit" or "sleep" && spot.Seat is not null;
        if (sits) person.Plans.Add(new ActBehaviour(() => Sit(person, spot), SitDownTime));
        person.Plans.Add(new ActBehaviour(() =>
        {
            person.Turn(spot.Thing.Foot.X - person.Transform.LocalPosition.X);
            person.Do(MoveOf[act]);
            if (act == "sleep") FloatingEmoji.Over(person.Head.Transform, FloatEmojiType.Sleeping);
            Talks.Arrived(person, act, spot);
        }, RandomSource.Range(LeastStay, LongestStay) * (act == "sleep" ? SleepFactor : 1)));
        if (sits) person.Plans.Add(new ActBehaviour(() => StandUp(person, spot), SitDownTime));
    }

    private static void Sit(MapPerson person, MapSpot spot)
    {
        person.Look.SeatOrder = spot.Thing.Order;
        person.Do("sit");
        Tween.MoveLocal(person.Transform, spot.Seat!.Value, SitDownTime).Ease(Ease.OutQuad);
    }

    private static void StandUp(MapPerson person, MapSpot spot)
    {
        person.Look.SeatOrder = null;
        person.Do("idle");
        Tween.MoveLocal(person.Transform, spot.Place.LocalPosition, SitDownTime).Ease(Ease.OutQuad);
    }

    /// <param name="taken">Where others step aside to, who have not set out yet.</param>
    private void StepAside(MapPerson person, MapSpot spot, List<Vector2> taken)
    {
        CallAway(person, person.Spot ?? spot);
        var (foot, half) = (spot.Thing.Foot, spot.Thing.Hit.Width / 2);
        var side = person.Transform.LocalPosition.X < foot.X ? -1 : 1;
        var others = people.Where(other => other != person && other.Movement.Ways == spot.Ways).Select(static other => other.Movement.Goal).Concat(taken).ToList();
        // Where the floor ends too soon, the other side is better, and where somebody stands, a place further away, behind or before.
        var places = from way in new[] { side, -side }
                     from back in new[] { 0, 1, -1 }
                     from further in Enumerable.Range(0, MostCheering + 1)
                     select spot.Ways.Nearest(foot + new Vector2(way * (half + 2 * TwoSteps + further * Apart), back * Apart));
        var place = places.MaxBy(place =>
        {
            var away = MathF.Abs(place.X - foot.X);
            return (away >= half, !others.Exists(other => (other - place).Length < Apart), MathF.Min(away, half));
        });
        taken.Add(place);
        person.Go("run");
        person.Plans.Add(new MoveBehaviour(paths.NewPlace(spot.Ways, place), person.Movement));
        person.Plans.Add(new ActBehaviour(() =>
        {
            person.Turn(foot.X - person.Transform.LocalPosition.X);
            person.Do("idle");
        }, LookTime));
    }

    /// <summary>Whoever is near comes to look at what a task has brought.</summary>
    private void Cheer(string task)
    {
        if (MapScreen.Current?.ObjectsOf(task) is not [var thing, ..] || paths.Spots.FirstOrDefault(spot => spot.Thing.Id == thing.id) is not { } spot) return;
        foreach (var (i, person) in people.OrderBy(person => person.Movement.Ways == spot.Ways ? 0 : 1).Take(MostCheering).Index())
        {
            CallAway(person, spot);
            var place = paths.NewPlace(spot, i);
            person.Go("run");
            if (person.Movement.Ways != spot.Ways) Travel(person, spot.Ways);
            person.Plans.Add(new MoveBehaviour(place, person.Movement));
            var speaks = i == 0;
            person.Plans.Add(new ActBehaviour(() =>
            {
                person.Do("happy");
                if (!speaks || !Talks.Chat(person, spot.Thing.Area, isPleased: true)) FloatingEmoji.Over(person.Head.Transform, FloatEmojiType.Happy);
            }, 2.5f));
        }
    }
}
