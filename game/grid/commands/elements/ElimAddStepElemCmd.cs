namespace Velvet.GridCore;

/// <summary>Moves fly from a piece to their counter.</summary>
public sealed class ElimAddStepElemCmd : ElimElementCmd
{
    public ElimAddStepElemCmd(ElementModel element) : base(element, -1)
    {
    }

    public override void Start() => Done();
}
