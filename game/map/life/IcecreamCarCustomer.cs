/*
 * Leads one person through the queue and home again. SetState is the one way to change state, and
 * it runs the method that begins the new one. Movement is shared: Go fills the way and stores what
 * comes after, Walk follows it frame by frame, and arrived then starts the next state or the
 * fading. The car keeps the record of places, so each step here reports leaving and coming to it.
 * The car calls DeliverIceCream, and the end of that animation sends the customer home.
 */
using MySkel;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Somebody who queues for ice cream: he steps forward as soon as there is room, takes his ice and goes home with it.</summary>
public sealed class IcecreamCarCustomer : Component, IClickHandler
{
    /// <summary>Units a second: a queue is in no hurry.</summary>
    private const float Speed = 0.75f;
    private const float FadeTime = 0.4f, ShadowAlpha = 0.3f;

    [Names<Animation>] private const string Idle = "idle", Deliver = "take", WalkOn = "walk", WalkWithIce = "walk-ice";

    /// <summary>One steps out of the queue before going home.</summary>
    private static readonly Vector3 Aside = new(0.45f, -0.1f, 0);

    /// <summary>
    /// As long as points are left here he is walking, and OnFrame does not look for room ahead.
    /// </summary>
    private readonly Queue<Vector3> way = [];
    private Action? arrived;
    [Names<Animation>] private string gait = WalkOn;
    private bool isPaused;
    private float nextLook;
    private bool hasIce;

    public enum ECustomerState
    {
        /// <summary>
        /// As the first value this is where a new customer begins, so Reset on somebody unused
        /// changes nothing.
        /// </summary>
        Freeze,
        Wait,
        ChangeWaitPoint,
        Gohome,
    }

    public required IcecreamCar Car { get; init; }
    public required MySkeletonAnimation dataAsset { get; init; }
    public required MySkeletonAnimation dataBeiAsset { get; init; }
    public required SpriteRenderer Shadow { get; init; }

    public required SceneObject Head { get; init; }

    /// <summary>What this one says in the queue.</summary>
    [NamesText] public required string[] Lines { get; init; }

    public Transform? WaitPoint { get; private set; }
    public Transform? NextWaitPoint { get; private set; }
    private ECustomerState state;

    /// <summary>Stands in the queue, and is not taking an ice already.</summary>
    public bool WantsIce => state == ECustomerState.Wait && !hasIce;

    public ECustomerState GetState() => state;

    /// <summary>Comes to a free place of the queue.</summary>
    public void Init(Transform waitPoint)
    {
        if (Car.CheckWaitPointCustomer(waitPoint) is not null)
        {
            JxDebug.LogError("此处已有顾客在等候" + waitPoint.Owner.Name);
            return;
        }
        WaitPoint = waitPoint;
        Transform.LocalPosition = waitPoint.LocalPosition;
        Tween.Fade(Shadow, ShadowAlpha, FadeTime);
        // Both WaitPoint and the car's record must be set before Wait begins, since Stand reads
        // WaitPoint and may step forward within the same call.
        Car.ComeToWaitPoint(this, waitPoint);
        SetState(ECustomerState.Wait);
    }

    public void Reset() => SetState(ECustomerState.Freeze);

    public void SetState(ECustomerState next)
    {
        // Entering a state can lead straight to another, as when Stand finds room ahead. The new
        // state is therefore stored before its method runs. Each change also clears hasIce.
        if (next == state) return;
        (state, hasIce) = (next, false);
        if (next == ECustomerState.Freeze) Freeze();
        else if (next == ECustomerState.Wait) Stand();
        else if (next == ECustomerState.ChangeWaitPoint) StepForward();
        else GoHome();
    }

    /// <summary>Shows a movement from the front or from behind, as it is drawn or mirrored.</summary>
    public void PlayAnimation([Names<Animation>] string clipName, bool bei, bool dir)
    {
        // One figure is shown and the other switched off, so front and back are not seen together.
        // Every clip loops except Deliver, which has to end for him to go home.
        var (shown, hidden) = bei ? (dataBeiAsset, dataAsset) : (dataAsset, dataBeiAsset);
        (shown.Owner.Active, hidden.Owner.Active) = (true, false);
        if (shown.Skeleton is { } skeleton) skeleton.flipX = dir;
        shown.state?.SetAnimation(0, clipName, clipName != Deliver);
    }

    public void DeliverIceCream()
    {
        // He stays in Wait while he takes the ice, so this flag is what keeps the car from
        // starting a second one for him.
        hasIce = true;
        PlayAnimation(Deliver, bei: true, dir: true);
    }

