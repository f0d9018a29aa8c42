namespace Velvet.GridCore;

/// <summary>Two area bombs melt into a larger one.</summary>
public sealed class ElimSquareSquareNoColorCmd : ElimSquareNoColorCmd
{
    public ElimSquareSquareNoColorCmd(ElementModel element1, ElementModel element2) : base(element1, 2)
    {
    }

    public override void Start() => Done();
}
