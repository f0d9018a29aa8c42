namespace Velvet.GridCore;

/// <summary>An alternater breaks.</summary>
public sealed class ElimAlternatorCmd : ElimElementCmd
{
    public ElimAlternatorCmd(ElementModel element, int targetIndex) : base(element, targetIndex)
    {
    }

    public override void Start() => Done();
}
