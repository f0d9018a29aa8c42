namespace Velvet.HomeMap;

/// <summary>The veil of a lesson takes all touches. This one hands a finger that rests on the thing of the map that it speaks of on to that thing.</summary>
internal sealed class HoldThrough : Component, IPressHandler, IReleaseHandler
{
    private MapEnviromentObject? held;

    public required string Thing { get; init; }

    public void OnPress(PointerEvent e)
    {
        if (MapScreen.Current is not { } map || map.Find(Thing) is not { } thing || thing.Owner.GetBelow<BoxCollider>() is not { } collider) return;
        var touched = map.Camera.View.ScreenToWorld(new(e.Position.X, e.Position.Y, 1));
        if (!collider.Area.Contains(collider.Transform.PointToLocal(touched).XY)) return;
        held = thing;
        thing.OnPointerDown(thing.Owner);
    }

    public void OnRelease(PointerEvent e) => LetGo();

    /// <summary>The lesson may go before the finger does.</summary>
    protected override void OnDisabled() => LetGo();

    private void LetGo()
    {
        if (held != null) held.CancelPress();
        held = null;
    }
}
