using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A key that flies to its door.</summary>
public sealed class ElementKey : Element
{
    public enum State { Still, Flying, FlyingFadeOut, OpeningTheDoor, Died, Eliminate }

    [Fresh] public ElementDoor? door;

    /// <summary>Seconds until it is at the door.</summary>
    [Fresh] public float flyTime;

    public void SetState(State state) { }
    public bool IsDone() => true;
}
