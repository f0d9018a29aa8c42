namespace Velvet.Foundation;

/// <summary>Lets the pointer reach a canvas that the game lifts above others. As with all canvases, the one drawn in front is touched first.</summary>
public sealed class JxGraphicRaycaster : CanvasTouches
{
    private Canvas? canvas;

    public Canvas? Canvas => canvas ??= Owner.Get<Canvas>();

    /// <summary>Canvases of the screen come before those that stand in the world.</summary>
    public int sortOrderPriority => Canvas is { Place: not CanvasPlace.InWorld } ofScreen ? ofScreen.SortingOrder : int.MinValue;
}
