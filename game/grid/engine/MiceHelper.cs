/*
 * Keeps the list of mice that have lost their box and decides where each goes. MouseTouched adds a
 * mouse or collects it at once; CheckIdleMouse later gives every listed mouse without a target a
 * cell from TryFindMouseTarget and has the engine queue its move. When no cell is found,
 * CollectMouse counts the mouse for the level and takes it off the board.
 */
namespace Velvet.GridCore;

/// <summary>Mice whose box was hit look for another one, and are found when there is none.</summary>
public sealed class MiceHelper
{
    /// <summary>
    /// Newest last. An entry whose toCell is null still waits for a target; one with a target is
    /// left alone by CheckIdleMouse.
    /// </summary>
    private readonly List<MouseModel> wildMice = [];

    private static GridModel Board => LevelController.Current!.level.currGrid;

    /// <summary>Mice without a way find one.</summary>
    public void CheckIdleMouse()
    {
        // Runs backwards because CollectMouse shortens the list during the loop.
        for (var i = wildMice.Count - 1; i >= 0; i--)
        {
            var mouse = wildMice[i];
            if (mouse.toCell != null) continue;
            mouse.toCell = TryFindMouseTarget(mouse.fromCell);
            if (mouse.toCell == null) CollectMouse(mouse);
            else Engine.Instance!.StartMouseMoveCmd(mouse);
        }
    }

    /// <summary>
    /// Only forgets the mice: nothing is counted, and their cells keep them.
    /// </summary>
    public void ClearWildMouse() => wildMice.Clear();

    /// <summary>The box over a mouse was hit.</summary>
    /// <param name="collect">Whether it is taken at once.</param>
    public void MouseTouched(MouseModel mouse, bool collect)
    {
        if (mouse.fromCell.MouseState == MouseState.MouseMoving) return;
        if (collect)
        {
            CollectMouse(mouse);
            return;
        }
        // Older entries for the same collection piece are superseded: marked invalid and hidden,
        // but left in the list, which must not change during the loop. An entry with the same two
        // cells makes the new one a duplicate, so nothing is added.
        foreach (var other in wildMice)
        {
            if (other.collectionModel != mouse.collectionModel) continue;
            if (other.fromCell == mouse.fromCell && other.toCell == mouse.toCell) return;
            other.isValid = false;
            HideView(other);
        }
        wildMice.Add(mouse);
    }

    public void CollectMouse(MouseModel mouse)
    {
        // Does nothing for a mouse that was not listed, so MouseTouched can collect one directly.
        wildMice.Remove(mouse);
        var controller = LevelController.Current!;
        controller.level.TryAddElimItemToTargets(ItemType_N.Collection, (int)CollectionType.Mice, ElementColor.None);
        controller.PlayCollectionAnim(mouse.collectionModel);
        Board.collections.Remove(mouse.collectionModel);
        mouse.fromCell.collectionModel = null;
    }

    public void RemoveWildMouse(MouseModel mouse)
    {
        // Takes the newest of equal entries; a mouse that is not listed gives -1 and is ignored.
        if (wildMice.LastIndexOf(mouse) is >= 0 and var last) wildMice.RemoveAt(last);
    }

    /// <summary>A free box beside its own, its own one again, or none.</summary>
    public CellModel? TryFindMouseTarget(CellModel fromCell)
    {
        var ways = Engine.SIDE_DIRECTIONS;
        // A random start, then once round the four sides: a start of 2 tries left, right, up,
        // down.
        var first = JxRandom.Next(ways.Length);
        for (var i = 0; i < ways.Length; i++)
        {
            var way = ways[(first + i) % ways.Length];
            if (Board.GetCellByDirection(fromCell.row, fromCell.col, way) is { CanHideNewMice: true } box && !Board.IsBorderBlock(fromCell, box)) return box;
        }
        return fromCell.CanHideMice ? fromCell : null;
    }

    private static void HideView(MouseModel mouse)
    {
        if (LevelController.Current?.currGridView?.GetCollection(mouse.collectionModel) is not { } view) return;
        // Column is x and row is y; the depth is kept.
        if (mouse.toCell is { } target) view.Transform.LocalPosition = new(target.col, target.row, view.Transform.LocalPosition.Z);
        view.Owner.Active = false;
    }
}
