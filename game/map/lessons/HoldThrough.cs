namespace Velvet.HomeMap;

/// <summary>Lets the player hold the thing of the map that a lesson speaks of, although the veil of the lesson takes all touches.</summary>
internal sealed class HoldThrough : Component, IPressHandler, IReleaseHandler
{
    private MapEnviromentObject? held;

    public required string Thing { get; init; }

    private Tutorial_N Lesson => Owner.Get<Tutorial_N>()!;

    public void OnPress(PointerEvent e)
    {
        if (MapScreen.Current is not { } map) return;
        held = Colliders.AllUnder(map.Camera.View, e.Position).Select(static hit => hit.GetAbove<MapEnviromentObject>()).FirstOrDefault(thing => thing?.id == Thing);
        held?.OnPointerDown(held.Owner);
    }

    public void OnRelease(PointerEvent e)
    {
        // Whoever lets go too early can try again: this touch does not end the lesson.
        if (held is { isShow: true }) Lesson.clickDelayTime = Clock.Delta;
        LetGo();
    }

    /// <summary>The lesson may go before the finger does.</summary>
    protected override void OnDisabled() => LetGo();

    private void LetGo()
    {
        if (held != null) held.CancelPress();
        held = null;
    }
}
