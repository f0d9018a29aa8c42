using System.Collections;

namespace Velvet.HomeMap;

/// <summary>Brings the ice-cream car twice an hour, once the entrance is done: it rolls down the path with its tune, and customers come.</summary>
public sealed class IcecreamVisits : Component
{
    private const float DriveTime = 2.4f, LookInterval = 1;
    private const int Period = 30, Stay = 12;
    private const int FirstCustomers = 2;

    public required IcecreamCar Car { get; init; }
    public required Vector2 From { get; init; }
    public required Vector2 To { get; init; }

    /// <summary>Whether the car is there at a time: it comes at the full and at the half hour, and stays for some minutes.</summary>
    public static bool IsTime(DateTime now) => now.Minute % Period < Stay;

    private static bool IsWanted =>
        UserModel.Current is { } user && AreaConfig.Current.GetItem("Entrance")?.IsFinished(user) == true && IsTime(TimeUtil.GetNow());

    protected override void OnFirstFrame() => StartRoutine(Run());

    private IEnumerator Run()
    {
        // Who finds it there on arrival sees no driving.
        if (IsWanted) Open();
        else Car.Owner.Active = false;
        while (true)
        {
            yield return Wait.Seconds(LookInterval);
            if (IsWanted && !Car.Owner.Active) yield return Come();
            else if (!IsWanted && Car.Owner.Active
                && Car.CustomerPool.TrueForAll(static customer => customer.GetState() == IcecreamCarCustomer.ECustomerState.Freeze))
                yield return Go();
            else if (IsWanted && Car.Playing && RandomSource.Range(0, 9) == 0) Car.ComeACustomer();
        }
    }

    private void Open()
    {
        Car.Transform.LocalPosition = To;
        Car.RefreshCustomer(FirstCustomers);
    }

    private IEnumerator Come()
    {
        Car.Owner.Active = true;
        Car.Transform.LocalPosition = From;
        Sounds.Play("icecream_car");
        yield return Drive(To, Ease.OutSine);
        Open();
    }

    private IEnumerator Go()
    {
        yield return Drive(From, Ease.InSine);
        Car.Owner.Active = false;
    }

    private Tween Drive(Vector2 to, Ease ease)
    {
        Car.skel.state?.SetAnimation(0, "drive", loop: true);
        return Tween.MoveLocal(Car.Transform, to, DriveTime).Ease(ease);
    }
}
