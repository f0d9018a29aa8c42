using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A ticket that flies to the train.</summary>
public sealed class ElementTrainTicket : Element
{
    public enum State { Still, Flying, FlyingFadeOut, Died, Eliminate }

    [Fresh] public ElementTrainCarriage? trainHead;

    /// <summary>Seconds until it is at the train.</summary>
    [Fresh] public float flyTime;

    public void SetState(State state) { }
    public bool IsDone() => true;
}
