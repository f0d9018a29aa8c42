namespace Velvet.Developer;

/// <summary>The labels that tell of a truck.</summary>
public sealed class @truckinfotxt : Component
{
    public List<Label> infotxt { get; init; } = [];
}
