using VelvetEngine;

namespace Velvet.GridCore;

public sealed partial record ObstacleKind
{
    /// <summary>Its template.</summary>
    [Names<SceneObject>]
    public string Path => Type is ObstacleType.Bubble ? PieceLook.Shared : "Level/Obstacles/" + (Type is ObstacleType.Chain ? "SkelChain" : Type.ToString());

    /// <summary>The skin of its present state; chains have views of their own.</summary>
    public string? SkinOf(int hp) => Type switch
    {
        ObstacleType.Bubble => "Bubble",
        ObstacleType.Chain => null,
        _ => $"{Type}_{hp}",
    };
}
