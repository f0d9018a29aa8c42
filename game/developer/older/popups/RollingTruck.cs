using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>A food truck whose wheels turn as it moves.</summary>
public sealed class RollingTruck : Part
{
    private static readonly Vector2 DrawnSize = new(444, 404);

    /// <summary>From the middle of the drawing.</summary>
    private static readonly Vector2[] Wheels = [new(-118, -158), new(122, -158)];
    private const float WheelSize = 86;

    private readonly SceneObject truck = new("Truck", new RectTransform());
    private readonly Icon body = new("Body", "older/truck-1-body", At(0, 0, DrawnSize.X, DrawnSize.Y));

    /// <param name="place">It is as wide as this.</param>
    public RollingTruck(string name, RectTransform place) : base(name, place)
    {
        var scale = place.Width / DrawnSize.X;
        truck.Transform.LocalScale = new(scale, scale, 1);
        truck.Add(body);
        foreach (var (i, wheel) in Wheels.Index())
            truck.Add(new Icon($"Wheel {i + 1}", "older/truck-wheel", At(wheel.X, wheel.Y, WheelSize, WheelSize)) { new RollingWheel() });
        Add(truck);
    }

    public int Grade { set => body.Image.Sprite = Resources.Picture($"older/truck-{value}-body"); }

    /// <summary>Comes from the left, a little too far, and back.</summary>
    public Tween RollIn(float way, float seconds)
    {
        Tween.KillOf(truck.Transform);
        truck.Transform.LocalPosition = new(-way, 0);
        return Tween.MoveLocalX(truck.Transform, 0, seconds).Ease(Ease.OutBack);
    }
}

/// <summary>Turns with the way that it has come.</summary>
public sealed class RollingWheel : Component
{
    /// <summary>Pixels of one turn.</summary>
    private const float Round = 240;

    protected override void OnFrame() => Transform.LocalAngles = new(0, 0, -360 * (ScreenPlace.PointOf(Transform).X / Round % 1));
}
