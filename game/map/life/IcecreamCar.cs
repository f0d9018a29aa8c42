/*
 * Runs the queue at the ice-cream car. The customers dictionary records who holds which wait
 * point; the people themselves keep it up to date through ComeToWaitPoint and LeaveWaitPoint, and
 * free places are judged by it. RefreshCustomer empties the queue and fills it again from the
 * frozen people in CustomerPool. Each frame OnFrame looks for somebody at the hatch who wants ice
 * and starts the making animation, whose "deliver" event hands the ice over and whose completion
 * clears IceCreamDoing for the next one.
 */
using MySkel;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Serves a queue of customers, one ice cream after another. It waits while the player reads something.</summary>
public sealed class IcecreamCar : Component, IClickHandler
{
    [Names<Animation>] private const string MakeIceCream = "enter", Still = "stillC";

    [NamesText] private static readonly string[] Lines = ["sb.ice.1", "sb.ice.2", "sb.ice.3", "sb.ice.4", "sb.ice.5", "sb.ice.6"];

    /// <summary>
    /// A place counts as taken from the moment somebody sets out for it, not only when he arrives.
    /// </summary>
    private readonly Dictionary<Transform, IcecreamCarCustomer> customers = [];

    /// <summary>None where no car can come.</summary>
    public static IcecreamCar? instance { get; private set; }

    public List<IcecreamCarCustomer> CustomerPool { get; } = [];

    /// <summary>The first one is at the hatch.</summary>
    public required IReadOnlyList<Transform> WaitPoints { get; init; }
    public required Transform EndPoint1 { get; init; }
    public required Transform EndPoint2 { get; init; }

    /// <summary>The path around the tree.</summary>
    public required IReadOnlyList<Vector3> WayToEnd2 { get; init; }
    public required MySkeletonAnimation skel { get; init; }
    public required SceneObject SpeakPoint { get; init; }
    public required PassingTalks Talks { get; init; }

    public bool IceCreamDoing { get; private set; }
    public bool Playing { get; private set; } = true;

    static IcecreamCar() => World.OnReset(static () => instance = null);

    public void OnEnterMap() => RefreshCustomer(0);

    /// <summary>Sends everybody home and lets so many come, as far as there are free people and places.</summary>
    public void RefreshCustomer(int count)
    {
        // Only filling the queue needs the house map; a count of 0 clears it anywhere, as
        // OnEnterMap does.
        if (count > 0 && UserModel.Current is not { CurrentMap: MapType.House }) return;
        // The making animation is replaced below, so the flag must fall with it; CheckWaitCustom
        // does nothing while it is set.
        IceCreamDoing = false;
        Play(Still, loop: true);
        for (var i = CustomerPool.Count - 1; i >= 0; i--) CustomerPool[i].Reset();
        // Tries no more often than there are places: a count of 6 with four wait points gives four
        // tries. ComeACustomer may still bring nobody when no one is free.
        for (var i = 0; i < Math.Min(count, WaitPoints.Count); i++) ComeACustomer();
    }

    /// <summary>Somebody joins the queue at its first free place.</summary>
    public void ComeACustomer()
    {
        // Wait points are searched from the hatch backwards, so a newcomer gets the free place
        // nearest to it. Without a frozen customer or a free place nothing happens.
        if (GetFreezeCuststoms() is not { Count: > 0 } free || WaitPoints.FirstOrDefault(point => CheckWaitPointCustomer(point) is null) is not { } place)
            return;
        var customer = free[RandomSource.Range(0, free.Count)];
        // Freeze switched him off, so he is switched on before Init places him and starts his
        // animation.
        customer.Owner.Active = true;
        customer.Init(place);
    }

    /// <summary>Makes an ice cream for whoever stands at the hatch.</summary>
    public void CheckWaitCustom()
    {
        if (IceCreamDoing) return;
        // An empty hatch, or somebody who already has his ice, gives false, and the car then shows
        // its still animation in a loop.
        IceCreamDoing = GetWaitCuststom() is { WantsIce: true };
        Play(IceCreamDoing ? MakeIceCream : Still, loop: !IceCreamDoing);
    }

