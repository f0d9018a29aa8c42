namespace JxCore;

/// <summary>Hands the touches of a board to the level that plays on it.</summary>
public sealed class TouchSimulator : ColliderTouch
{
    /// <summary>Sets who hears the touches from now on; places are in the board's own units.</summary>
    public void RegisterEventHandler(
        Action<Vector2>? onTouchBegan, Action<Vector2>? onTouchMoved, Action<Vector2>? onTouchEnded, Action<Vector2>? onLongPressed)
    {
        Replace(Began, onTouchBegan);
        Replace(Moved, onTouchMoved);
        Replace(Ended, onTouchEnded);
        Replace(LongPressed, onLongPressed);
    }

    /// <summary>Ends the touch at once, as if the finger had been lifted.</summary>
    public void CancelTouch() => Cancel();

    /// <summary>The board lies at this point of the screen, and nothing over it.</summary>
    public bool ColliderTouched(Vector2 screenPos) => PlaceAt(screenPos) is not null;

    /// <summary>The touch has moved there; beside the board it stays where it was.</summary>
    public void SetTouchObjPos(Vector2 screenPos) => Place = PlaceAt(screenPos) ?? Place;

    private static void Replace(Handlers<Vector2> handlers, Action<Vector2>? handler)
    {
        handlers.RemoveAll();
        if (handler is not null) handlers.Add(handler);
    }
}
