namespace Velvet.GridCore;

/// <summary>A climber leaves the board at its top.</summary>
public sealed class ExitClimberCmd : BaseCommand
{
    public ExitClimberCmd(CellModel cell)
    {
    }

    public override void Start() => Done();
}
