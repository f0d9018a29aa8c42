using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>One end of a teleporter.</summary>
public sealed class PortalView : Component
{
    [Fresh] public CellModel? model { get; set; }
}
