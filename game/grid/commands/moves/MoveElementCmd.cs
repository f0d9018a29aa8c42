using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A piece falls or slides into the next cell.</summary>
public sealed class MoveElementCmd : BaseCommand
{
    public MoveElementCmd(ElementModel elem, Vector2 direction, CellModel targetCell, CellModel? generatorCell)
    {
    }

    public override void Start() => Done();
}
