using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A telephone; one of them rings.</summary>
public sealed class ElementTelephone : Element
{
    public void BeginRing() { }
    public void RingOff() { }
    public bool IsCurrentTelephone() => false;
    public void ShowStillLevelBegin() { }
}
