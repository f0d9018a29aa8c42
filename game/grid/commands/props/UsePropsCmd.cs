using Velvet.App;

namespace Velvet.GridCore;

/// <summary>A booster falls on a cell and goes off.</summary>
public sealed class UsePropsCmd : BaseCommand
{
    public UsePropsCmd(CellModel target, PropsType propType)
    {
    }

    public override void Start() => Done();
}
