using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A door with a lock for each key that it wants.</summary>
public sealed partial class ElementDoor : Element
{
    public enum State { Still, Click, OpenLock, OpenDoor, ShowForCollect, FlyingToTarget, Eliminate }

    public void SetState(State state) { }
    public void CorrectFlyTime(ref float flyTime) { }
}
