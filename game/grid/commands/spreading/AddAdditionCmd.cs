namespace Velvet.GridCore;

/// <summary>Shows what was laid under the pieces of a cell.</summary>
public sealed class AddAdditionCmd : BaseCommand
{
    public AddAdditionCmd(AdditionModel addition, int hp, AdditionModel? oldAddition)
    {
    }

    public override void Start() => Done();
}
