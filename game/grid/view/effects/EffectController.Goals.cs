using JxCore;
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>
/// Flights from the board to the goals above it. The goal hears at once that something has left, and counts it when it lands.
/// </summary>
public sealed partial class EffectController
{
    // Places in the list of common curves.
    public const int CURVE_ITEM_FLY = 0;
    public const int CURVE_COLLECTION = 1;
    public const int CURVE_MUSIC_BALLOON = 2;
    public const int CURVE_UMBRELLA_FLY = 3;
    public const int CURVE_TABLE_FLY = 4;
    public const int CURVE_DOOR_FLY = 5;
    public const int CURVE_LAMP_FLY = 6;
    public const int CURVE_STATUE = 7;
    public const int CURVE_TELEPHONE = 8;
    public const int CURVE_LAYER = 10;

    /// <summary>Flights up to the near distance take the least time, from the far one on the most; both squared.</summary>
    private const float Near = 25;
    private const float Far = 250;

    /// <summary>The curves with the least and the most seconds that a flight along them takes.</summary>
    private static readonly (string Name, float Least, float Most)[] CommonCurves =
    [
        ("ItemFlyCurve1", 1, 1.5f),
        ("CollectionFlyCurve", 1, 1.5f),
        ("MusicBalloonFlyCurve", 1.5f, 2),
        ("UmbrellaFlyCurve", 1.75f, 2.25f),
        ("TableFlyCurve", 1.75f, 2.25f),
        ("DoorFlyCurve", 1.75f, 2.25f),
        ("LampFlyCurve", 1.75f, 2.25f),
        ("StatueFlyCurve", 1, 1.5f),
        ("TelephoneFlyCurve", 1, 1.5f),
        ("Plus5FlyCurve", 0.8f, 0.8f),
        ("LayerFlyCurve", 1, 1.5f),
    ];

    private const float LayerInterval = 0.06f;

    /// <summary>When the next carpet or tile can leave.</summary>
    private float nextLayer;

    private static TargetModel GoalAt(int index) => LevelController.current!.level.targets[index];

    /// <summary>Throws an item to a goal in an arc.</summary>
    public void ItemFlyToTarget(SceneObject item, int targetIndex, Transform parent, float scaleRate)
    {
        const float Seconds = 0.8f;
        var to = GoalPlace(targetIndex);
        var flight = EffectUtil.CreateBesizeAction(parent, item.Transform.Position, to, Seconds, new(30, 50, -0.3f, -0.2f), new(30, 40, 0.4f, 0.5f));
        item.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        Lift(item, parent);
        item.RunActions(
            new JxSpawn(flight, new JxSequence(new JxScaleTo(Seconds / 2, scaleRate * 1.4f), new JxScaleTo(Seconds / 2, scaleRate * 1.1f))),
            new JxDestroy(0));
        TellArrival(targetIndex, Seconds);
    }

    /// <summary>Flies an item along a curve to a place of the world, perhaps a little later; answers how long that takes.</summary>
    public float ItemFlyByAnimCurve(SceneObject item, Vector2 targetPos, string curveName, float destroyDelay, Action? callBack, bool poolDestroy, float wait = 0)
    {
        Lift(item, uiEffectsHolder);
        var way = targetPos - item.Transform.Position.XY;
        var curve = Array.Find(CommonCurves, known => known.Name == curveName);
        var seconds = curve.Name is null ? FlightTime(way, 1, 1.5f) : FlightTime(way, curve.Least, curve.Most);
        var scale = item.Transform.LocalScale;
        Fly(new(item, way.X, way.Y, scale.X, scale.Y, seconds) { timeCount = -wait, endCallBack = Arrive }, curveName);
        return wait + seconds;

        void Arrive()
        {
            if (item != null) Remove(item, destroyDelay, poolDestroy);
            callBack?.Invoke();
        }
    }

    /// <summary>Flies an item to a goal, or to the counter of moves.</summary>
    public void ItemFlyToTargetByAnimCurve(
        SceneObject? item, int targetIndex, bool moves, float destroyDelay, int curveIndex, Action? callBack, bool inform, bool poolDestory)
    {
        if (item == null) return;
        var from = item.Transform.Position.XY;
        var to = moves ? LevelTopBar.Current?.GetMovesPanelPos() ?? default : GoalPlace(targetIndex);
        var seconds = ItemFlyByAnimCurve(item, to.XY, CommonCurves[curveIndex].Name, destroyDelay, callBack, poolDestory, curveIndex == CURVE_LAYER ? WaitForTurn() : 0);
        if (inform) Tell(targetIndex, from, seconds);
    }

