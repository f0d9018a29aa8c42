using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>The cells that the camera shows.</summary>
public sealed class GridViewport
{
    public GridViewport(GridSize size) { }
    public GridViewport(GridModel grid, GridSize size, float offsetX, float offsetY, int cameraRowCount, int cameraColCount) { }

    public GridSize totalSize { get; }
    public GridSize size { get; }
    public float offsetX { get; }
    public float offsetY { get; }
    public float centerX { get; }
    public float centerY { get; }
    public GridPosition start { get; }
    public GridPosition end { get; }

    public void SetOffset(float offsetX, float offsetY) { }
    public void SetOffset(float offsetX, float offsetY, int cameraRowCount, int cameraColCount) { }
    public bool IsIn(GridRange range) => true;
    public bool IsIn(int row, int col) => true;
    public bool IsIn(int row, int col, Vector2 dir) => true;
    public bool IsCellValid(int row, int col) => true;
    public bool IsVisableAt(int row, int col, Vector2 dir) => true;
    public bool HasVisableAngle(int row, int col) => true;
}
