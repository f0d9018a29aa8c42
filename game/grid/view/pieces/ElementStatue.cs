using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A statue that breaks in pieces.</summary>
public sealed class ElementStatue : Element
{
    public enum State { None, Still, Breaking, Died }

    public void SetState(State state) { }
}
