namespace Velvet.GridCore;

/// <summary>A piece and what holds it, as they are seen: they move as one.</summary>
internal readonly record struct CellViews(Element? Piece, Obstacle? Cover)
{
    public static CellViews Of(CellModel cell) =>
        LevelController.current?.currGridView is { } grid ? new(grid.GetElement(cell.element), grid.GetObstacle(cell.obstacle)) : default;

    /// <param name="active">It passes in front of the other one.</param>
    public void ShowMove(bool active, Vector2 direction)
    {
        Piece?.ShowMoveAnim(active, direction);
        Cover?.ShowMoveAnim(active, direction);
        if (active) Lift();
    }

    public void ShowBlocked(Vector2 direction)
    {
        Piece?.ShowBorderBlockAnim(direction);
        Cover?.ShowBorderBlockAnim(direction);
    }

    public void ShowHint(Vector2 direction)
    {
        Piece?.ShowHintAnim(direction);
        Cover?.ShowHintAnim(direction);
        Lift();
    }

    /// <summary>At rest, and no longer in front of its neighbours.</summary>
    public void ShowStill()
    {
        Piece?.ShowStillAnim();
        Cover?.ShowStillAnim();
        LayBack();
    }

    public void LayBack()
    {
        var grid = LevelController.current?.currGridView;
        grid?.ResetItemZOrder(Piece);
        grid?.ResetItemZOrder(Cover);
    }

    public void PutOn(CellModel cell)
    {
        foreach (var view in new ItemView?[] { Piece, Cover })
        {
            if (view != null) view.Transform.LocalPosition = new(cell.col, cell.row, view.Transform.LocalPosition.Z);
        }
    }

    private void Lift()
    {
        foreach (var view in new ItemView?[] { Piece, Cover })
        {
            if (view != null) LevelController.current?.UpView(view.Transform, 1);
        }
    }
}
