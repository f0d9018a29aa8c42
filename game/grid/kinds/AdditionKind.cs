namespace Velvet.GridCore;

/// <summary>A kind of layer under the pieces.</summary>
/// <param name="IsConvey">Conveyor belts carry it along.</param>
public sealed partial record AdditionKind(AdditionType Type, ItemTraits Traits = ItemTraits.None, bool IsConvey = false)
{
    /// <summary>How many hits it bears at most.</summary>
    public int MostHits { get; init; } = 1;

    /// <summary>What flies off it when it is hit.</summary>
    [Names<SceneObject>("Effects/Particle/")]
    public string Crumbs { get; init; } = "";
}
