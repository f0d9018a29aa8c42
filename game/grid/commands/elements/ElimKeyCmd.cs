namespace Velvet.GridCore;

/// <summary>A key flies to its door.</summary>
public sealed class ElimKeyCmd : ElimElementCmd
{
    public ElimKeyCmd(ElementModel element) : base(element, -1)
    {
    }

    public override void Start() => Done();
}
