namespace Velvet.GridCore;

/// <summary>Two line bombs melt into one that sweeps both ways.</summary>
public sealed class ElimStripedStripedCmd : ElimStripedCmd
{
    public ElimStripedStripedCmd(ElementModel element1, ElementModel element2) : base(element1)
    {
    }

    public override void Start() => Done();
}
