namespace Velvet.GridCore;

/// <summary>A ticket flies to the train.</summary>
public sealed class ElimTicketCmd : ElimElementCmd
{
    public ElimTicketCmd(ElementModel element) : base(element, -1)
    {
    }

    public override void Start() => Done();
}
