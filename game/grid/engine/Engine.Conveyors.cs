namespace Velvet.GridCore;

/// <summary>Belts.</summary>
public sealed partial class Engine
{
    public bool ConveyorsRun() => false;
}
