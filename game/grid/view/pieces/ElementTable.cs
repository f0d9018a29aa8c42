using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A laid table that loses its plates.</summary>
public sealed partial class ElementTable : Element
{
    public enum State { None, Still, Shake, Click, Click2, Affect, Died }

    public void SetState(State state) { }
}