    public IcecreamCarCustomer? CheckWaitPointCustomer(Transform point) => customers.GetValueOrDefault(point);
    public IcecreamCarCustomer? GetWaitCuststom() => CheckWaitPointCustomer(WaitPoints[0]);
    public List<IcecreamCarCustomer> GetFreezeCuststoms() =>
        CustomerPool.FindAll(static customer => customer.GetState() == IcecreamCarCustomer.ECustomerState.Freeze);

    /// <summary>Somebody else may come for ice cream from now on.</summary>
    public void AddFreezeCustomer(IcecreamCarCustomer customer)
    {
        customer.Reset();
        if (!CustomerPool.Contains(customer)) CustomerPool.Add(customer);
    }

    public void LeaveWaitPoint(Transform point) => customers.Remove(point);

    /// <summary>The place ahead in the queue; none at the hatch.</summary>
    public Transform? GetNextWaitPoint(Transform point)
    {
        // Starts at 1, so the hatch and an unknown point both end in null. For WaitPoints[2] the
        // answer is WaitPoints[1].
        for (var i = 1; i < WaitPoints.Count; i++) if (WaitPoints[i] == point) return WaitPoints[i - 1];
        return null;
    }

    /// <summary>
    /// Replaces whoever is recorded there, so callers check first that the place is free.
    /// </summary>
    public void ComeToWaitPoint(IcecreamCarCustomer customer, Transform point) => customers[point] = customer;

    public void Pause() => SetPlaying(false);
    public void Resume() => SetPlaying(true);
    public bool IsCanClick() => true;

    /// <summary>The ice-cream man always has something to say.</summary>
    public void OnClick(PointerEvent e)
    {
        if (!IsCanClick() || MapScreen.Current is { IsAtRest: false }) return;
        Talks.Stop();
        Talks.Say(SpeakPoint, Texts.Of(Lines[RandomSource.Range(0, Lines.Length)]));
    }

    protected override void OnCreate() => instance = this;

    protected override void OnFirstFrame()
    {
        skel.CloseAutoCheck();
        skel.state!.Event += OnSkelEvent;
        skel.state.Complete += OnSkelComplete;
    }

    protected override void OnFrame()
    {
        // The two are equal only when they disagree in meaning: a box is open while playing, or
        // none is open while paused. SetPlaying thus runs on a change and not in each frame.
        if (UIBoxOverlay.HasBox() == Playing) SetPlaying(!Playing);
        // The hatch is checked before the call because CheckWaitCustom would otherwise restart the
        // still animation every frame.
        if (Playing && !IceCreamDoing && GetWaitCuststom() is { WantsIce: true }) CheckWaitCustom();
    }

    protected override void OnDestroyed()
    {
        // Clears the reference only if it still points here, so a car created later keeps its
        // place.
        if (ReferenceEquals(instance, this)) instance = null;
    }

    private void Play([Names<Animation>] string name, bool loop) => skel.state?.SetAnimation(0, name, loop);

    private void OnSkelEvent(TrackEntry track, Event e)
    {
        if (e.Data.Name == "deliver") GetWaitCuststom()?.DeliverIceCream();
    }

    private void OnSkelComplete(TrackEntry track)
    {
        // Only the end of the making animation frees the car; a completion of the still one must
        // not touch the flag.
        if (track.Animation.Name != MakeIceCream) return;
        IceCreamDoing = false;
        Play(Still, loop: true);
    }

    private void SetPlaying(bool plays)
    {
        Playing = plays;
        // A time scale of 0 also holds back the "deliver" event and the completion, so a half-made
        // ice goes on after the pause.
        skel.timeScale = plays ? 1 : 0;
        foreach (var customer in CustomerPool)
        {
            if (plays) customer.Resume();
            else customer.Pause();
        }
    }
}
