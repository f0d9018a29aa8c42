namespace Velvet.GridCore;

/// <summary>Buttons that are sewn together burst in waves.</summary>
public sealed class ElimButtonElemCmd : ElimElementCmd
{
    public ElimButtonElemCmd(ElementModel element, int targetIndex) : base(element, targetIndex)
    {
    }

    public override void Start() => Done();
}
