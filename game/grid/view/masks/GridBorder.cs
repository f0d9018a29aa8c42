namespace Velvet.GridCore;

/// <summary>The frame and the ground of the board within the camera's window, drawn anew whenever the camera moves.</summary>
public sealed partial class GridBorder : Component
{
    private static readonly Rect Nowhere = new(int.MaxValue, int.MaxValue, 2f * int.MinValue, 2f * int.MinValue);

    private readonly GridBorderNode.Pool pool = new();
    private readonly Stack<GridBorderNode> activeNodes = [];

    /// <summary>The camera that it follows; without one it waits to be drawn.</summary>
    public GridCamera? gridCamera;

    /// <summary>Where the tiles stand, in units of the world. What flies fades out towards its edges.</summary>
    public Rect borderRange { get; private set; } = Nowhere;

    public void Draw()
    {
        if (gridCamera?.viewport is { } view) Draw(view);
    }

    public void Draw(GridViewport view)
    {
        borderRange = Nowhere;
        while (activeNodes.TryPop(out var old)) pool.PutNode(old);
        var across = new Side(view.offsetX, view.start.col, view.end.col, view.totalSize.colSpan);
        var up = new Side(view.offsetY, view.start.row, view.end.row, view.totalSize.rowSpan);
        for (var row = view.start.row; row <= view.end.row; row++)
            for (var col = view.start.col; col <= view.end.col; col++)
                if (CodeOf(view, row, col) is > 0 and var code) Place(code, across.At(col), up.At(row));
        DrawShadow(view);
    }

    public void RefreshBorderRange(Vector2 nodePos)
    {
        var range = borderRange;
        borderRange = range.X > range.Right
            ? new(nodePos.X, nodePos.Y, 0, 0)
            : Rect.Between(
                new(MathF.Min(range.X, nodePos.X), MathF.Min(range.Y, nodePos.Y)),
                new(MathF.Max(range.Right, nodePos.X), MathF.Max(range.Top, nodePos.Y)));
    }

    /// <summary>How much is seen of something that fades at the edges: 1 as far within them as told, 0 as far beyond.</summary>
    public float Visibility(Vector3 place, float within, float beyond)
    {
        var range = borderRange;
        var outside = MathF.Max(
            MathF.Max(range.X - place.X, place.X - range.Right),
            MathF.Max(range.Y - place.Y, place.Y - range.Top));
        return Numbers.Clamp01((beyond - outside) / (beyond + within));
    }

    protected override void OnCreate()
    {
        if (gridCamera is null) return;
        gridCamera.MovingEvent += Redraw;
        gridCamera.MoveCompleteEvent += Redraw;
    }

    /// <summary>Which of the cells around the lower left corner of a cell there are.</summary>
    internal static int CodeOf(GridViewport view, int row, int col) =>
        (view.IsCellValid(row, col - 1) ? 1 : 0) + (view.IsCellValid(row, col) ? 2 : 0) +
        (view.IsCellValid(row - 1, col - 1) ? 4 : 0) + (view.IsCellValid(row - 1, col) ? 8 : 0);

    private void Redraw(Vector3 position) => Draw();

    private void Place(int code, (float Position, float From, float Size) across, (float Position, float From, float Size) up)
    {
        var node = pool.GetNode(code);
        activeNodes.Push(node);
        node.clipRect = new(across.From, up.From, across.Size, up.Size);
        node.Owner.Transform.HangIn(Transform, new(across.Position, up.Position, 0));
        node.Owner.Active = true;
        RefreshBorderRange(node.Owner.Transform.Position.XY);
    }

    /// <summary>
    /// Where tiles stand along one side of the window. While it cuts through cells, the frame keeps to its edges: the tiles there are moved and cut.
    /// </summary>
    private readonly struct Side
    {
        private readonly int start, end;

        /// <summary>The part of a cell that is hidden at the beginning and at the end.</summary>
        private readonly float hiddenFirst, hiddenLast;

        public Side(float offset, int start, int end, int total)
        {
            (this.start, this.end) = (start, end);
            hiddenFirst = offset - MathF.Floor(offset);
            hiddenLast = hiddenFirst > 0 && end <= total ? 1 - hiddenFirst : 0;
        }

        public (float Position, float From, float Size) At(int corner)
        {
            var place = corner - 0.5f;
            if (corner == start) return (place + hiddenFirst, 0, 1 - MathF.Min(hiddenFirst, 0.5f));
            if (corner == start + 1 && hiddenFirst > 0.5f) return (place, hiddenFirst - 0.5f, 1.5f - hiddenFirst);
            if (corner == end - 1 && hiddenLast > 0.5f) return (place, 0, 1.5f - hiddenLast);
            if (corner == end && hiddenLast > 0) return (place - hiddenLast, MathF.Min(hiddenLast, 0.5f), 1 - MathF.Min(hiddenLast, 0.5f));
            return (place, 0, 1);
        }
    }
}
