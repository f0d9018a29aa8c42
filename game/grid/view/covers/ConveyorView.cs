namespace Velvet.GridCore;

/// <summary>A piece of a belt.</summary>
public sealed class ConveyorView : Component
{
    [Fresh] public Conveyor? model;
}
