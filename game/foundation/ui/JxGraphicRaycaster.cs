namespace Velvet.Foundation;

/// <summary>Lets the pointer reach a canvas that the game lifts above others. As with all canvases, the one drawn in front is touched first.</summary>
public sealed class JxGraphicRaycaster : CanvasTouches;
