namespace Velvet.HomeMap;

/// <summary>Lets somebody leave footprints in the sand, which fade after a while.</summary>
public sealed class MapFootPrint : Component
{
    private const float FadeTime = 0.6f, FootDistance = 0.05f, Size = 0.8f;

    private readonly Queue<(SceneObject Print, float Made)> prints = [];
    private bool isLeft;

    /// <summary>Seconds that a print stays.</summary>
    public float footPrintStandTimeLength { get; set; } = 3;

    public required MapPerson Walker { get; init; }

    protected override void OnFirstFrame()
    {
        foreach (var view in new[] { Walker.Front, Walker.Back })
            if (view.state is { } state) state.Event += (_, e) => OnStep(e.Data.Name);
    }

    protected override void OnFrame()
    {
        while (prints.TryPeek(out var oldest) && Clock.UnscaledNow - oldest.Made >= footPrintStandTimeLength)
        {
            prints.Dequeue();
            var print = oldest.Print;
            Tween.Scale(print.Transform, new Vector3(0, 0, 1), FadeTime).Then(() => World.Destroy(print));
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var (print, _) in prints) World.Destroy(print);
    }

    /// <summary>The figure tells when a foot lands; only who gets on leaves a print.</summary>
    private void OnStep(string what)
    {
        if (what != "step" || Walker.Movement.IsDone()) return;
        isLeft = !isLeft;
        var way = Walker.Movement.Direction.Normalized;
        var side = new Vector2(-way.Y, way.X) * (isLeft ? FootDistance : -FootDistance);
        var figure = MapFigure.New(Walker.Who.IsCat ? "Map/Life/footprint-paw" : "Map/Life/footprint-shoe");
        var print = MapFigure.Place(figure, "Footprint", MapFloor.SandOrder, Transform.LocalPosition.XY + side, Size);
        // It is drawn for who walks down to the left.
        var scale = print.Transform.LocalScale;
        print.Transform.LocalScale = new(way.X > 0 ? -scale.X : scale.X, way.Y > 0 ? -scale.Y : scale.Y, 1);
        Transform.Parent!.Owner.Add(print);
        prints.Enqueue((print, Clock.UnscaledNow));
    }
}
