using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Red carpet on a cell.</summary>
public sealed class RedCarpetAddition : Addition
{
    public enum State { None, Still, ScrollingPart1, ScrollingPart2, Eliminate, Destoryed }

    public State state { get; }

    public void SetState(State state) { }
    public void BeginScroll() { }
    public void ScrollPart2(bool leftToRight) { }
    public void ScrollDown() { }
}
