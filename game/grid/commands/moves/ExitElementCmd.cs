namespace Velvet.GridCore;

/// <summary>A piece leaves the board through an exit.</summary>
public sealed class ExitElementCmd : BaseCommand
{
    public ExitElementCmd(ElementModel element, int targetIndex)
    {
    }

    public override void Start() => Done();
}
