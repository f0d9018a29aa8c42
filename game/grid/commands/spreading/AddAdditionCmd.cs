using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Shows what was laid under the pieces of a cell, or that it has become thicker.</summary>
public sealed class AddAdditionCmd(AdditionModel addition, AdditionModel? oldAddition) : BaseCommand
{
    public override void Start()
    {
        if (GridView is { } grid) Show(grid);
        Done();
    }

    public override string ToString() => nameof(AddAdditionCmd);

    private void Show(Grid grid)
    {
        if (addition != oldAddition)
        {
            grid.DestroyItem(grid.GetAddition(oldAddition), true);
            grid.AddItem(AssetUtility.CreateAddition(addition, true));
        }
        grid.GetAddition(addition)?.OnHPChange();
    }
}
