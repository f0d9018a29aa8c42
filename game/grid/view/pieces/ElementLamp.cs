using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A lamp that lights up and goes with all others.</summary>
public sealed class ElementLamp : Element
{
    public const float DIE_SPREAD_DLEAY = 0.05f;

    public enum State { None, Closed, Opening, Opened, WaitingToDie, Died }

    public void SetState(State state) { }
    public void DelayToDie(float delay) { }
}
