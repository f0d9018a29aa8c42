namespace Velvet.GridCore;

/// <summary>Shows that a piece was hit.</summary>
public class ElimElementCmd : BaseCommand
{
    public ElimElementCmd(ElementModel element, int targetIndex)
    {
    }

    public override void Start() => Done();
}
