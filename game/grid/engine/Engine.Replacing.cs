namespace Velvet.GridCore;

/// <summary>Pieces that take the place of others.</summary>
public sealed partial class Engine
{
    /// <summary>Pieces that popcorn replaces in this round, so that none is chosen twice.</summary>
    private readonly HashSet<ElementModel> replaceList = [];

    /// <summary>Puts a piece in the place of another. Where that one is falling, the new one falls on.</summary>
    public bool ReplaceElement(ElementModel oldElem, ElementModel newElem, bool destoryOld, bool createNew)
    {
        newElem.isMoving = oldElem.isMoving;
        newElem.elimLocker = oldElem.elimLocker;
        newElem.SwapMinPosWeights(oldElem);
        newElem.SetPosition(oldElem.row, oldElem.col);
        board.GetCellAt(oldElem.row, oldElem.col)?.ReplaceElement(newElem);
        if (oldElem.isMoving)
        {
            oldElem.alternateElement = newElem;
            newElem.moveInfo.Clone(oldElem.moveInfo);
        }
        if (currGridView is not { } view) return true;
        if (destoryOld) view.DestroyItem(view.GetElement(oldElem), true);
        if (createNew) view.AddElement(newElem, Controller.gridCamera?.viewport.IsIn(newElem.range) == false);
        return true;
    }

    /// <summary>A special piece with a gift turns some jelly into another gift.</summary>
    public void GiftComplex()
    {
        var jellies = ActiveCells().Where(static cell => cell.element is { IsJellyOrMarkedJelly: true }).ToList();
        if (jellies.Count == 0 || level.GenerateGiftElement() is not { } gift) return;
        ReplaceElement(jellies[RandomSource.Range(0, jellies.Count)].element!, gift, true, true);
        currGridView?.GetElement(gift)?.ShowBombAnim();
    }

    public void ChangePopcorn(ElementModel elementToReplace, float delay)
    {
        var popcorn = elementToReplace.isMarkedJelly ? ElementModel.CreateMarkedPopcorn() : ElementModel.CreatePopcorn();
        commander.AddCommand(new JammingTimeCmd(elementToReplace, popcorn, delay, false, JammingTimeCmd.Source.PopcornBucket));
    }

    /// <summary>Plain jellies first, then marked ones.</summary>
    public List<CellModel> GetReplaceablePopcornTarget(int amount)
    {
        var jellies = GetActiveCells(board, CellModel.VerifySpawnPopcorn, true, int.MaxValue) ?? [];
        var marked = GetActiveCells(board, CellModel.VerifySpawnPopcornMarkedJelly, true, int.MaxValue) ?? [];
        return [.. jellies.Concat(marked).Where(cell => CanReplaceElement(cell.element!)).Take(amount)];
    }

    public bool CanReplaceElement(ElementModel element) => replaceList.Add(element);
}
