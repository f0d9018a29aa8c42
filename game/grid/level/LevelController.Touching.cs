using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>What touches on the board do.</summary>
public sealed partial class LevelController
{
    /// <summary>Two taps on a bomb within this time set it off.</summary>
    private const float DoubleTapTime = 1;

    /// <summary>The board takes no touches for so long after the level came.</summary>
    private const float StartDelay = 0.5f;

    /// <summary>A shorter way of the finger, in cells, swaps nothing.</summary>
    private const float ShortestSwipe = 0.3f;

    /// <summary>As long as it leads less plainly to one side, the finger may still turn, and swaps only when it is lifted.</summary>
    private const float PlainSwipe = 0.43f;

    /// <summary>How a piece is looked at closely.</summary>
    private const float EnlargedSize = 2, EnlargedDepth = -2;

    private SceneObject? selectAnim;
    private float lastTouch = float.NegativeInfinity;
    private Vector2 touchedAt;
    private float opensAt = StartDelay;
    private (Element View, Vector3 Scale, Vector3 Place)? enlarged;

    /// <summary>Nothing moves.</summary>
    public bool isMoveAble => Engine.Instance is { isStable: true } && !isSwapping && shuffling is null;

    public bool IsOperableBasically() => isMoveAble && PlayStep is LevelPlayStep.Playing && TimeCount >= opensAt;

    /// <summary>The player may make a move.</summary>
    public bool IsOperatable() => IsOperableBasically() && level.moves > 0;

    /// <summary>Keeps touches away for some seconds.</summary>
    public void BlockBackBtn(float delay) => opensAt = MathF.Max(opensAt, TimeCount + delay);

    public void HideSelectAnim()
    {
        if (selectAnim != null) selectAnim.Active = false;
    }

    /// <summary>Takes the first cell of a swap, or the second one beside it.</summary>
    private void OnTouchBegan(Vector2 point)
    {
        touchedAt = point;
        if (!IsOperatable() || IsShowTutor || LevelRobot.IsSimulating()) return;
        var cell = CellAt(point);
        if (!IsAllowed(cell) || bottomBar?.UsingProps(cell) == true)
        {
            HideSelectAnim();
            ClearChoice();
            return;
        }
        HideSelectAnim();
        var isDoubleTap = cell != null && cell == swapActiveCell && TimeCount - lastTouch < DoubleTapTime;
        lastTouch = TimeCount;
        if (isDoubleTap && MaySetOff(cell!) && Engine.Instance!.TriggerBombByClick(cell))
        {
            EndStep();
            LevelDeal.Move();
            AddLevelPlayCount();
            ClearChoice();
            return;
        }
        if (cell is not { swapable: true }) ClearChoice();
        else if (swapActiveCell?.pos.DistanceTo(cell.row, cell.col) == 1) swapPassiveCell = cell;
        else (swapActiveCell, swapPassiveCell) = (cell, null);
    }

    private void OnTouchMoved(Vector2 point)
    {
        PutEnlargedBack();
        var way = point - touchedAt;
        if (Swipe.Lead(way) >= PlainSwipe) SwapTowards(way);
    }

    private void OnTouchEnded(Vector2 point)
    {
        PutEnlargedBack();
        // Who touches two neighbours means both, even if the finger slips a little on the second.
        if (swapPassiveCell is null || CellAt(point) != swapPassiveCell) SwapTowards(point - touchedAt);
        if (swapPassiveCell is null && CellAt(point) is { element: { } piece } tapped) ShowTap(tapped, piece);
        if (!IsOperatable() || IsShowTutor || swapActiveCell is not { } chosen) return;
        if (swapPassiveCell is null || MustUsePropWhenShowTutor) Mark(chosen);
        else DoSwap();
    }

    /// <summary>
    /// Swaps with the neighbour that the finger makes for, in doubt upwards or downwards. Its way counts, not the cell below it:
    /// it may end early, leave by a corner, or be past the neighbour in the next step.
    /// </summary>
    private void SwapTowards(Vector2 way)
    {
        if (way.Length < ShortestSwipe || !IsOperatable() || IsShowTutor || MustUsePropWhenShowTutor || (swapPassiveCell ?? swapActiveCell) is not { } from) return;
        var (rows, cols) = MathF.Abs(way.Y) >= MathF.Abs(way.X) ? (Math.Sign(way.Y), 0) : (0, Math.Sign(way.X));
        if (level.currGrid.GetActiveCellAt(from.row + rows, from.col + cols) is not { swapable: true } target || !IsAllowed(target)) return;
        (swapActiveCell, swapPassiveCell) = (from, target);
        DoSwap();
    }

    /// <summary>A piece that is held comes nearer.</summary>
    private void OnLongPressed(Vector2 point)
    {
        if (!IsOperatable() || IsShowTutor || TutorReferenceCount > 0 || CellAt(point) is not { swapable: true } cell || bottomBar?.UsingProps(cell) == true) return;
        if (currGridView?.GetElement(cell.element) is not { } view) return;
        PutEnlargedBack();
        var place = view.Transform;
        enlarged = (view, place.LocalScale, place.LocalPosition);
        place.LocalScale = new(place.LocalScale.X * EnlargedSize, place.LocalScale.Y * EnlargedSize, place.LocalScale.Z);
        place.LocalPosition += new Vector3(0, 0, EnlargedDepth);
    }

    private void PutEnlargedBack()
    {
        if (enlarged is not var (view, scale, place)) return;
        enlarged = null;
        if (view == null) return;
        (view.Transform.LocalScale, view.Transform.LocalPosition) = (scale, place);
    }

    private CellModel? CellAt(Vector2 point) => level.currGrid.GetActiveCellAt((int)MathF.Floor(point.Y + 0.5f), (int)MathF.Floor(point.X + 0.5f));

    private static void ShowTap(CellModel cell, ElementModel piece)
    {
        var views = CellViews.Of(cell);
        views.Piece?.ShowClickAnim();
        // One touch does not set it off: it hops for the second.
        if (piece.isBomb) views.Piece?.ShowJump(toLeft: false, jumpHeightScale: 1);
        views.Cover?.OnClick();
        SoundManager_N.Instance?.PlayTapOnElementSound(piece.type);
    }

    private void Mark(CellModel cell)
    {
        selectAnim ??= AssetUtility.CreateSelectAnim();
        if (selectAnim == null || currGridView is not { } grid) return;
        selectAnim.Transform.HangIn(grid.GetHolder(GridHolderType.Guides), new(cell.col, cell.row, 0));
        selectAnim.Active = true;
    }
}