    /// <summary>Steps forward when there is room, and else looks again after a while.</summary>
    public void CheckNextWaitPoint()
    {
        if (NextWaitPoint is null) return;
        // If the place is taken, OnFrame counts nextLook down from 0.3 to 1.5 seconds before he
        // asks again.
        if (Car.CheckWaitPointCustomer(NextWaitPoint) is null) SetState(ECustomerState.ChangeWaitPoint);
        else nextLook = RandomSource.Range(0.3f, 1.5f);
    }

    public void OnClick(PointerEvent e)
    {
        // Some customers have no lines; the check keeps the random index from reaching into an
        // empty array.
        if (Lines.Length == 0 || MapScreen.Current is { IsAtRest: false }) return;
        Car.Talks.Stop();
        Car.Talks.Say(Head, Texts.Of(Lines[RandomSource.Range(0, Lines.Length)]));
    }

    public void Pause() => SetPaused(true);
    public void Resume() => SetPaused(false);

    protected override void OnFirstFrame()
    {
        dataBeiAsset.CloseAutoCheck();
        // Only the back figure is listened to, because DeliverIceCream plays its clip on that one.
        dataBeiAsset.state!.Complete += track =>
        {
            if (track.Animation.Name == Deliver) SetState(ECustomerState.Gohome);
        };
    }

    protected override void OnFrame()
    {
        if (isPaused) return;
        if (way.TryPeek(out var next)) Walk(next);
        else if (state == ECustomerState.Wait && NextWaitPoint is not null && (nextLook -= Clock.Delta) <= 0) CheckNextWaitPoint();
    }

    private void SetPaused(bool pause)
    {
        isPaused = pause;
        // The flag stops walking and looking ahead, while the time scale stops both figures, and
        // with them the end of the Deliver clip.
        dataAsset.timeScale = dataBeiAsset.timeScale = pause ? 0 : 1;
    }

    private void Freeze()
    {
        // His place is freed before he is switched off, or it would stay taken; points left over
        // would set him walking on his next visit.
        LeaveQueue();
        way.Clear();
        Owner.Active = false;
    }

    private void Stand()
    {
        // No place ahead means he stands at the hatch, where he is shown from behind.
        NextWaitPoint = Car.GetNextWaitPoint(WaitPoint!);
        PlayAnimation(Idle, bei: NextWaitPoint is null, dir: true);
        if (NextWaitPoint is not null) CheckNextWaitPoint();
    }

    private void StepForward()
    {
        // Gives up the old place and takes the new one before walking, so nobody else can claim it
        // on the way. The car may already find him at the hatch, but WantsIce stays false until he
        // arrives and waits.
        LeaveQueue();
        WaitPoint = NextWaitPoint!;
        Car.ComeToWaitPoint(this, WaitPoint);
        Go(WalkOn, () => SetState(ECustomerState.Wait), WaitPoint.LocalPosition);
    }

    private void GoHome()
    {
        // The hatch is free as soon as he turns away, so the next one can move up while he is
        // still walking.
        LeaveQueue();
        Action vanish = () => Tween.Fade(Shadow, 0, FadeTime).Then(() => SetState(ECustomerState.Freeze));
        // About half go around the tree to EndPoint2; the others step aside first and leave by
        // EndPoint1. Either way the shadow fades before he is frozen and can be drawn again.
        if (RandomSource.Range(0, 100) < 50) Go(WalkWithIce, vanish, [.. Car.WayToEnd2, Car.EndPoint2.LocalPosition]);
        else Go(WalkWithIce, vanish, Transform.LocalPosition + Aside, Car.EndPoint1.LocalPosition);
    }

    private void LeaveQueue()
    {
        if (WaitPoint is { } point) Car.LeaveWaitPoint(point);
        WaitPoint = null;
    }

    private void Go([Names<Animation>] string movement, Action then, params Vector3[] places)
    {
        (arrived, gait) = (then, movement);
        foreach (var place in places) way.Enqueue(place);
        // Reads the first place, so Go needs at least one.
        Face(places[0]);
    }

    private void Face(Vector3 next)
    {
        // Upward means away and shows the back. A way of (0.45, -0.1) shows the front mirrored,
        // and (-0.3, 0.2) shows the back mirrored.
        var direction = next - Transform.LocalPosition;
        var isAway = direction.Y > 0;
        PlayAnimation(gait, isAway, isAway ? direction.X < 0 : direction.X > 0);
    }

    private void Walk(Vector3 next)
    {
        var left = next - Transform.LocalPosition;
        var step = Speed * Clock.Delta;
        // At 0.02 seconds a frame the step is 0.015. Anything nearer is reached exactly, so he
        // does not overshoot, and a distance of zero is not normalized.
        if (left.Length > step)
        {
            Transform.LocalPosition += left.Normalized * step;
            return;
        }
        Transform.LocalPosition = next;
        // The point is removed before arrived runs, because that may call Go and fill the way
        // anew.
        way.Dequeue();
        if (way.TryPeek(out var following)) Face(following);
        else arrived?.Invoke();
    }
}
