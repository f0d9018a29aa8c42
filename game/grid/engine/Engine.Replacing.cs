using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>Pieces that take the place of others, and what is laid under them.</summary>
public sealed partial class Engine
{
    /// <summary>Nothing is replaced twice in a round.</summary>
    private readonly HashSet<ElementModel> _replaceList = [];

    public bool ReplaceElement(ElementModel oldElem, ElementModel newElem, bool destoryOld, bool createNew) => true;

    /// <summary>A special piece with a gift turns some jelly into another gift.</summary>
    public void GiftComplex()
    {
    }

    public bool SplashHoney(CellModel cell) => false;
    public bool SprawlJam(CellModel cell, float delay) => false;

    /// <summary>The first cell that has jam.</summary>
    public CellModel? hasJamInCellArrays(IEnumerable<CellModel?>? cells) => null;

    public void ChangePopcorn(ElementModel elementToReplace, float delay)
    {
    }

    public CellModel[] GetReplaceablePopcornTarget(GridPosition triggerPos, int amount) => [];
    public bool CanReplaceElement(ElementModel element) => _replaceList.Add(element);
}
