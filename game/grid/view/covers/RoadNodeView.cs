namespace Velvet.GridCore;

/// <summary>A piece of the toy train's track.</summary>
public sealed class RoadNodeView : Component
{
    [Fresh] public RoadNodeModel? model { get; set; }
}
