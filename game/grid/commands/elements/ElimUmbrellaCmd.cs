namespace Velvet.GridCore;

/// <summary>An umbrella takes a colour and opens with the last one.</summary>
public sealed class ElimUmbrellaCmd : BaseCommand
{
    public ElimUmbrellaCmd(ElementModel element, ElementColor color, int targetIndex)
    {
    }

    public override void Start() => Done();
}
