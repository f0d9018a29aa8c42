namespace Velvet.GridCore;

/// <summary>Two colour bombs clear the whole board in rings.</summary>
public sealed class ElimColorColorCmd : BaseCommand
{
    public ElimColorColorCmd(ElementModel colorElem1, ElementModel? colorElem2)
    {
    }

    public ElimColorColorCmd(ElementModel model)
    {
    }

    public override void Start() => Done();
}
