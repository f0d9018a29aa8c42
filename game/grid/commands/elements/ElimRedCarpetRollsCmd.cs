namespace Velvet.GridCore;

/// <summary>A red carpet rolls out to both sides.</summary>
public sealed class ElimRedCarpetRollsCmd : ElimElementCmd
{
    public ElimRedCarpetRollsCmd(ElementModel element) : base(element, -1)
    {
    }

    public override void Start() => Done();
}
