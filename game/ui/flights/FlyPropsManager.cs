/*
 * Sends copies of reward icons from their place to the counter of their kind. Fly hands gold to a
 * routine that calls FlyInner once per coin, and other rewards to FlyInner directly. FlyInner
 * copies the icon into a holder, picks curve, time and target, and starts the curve; OnAfterFrame
 * then resizes the icons under way until their curves stop. When a curve ends, the trail goes back
 * to its pool, the holder is destroyed and the caller is told.
 */
using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>Flies copies of reward icons over the screen, each along a curve of its kind and with a trail behind it.</summary>
public sealed partial class FlyPropsManager : Component
{
    /// <summary>
    /// Seconds for a flight when neither the icon nor its curve gives a time.
    /// </summary>
    private const float FlyTime = 0.95f;

    /// <summary>An icon that would fly straight up flies aslant, so that its way bends.</summary>
    private const float StraightWidth = 200;
    private const float Slant = 30;

    private static FlyPropsManager? manager;

    /// <summary>
    /// Flights still being resized; one that has ended is dropped in the next OnAfterFrame, not
    /// when it lands.
    /// </summary>
    private readonly List<Flight> flights = [];

    /// <summary>
    /// A reset of the world forgets the manager, so the next use builds one for the new screen.
    /// </summary>
    static FlyPropsManager() => World.OnReset(static () => manager = null);

    /// <summary>The one of the present screen, made when it is first needed.</summary>
    public static FlyPropsManager current
    {
        get
        {
            if (manager != null) return manager;
            var holder = new SceneObject("flyPropsHolder", new RectTransform().Fill()) { (manager = new()) };
            if (UIManager_N.Instance is not { } screen) return manager;
            // The effect layer may not exist yet, and has to before the holder can be added to it.
            if (screen.GetHolderByType(UIHolderType.Effect) == null) screen.CreateUIHierarchy();
            screen.AddToHolder(UIHolderType.Effect, holder.Transform, worldStay: false);
            return manager;
        }
    }

    /// <summary>
    /// The item must not be null. For gold, particlePath and addDelayInfo have no effect, since the
    /// stream informs the counter itself: 250 gives 12 coins, 11 of 20 and a last one of 30.
    /// </summary>
    public void Fly(FlyProp prop, Action? flyItemGenerateOver, Action? flyOver, [Names<SceneObject>] string particlePath, bool addDelayInfo)
    {
        if (prop.item is { type: SysteItemType.Diamond, num: var gold }) StartRoutine(FlyGold(prop, gold, flyItemGenerateOver, flyOver));
        else FlyInner(prop, addDelayInfo, createParticle: true, flyItemGenerateOver, flyOver, particlePath);
    }

    protected override void OnAfterFrame()
    {
        // Goes backwards, so that removing an entry does not shift those still to be visited.
        for (var i = flights.Count - 1; i >= 0; i--)
            if (!flights[i].Resize()) flights.RemoveAt(i);
    }

    /// <summary>Gives the seconds until the landing.</summary>
    private float FlyInner(FlyProp prop, bool addDelayInfo, bool createParticle, Action? hasLeft, Action? flyOver, [Names<SceneObject>] string particlePath)
    {
        var (holder, icon) = CopyOf(prop);
        // The copy exists by now, so the callback is free to change or hide the original icon. It
        // is called even if no curve is found.
        hasLeft?.Invoke();
        var trail = createParticle ? AddTrail(icon, particlePath.Length > 0 ? particlePath : prop.customParticle) : null;
        // Without a curve the flight counts as landed at once: the copy goes, flyOver is called,
        // and no counter is told to wait.
        if (GetFlyCurve(prop) is not { } curve)
        {
            End();
            return 0;
        }
        // Needed before the target, because finding the target also tells the counter how long to
        // wait.
        var seconds = FlightTime(prop, curve);
        var target = GetFlyTarget(prop, seconds, addDelayInfo);
        // Tilts the holder, and with it the path, while the icon turns the opposite way and stays
        // upright.
        if (MathF.Abs(holder.PointToLocal(target).X) <= StraightWidth) (holder.LocalAngles, icon.LocalAngles) = (new(0, 0, -Slant), new(0, 0, Slant));
        // Measured again because the tilt changes the holder's axes: a target 600 straight above
        // becomes about 300 sideways and 520 up.
        var way = holder.PointToLocal(target);
        (curve.info.distanceX, curve.info.distanceY, curve.info.duration) = (way.X, way.Y, seconds);
        (curve.target, curve.endCallBack) = (icon, End);
        curve.isExecute = true;
        // Gold keeps its coin size for the whole flight, whatever LandingScale says.
        flights.Add(new(curve, icon, icon.LocalScale, prop.item!.type is SysteItemType.Diamond ? icon.LocalScale.XY : prop.LandingScale));
        return seconds;

        void End()
        {
            // The trail hangs below the icon, so it has to go back to the pool before the holder
            // is destroyed with all it contains.
            if (trail is not null) AssetUtility.PoolDestroy(trail);
            World.Destroy(holder.Owner);
            flyOver?.Invoke();
        }
    }

