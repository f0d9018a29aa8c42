using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>The fairy, whose way the player clears.</summary>
public sealed class ElementFairy : Element
{
    public void OnRoadCleaned() { }
    public void OnRoundEnded() { }
}
