namespace Velvet.GridCore;

/// <summary>The spoon takes whatever a cell holds.</summary>
public sealed class UseSpoonCmd : BaseCommand
{
    public UseSpoonCmd(CellModel target)
    {
    }

    public override void Start() => Done();
}