    /// <summary>A copy of the icon in its place, in a holder that its way is measured from.</summary>
    private (Transform Holder, Transform Icon) CopyOf(FlyProp prop)
    {
        var holder = new SceneObject("propHolder", new RectTransform());
        Owner.Add(holder);
        holder.Transform.Position = prop.Transform.Position;
        var icon = Templates.Copy(prop.Owner, prop.Transform.Parent);
        // The original may be hidden, but its copy has to be seen.
        icon.Active = true;
        icon.Transform.SetParent(holder.Transform);
        // The holder alone carries the starting point, so the curve moves the icon from 0.
        icon.Transform.LocalPosition = Vector3.Zero;
        if (prop.item is { type: SysteItemType.Diamond }) MakeCoin(icon);
        return (holder.Transform, icon.Transform);
    }

    private static SceneObject? AddTrail(Transform icon, [Names<SceneObject>] string path) =>
        MiscUtils.CreateParticle(icon, path.Length > 0 ? path : "Effects/Particle/Gold/Star_flying_y");

    private static CurveTemplate? GetFlyCurve(FlyProp prop)
    {
        // A custom curve that cannot be created falls back to the one for the reward's type.
        if (prop.customCurve.Length > 0 && AssetUtility.CreateCurveTemplate(prop.customCurve) is { } custom) return custom;
        return AssetUtility.CreateCurveTemplate(prop.item!.type switch
        {
            SysteItemType.Energy or SysteItemType.UnlimitEnergy => "PropFly3",
            SysteItemType.Diamond => "PropFlyGold",
            SysteItemType.Star => "PropFly1",
            _ => "PropFly2",
        });
    }

    /// <summary>
    /// The icon's own time wins, then the curve's, then FlyTime; 0 or less counts as not given.
    /// </summary>
    private static float FlightTime(FlyProp prop, CurveTemplate curve) =>
        prop.customFlyTime > 0 ? prop.customFlyTime : curve.info.duration > 0 ? curve.info.duration : FlyTime;

    /// <summary>The counter of a reward, which may wait for it; what has none leaves by the lower right corner.</summary>
    private Vector3 GetFlyTarget(FlyProp prop, float seconds, bool addDelayInfo)
    {
        var (type, number) = (prop.item!.type, prop.item.num);
        if (UserInfo.Current is not { } bar) return Corner;
        // No delay is registered here, since FlyGold does that coin by coin.
        if (type is SysteItemType.Diamond) return bar.goldPropertyView.GetPropFlyTargetPos();
        if (type is SysteItemType.Star)
        {
            if (addDelayInfo) bar.starPropertyView.AddDelayInfo(seconds, number, delayTimeNotSure: false);
            return bar.starPropertyView.GetPropFlyTargetPos();
        }
        if (type is not (SysteItemType.Energy or SysteItemType.BeachActivityEnergy or SysteItemType.UnlimitEnergy)) return Corner;
        // Unlimited energy goes into the second value of EnergyStruct, other energy into the
        // first: 5 becomes (0, 5) or (5, 0).
        var lives = bar.energyPropertyView;
        if (addDelayInfo)
            lives.AddDelayInfo(seconds, type is SysteItemType.UnlimitEnergy ? new(0, number) : new EnergyStruct(number, 0), delayTimeNotSure: false);
        return lives.icon.Position;
    }

    private Vector3 Corner
    {
        get
        {
            var screen = (RectTransform)Transform;
            return screen.PointToWorld(new Vector3(screen.Rect.Right, screen.Rect.Y));
        }
    }

    /// <summary>An icon under way, which grows or shrinks to the size that it lands with.</summary>
    private readonly record struct Flight(CurveTemplate Curve, Transform Icon, Vector3 From, Vector2 To)
    {
        /// <summary>False once the flight has ended.</summary>
        public bool Resize()
        {
            // A curve that has stopped or moves something else no longer belongs to this flight,
            // so its progress must not resize the icon.
            if (Icon == null || Curve == null || !Curve.isExecute || Curve.target != Icon) return false;
            // Width and height follow the curve's progress, depth stays: from 1 to 0.1, half way
            // gives 0.55.
            Icon.LocalScale = new(Numbers.Lerp(From.X, To.X, Curve.Progress), Numbers.Lerp(From.Y, To.Y, Curve.Progress), From.Z);
            return true;
        }
    }
}
