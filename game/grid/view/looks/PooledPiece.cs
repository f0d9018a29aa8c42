using MySkel;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>A thing on the board: the skeleton of its path, which comes to rest and fidgets.</summary>
internal sealed class PooledPiece(string path) : PooledTemplate(path)
{
    /// <summary>The skin that it begins with.</summary>
    public string Skin { get; init; } = "";

    /// <summary>What it plays while nobody asks for anything else.</summary>
    [Names<Animation>]
    public string Rest { get; init; } = "still";

    public override SceneObject Build() => LookParts.NewSkeleton(Name, Path, Skin, Rest);
}
