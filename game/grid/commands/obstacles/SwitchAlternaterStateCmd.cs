namespace Velvet.GridCore;

/// <summary>Alternaters turn to their other side.</summary>
public sealed class SwitchAlternaterStateCmd : BaseCommand
{
    public SwitchAlternaterStateCmd(CellModel[] cells)
    {
    }

    public override void Start() => Done();
}
