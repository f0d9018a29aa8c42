namespace VelvetEngine;

/// <summary>A button that a swipe presses, too, wherever it ends.</summary>
public sealed class SwipeButton : Button, IDragHandler
{
    /// <summary>A shorter way of the finger, in pixels of the screen, is a tap.</summary>
    private const float ShortestSwipe = 30;

    public void OnDrag(PointerEvent e)
    {
        if (!e.CanClick || Vector2.Distance(e.PressPosition, e.Position) < ShortestSwipe) return;
        e.CanClick = false;
        Click();
    }
}
