using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>The outline of the board within the camera's window.</summary>
public sealed partial class GridBorder : Component
{
    public Rect borderRange { get; private set; }

    public void Draw() { }
    public void RefreshBorderRange(Vector2 nodePos) { }
}
