using UnMatch;

namespace Velvet.GridCore;

/// <summary>Special pieces come along when the camera goes on to the next area.</summary>
public sealed class TransferSpeicalPiecesCmd(GridModel gridModel, UnMatchHandler unmatcher) : BaseCommand
{
    private readonly SpecialPieceKeeper keeper = new(gridModel, unmatcher);
    private Dictionary<GridPosition, GridPosition> keptPositions = [];
    private GridRange from;

    public override void Start()
    {
        from = gridModel.activeRange;
        keptPositions = keeper.GetKeepDictionary(from, gridModel.cameraTargets[gridModel.cameraInfo.curCameraTarget].cellRangeBelongToThisPoint);
        foreach (var place in keptPositions.Keys)
        {
            if (GridView?.GetElement(gridModel.GetCellAt(place)!.element) is { } view) view.Owner.Active = false;
        }
        // With no piece to bring along it ends here: should the camera stay in this area, it would wait for ever.
        if (keptPositions.Count == 0) Done();
    }

    /// <summary>They wait until the camera is there.</summary>
    public override void Update(float deltaTime)
    {
        if (isDone || gridModel.activeRange == from || GridCamera.current is { isMoving: true }) return;
        foreach (var (place, newPlace) in keptPositions) Transfer(gridModel.GetCellAt(place)!.element!, gridModel.GetCellAt(newPlace)!.element!);
        Done();
    }

    public override string ToString() => nameof(TransferSpeicalPiecesCmd);

    /// <summary>Both change places: what is left behind may still fall into the next area.</summary>
    private static void Transfer(ElementModel piece, ElementModel replaced)
    {
        var copy = ElementModel.Create(piece.type, piece.color, piece.subType, piece.hp);
        Engine.ReplaceElement(piece, ElementModel.CreateJelly(replaced.color), true, true);
        Engine.ReplaceElement(replaced, copy, true, true);
        GridView?.GetElement(copy)?.ShowBombAnim();
    }
}
