using System.Collections;
using Velvet.BoardCore;
using Velvet.People;

namespace Velvet.Developer;

/// <summary>The stages on the land, and whoever hops from one to the next.</summary>
public sealed class StageItemManager : Component
{
    private const float StarTime = 0.3f, HopTime = 0.5f, HopHeight = 70;

    /// <summary>Seconds between two waves of whoever waits for the next stage.</summary>
    private const float WavePause = 6;

    /// <summary>What each star of a stage pays.</summary>
    private static readonly int[] GoldOfStars = [10, 20, 40];

    private readonly List<StageItem> items = [];
    private readonly Dictionary<int, GoldBox> boxes = [];
    private readonly WorldData world = DataManager.LoadWorld();
    private Action changed = static () => { };

    public StageWay Way => field ??= new(GameManager.Instance.m_GameData);
    public required gateway GateWay { get; init; }
    public required Heroine Character { get; init; }
    public required StageStart Start { get; init; }

    internal static StageItemManager New(SceneObject land, StageStart start)
    {
        var gate = new gateway(StageWay.NeedStar(StageWay.FirstOf(1)), LandPlaces.Gate.Of(344, 396, 0, 170));
        var manager = new StageItemManager
        {
            GateWay = gate,
            Start = start,
            Character = new("Nerys", new() { Pivot = new(0.5f, 0), Size = new(134, 200) }) { Figure = { IsFromHome = true } },
        };
        // What is farther up is farther away: it lies below the rest.
        for (var i = LandPlaces.Stages.Length - 1; i >= 0; i--)
        {
            var (stage, place) = (i + LandPlaces.FirstStage, LandPlaces.Stages[i]);
            if (stage == StageWay.FirstOf(1) - 1) land.Add(gate);
            var item = new StageItem(stage, place.Of(120, 112));
            item.Clicked.Add(() => WorldMapUI.IfTouched(() => start.Open(stage)));
            manager.items.Insert(0, item);
            land.Add(item);
            if (StageWay.GoldOf(stage) > 0) land.Add(manager.boxes[stage] = NewBox(stage, place));
        }
        land.Add(manager.Character);
        return manager;
    }

    /// <summary>Shows where the visitor stands, after what the last level has brought.</summary>
    public void EnterWorldMap(Action onChange)
    {
        changed = onChange;
        var visitor = StageVisitor.Welcome();
        Show(Way.TotalnowStage);
        if (visitor.Played is not { } played) return;
        visitor.Played = null;
        Win(played);
    }

    /// <summary>Plays the stage to be played next; in front of a closed gate that is the last one before it.</summary>
    public void NextStagePlay() => WorldMapUI.IfTouched(() => StageMap.Play(Way.TotalnowStage));

    protected override void OnEnabled() => CallRepeatedly(Character.WaveSoon, WavePause);

    protected override void OnDisabled()
    {
        CancelCalls();
        StopAllRoutines();
        GameManager.Instance.m_isTouch = true;
    }

    /// <summary>Everything counts at once. The star result tells of it, then the map, each thing in its turn.</summary>
    private void Win(PlayedStage played)
    {
        var (stage, stars, score) = played;
        var (from, starsBefore) = (Way.TotalnowStage, Way.StarsOf(stage));
        var port = CarPortManager.Instance;
        var result = new StageResult(StageMap.LevelOf(stage), stars, starsBefore, score, Way.BestScoreOf(stage), GoldOfStars, port.BestTruck);
        Way.Win(stage, stars);
        Way.NoteScore(stage, score);
        if (result.NewTruck is { } truck) port.AddFoodTruck(truck.grade);
        var popup = GameResultPop.New();
        Owner.Add(popup.Owner);
        popup.Open(result, () =>
        {
            World.Destroy(popup.Owner);
            StartRoutine(Celebrate(stage, stars, from, isFirst: starsBefore == 0));
        });
    }

    private static GoldBox NewBox(int stage, LandPlaces.Place place)
    {
        var (x, y, scale) = stage == 9 ? (-58, -66, 0.26f) : (6, -46, 0.31f);
        return new(new LandPlaces.Place(place.X + x, place.Y + y, scale).Of(300, 274, 0, 125));
    }

    private void Show(int now)
    {
        foreach (var item in items)
        {
            var stage = item.StageNumber;
            item.BGSetting(GoalOf(world, stage), gray: stage > now);
            item.stagestarsetting(Way.StarsOf(stage));
            item.SetNow(stage == now, PlaceOf(stage).Scale);
        }
        foreach (var (stage, box) in boxes) box.IsEmpty = Way.StarsOf(stage) > 0;
        GateWay.IsOpen = now >= StageWay.FirstOf(1);
        (Character.Rect.AnchoredPosition, Character.Rect.LocalScale) = (StandOn(now), Vector3.One * PlaceOf(now).Scale);
        changed();
    }

    /// <summary>The main goal of a stage.</summary>
    internal static MissionType GoalOf(WorldData world, int stage) =>
        world.m_DicMissionType.GetValueOrDefault($"{StageMap.LevelOf(stage)}");

    private IEnumerator Celebrate(int stage, int stars, int from, bool isFirst)
    {
        GameManager.Instance.m_isTouch = false;
        if (items.Find(item => item.StageNumber == stage) is { } item)
            for (var i = 0; i < stars; i++)
            {
                item.AddStar(i);
                yield return Wait.Seconds(StarTime);
            }
        if (isFirst && boxes.TryGetValue(stage, out var box))
        {
            box.openAniSetting();
            yield return Wait.Seconds(GoldBox.OpenTime);
            // The box kept touches away. Now that it has gone, they are switched off instead.
            GameManager.Instance.m_isTouch = false;
        }
        if (Way.TotalnowStage != from) yield return GoOn(from);
        else if (stage == from && !Way.GateWayChk()) GateWay.Refuse();
        Show(Way.TotalnowStage);
        GameManager.Instance.m_isTouch = true;
    }

    private IEnumerator GoOn(int from)
    {
        if (StageWay.NeedStar(from + 1) > 0)
        {
            GateWay.Open();
            yield return Wait.Seconds(HopTime);
        }
        var (start, end) = (StandOn(from), StandOn(from + 1));
        yield return Tween.Run(HopTime, share => Character.Rect.AnchoredPosition =
            Vector2.Lerp(start, end, share) + new Vector2(0, HopHeight * 4 * share * (1 - share)));
        Sounds.Play("land_1");
    }

    /// <summary>Stages beyond the bridge are reached from its end.</summary>
    private static LandPlaces.Place PlaceOf(int stage) => LandPlaces.Stages[Math.Max(0, stage - LandPlaces.FirstStage)];

    private static Vector2 StandOn(int stage)
    {
        var place = PlaceOf(stage);
        return new(place.X - 540 - 4, 960 - place.Y + 24);
    }
}
