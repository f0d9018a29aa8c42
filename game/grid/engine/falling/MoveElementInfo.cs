namespace Velvet.GridCore;

/// <summary>A piece that is about to move on by a cell.</summary>
/// <param name="isFlank">It slides in from the side.</param>
/// <param name="generatorCell">Where it enters the board, when it is new.</param>
public readonly record struct MoveElementInfo(ElementModel element, CellModel targetCell, Vector2 direction, bool isFlank, CellModel? generatorCell = null)
{
    public override string ToString() =>
        $"[ElementMoveInfo: type={element.type}, color={element.color}, "
        + $"({element.row},{element.col}) -> ({targetCell.row},{targetCell.col}), direction={direction}, isFlank={isFlank}]";
}
