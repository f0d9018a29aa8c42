/*
 * Flies an object along a bent path built by EffectUtil, so that angles and distances of the bend
 * can be tried out. OnFirstFrame takes the start from startTF; from then on OnFrame reads the
 * pointer and either moves the start or calls FlyTo. FlyTo puts the object back at the start,
 * places the marks from the finished action's configuration and then runs that action on the
 * object.
 */
using Velvet.Actions;

namespace Velvet.Developer;

/// <summary>
/// Shows the ways that rewards fly: the pointer says where one ends, the second mouse button where it starts. Marks stand at the points that bend it.
/// </summary>
public sealed class BesizePathTest : Component
{
    private const float FlightTime = 0.8f;

    private Vector3 startPos;

    public int minAngle { get; init; } = 10;
    public int maxAngle { get; init; } = 40;
    public float minPosPercent { get; init; } = -0.3f;
    public float maxPosPercent { get; init; } = -0.5f;
    public int minAngle2 { get; init; } = 10;
    public int maxAngle2 { get; init; } = 40;
    public float minPosPercent2 { get; init; } = 0.3f;
    public float maxPosPercent2 { get; init; } = 0.5f;

    /// <summary>Two points bend the way, not one.</summary>
    public bool twoController { get; set; }

    public required Transform startTF { get; init; }
    public required Transform endTF { get; init; }
    public required Transform middleTF { get; init; }
    public required Transform middleTF2 { get; init; }

    /// <summary>What flies.</summary>
    public required Transform targetTF { get; init; }

    protected override void OnFirstFrame() => startPos = startTF.Position.WithZ(0);

    protected override void OnFrame()
    {
        // Without a main camera the pointer has no place in the world, so the frame is skipped.
        if (Camera.Main is not { } camera) return;
        var place = camera.ScreenToWorld(Pointer.Position).WithZ(0);
        if (Pointer.WentDown) FlyTo(place);
        // Asked after the flight: when both buttons go down in one frame, that flight still leaves
        // from the old start.
        if (Pointer.SecondaryWentDown) startTF.Position = startPos = place;
    }

    private void FlyTo(Vector3 endPos)
    {
        (endTF.Position, targetTF.Position) = (endPos, startPos);
        var space = targetTF.Parent!;
        var (first, second) = (
            new BesizeControlConfig(minAngle, maxAngle, minPosPercent, maxPosPercent),
            new BesizeControlConfig(minAngle2, maxAngle2, minPosPercent2, maxPosPercent2));
        var flight = twoController
            ? EffectUtil.CreateBesizeAction(space, startPos, endPos, FlightTime, first, second)
            : EffectUtil.CreateBesizeAction(space, startPos, endPos, FlightTime, first);
        // Read back from the built action, not computed again, so the marks show the points that
        // this very flight uses.
        middleTF.LocalPosition = flight.Config.ControlPoint1.WithZ(0);
        middleTF2.LocalPosition = flight.Config.ControlPoint2.WithZ(0);
        targetTF.Owner.RunAction(flight);
    }
}
