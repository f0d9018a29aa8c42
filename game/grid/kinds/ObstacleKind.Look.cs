namespace Velvet.GridCore;

public sealed partial record ObstacleKind
{
    /// <summary>Its template.</summary>
    [Names<SceneObject>]
    public string Path => Type switch
    {
        ObstacleType.None => "",
        ObstacleType.Bubble => PieceLook.Shared,
        ObstacleType.Chain => "Level/Obstacles/SkelChain",
        _ => "Level/Obstacles/" + Type,
    };

    /// <summary>What flies off it when it is hit.</summary>
    [Names<SceneObject>("Effects/Particle/")]
    public string Crumbs { get; init; } = "";

    /// <summary>The skin of its present state; chains have views of their own.</summary>
    public string? SkinOf(int hp) => Type switch
    {
        ObstacleType.Bubble => "Bubble",
        ObstacleType.Chain => null,
        _ => $"{Type}_{hp}",
    };
}