    /// <summary>Flies a piece that has left the board to its goal.</summary>
    public void ExitElementFlyToTargetByCurve(SceneObject item, int targetIndex, float destroyDelay, bool inform)
    {
        var from = item.Transform.Position.XY;
        var seconds = ItemFlyByAnimCurve(item, GoalPlace(targetIndex).XY, "ChandelierFlyCurve", destroyDelay, null, false);
        if (inform) Tell(targetIndex, from, seconds);
    }

    /// <summary>A hidden thing that was found. It may begin small and grow.</summary>
    public void CollectionFlyToTargetByAnimCurve(
        SceneObject obj, int targetIndex, bool onPropChanged, bool scale, float delayTime, CollectionType colType, bool poolDestroy)
    {
        obj.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        Lift(obj, uiEffectsHolder);
        var from = obj.Transform.Position.XY;
        var way = GoalPlace(targetIndex).XY - from;
        var seconds = FlightTime(way, 1, 1.5f);
        var (first, full) = (scale ? 0.3f : 1, obj.Transform.LocalScale);
        var flight = new AnimCurveInfo(obj, way.X, way.Y, full.X - first, full.Y - first, seconds)
        {
            startScale = new(first, first),
            endCallBack = () =>
            {
                if (!poolDestroy) GlobalEventObserver.InvokeTriggerSpecialAbilityEvent(colType is CollectionType.ToyUnicorn ? ItemType.Butterfly : ItemType.None);
                Remove(obj, delayTime, poolDestroy);
            },
        };
        Fly(flight, colType is CollectionType.ToyUnicorn ? "CollectionFlyCurve1" : "CollectionFlyCurve");
        if (onPropChanged) Tell(targetIndex, from, seconds);
    }

    /// <summary>Flies a petal to the picture that the goals fill.</summary>
    public void ProgressIconCurveFly(Vector2 end, Vector2 start, Action<int> callback, int progress)
    {
        if (AssetUtility.InstantiatePrefab(Particles + "progressUI/progress_flying_hua") is not { } petal) return;
        var place = petal.Transform;
        place.SetParent(uiEffectsHolder, keepWorld: false);
        place.Position = start;
        TrailRendererBugFix(petal);
        var way = (uiEffectsHolder.PointToLocal(end) - new Vector3(0, 0.5f, 0) - place.LocalPosition).XY;
        var flight = new AnimCurveInfo(petal, way.X, way.Y, 0, 0, way.Length / 5)
        {
            startScale = place.LocalScale.XY,
            endCallBack = () =>
            {
                Remove(petal, 0.5f, toPool: true);
                callback(progress);
            },
        };
        Fly(flight, "Plus5FlyCurve");
    }

    /// <summary>Layers of cells side by side leave one after another: together they would look like a plank.</summary>
    private float WaitForTurn()
    {
        var start = MathF.Max(Clock.Now, nextLayer);
        nextLayer = start + LayerInterval;
        return start - Clock.Now;
    }

    private static float FlightTime(Vector2 way, float least, float most) =>
        least + Numbers.Clamp01((way.LengthSquared - Near) / (Far - Near)) * (most - least);

    private static Vector3 GoalPlace(int index) => LevelTopBar.Current?.GetRequireTargetPos(index) ?? default;

    /// <summary>A flight without a curve ends at once, so that nobody waits for it.</summary>
    internal static void Fly(AnimCurveInfo flight, string curveName)
    {
        if (AnimCurveManager.current is { } curves && curves.Has(curveName)) curves.CurveFlyTo(flight, curveName);
        else
        {
            JxDebug.LogError("cantFind " + curveName);
            flight.endCallBack?.Invoke();
        }
    }

    /// <summary>A trail that has arrived only fades.</summary>
    private static void Remove(SceneObject item, float delay, bool toPool)
    {
        item.Get<ParticleSystem>()?.Stop();
        if (toPool) AssetUtility.PoolDestroy(item, delay, false);
        else World.Destroy(item, delay);
    }

    private static void Lift(SceneObject item, Transform parent)
    {
        item.Transform.SetParent(parent, keepWorld: true);
        item.Transform.LocalPosition = item.Transform.LocalPosition.WithZ(0);
    }

    private static void Tell(int targetIndex, Vector2 from, float seconds)
    {
        ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargetsInstantly), new TargetModelInstantChangeInfo(GoalAt(targetIndex), -1, true, from));
        TellArrival(targetIndex, seconds);
    }

    private static void TellArrival(int targetIndex, float seconds) =>
        ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargets), new TargetModelChangeInfo(GoalAt(targetIndex), -1, true), seconds);
}
