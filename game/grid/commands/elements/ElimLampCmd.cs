namespace Velvet.GridCore;

/// <summary>Lamps light up, and all go once all are lit.</summary>
public sealed class ElimLampCmd : BaseCommand
{
    public ElimLampCmd(ElementModel element)
    {
    }

    public override void Start() => Done();
}
