using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>A burst in the pictures of its kind ("content/pictures/bursts"), with crumbs that fly on their own.</summary>
internal sealed class PooledBurst(string path, string kind, string tint) : PooledTemplate(path)
{
    /// <summary>The pictures are drawn for two cells.</summary>
    private const float Cells = 2;

    /// <summary>How many times larger than for one cell.</summary>
    public float Size { get; init; } = 1;

    /// <summary>What flies about.</summary>
    [Names<Sprite>]
    public string Crumb { get; init; } = "effects/shard";

    [Names<ParticleEffect>]
    public string Family { get; init; } = "chips";

    public override SceneObject Build()
    {
        Sprite[] moments = [.. Enumerable.Range(1, 3).Select(moment => Resources.Picture($"bursts/{kind}-{moment}"))];
        var picture = new SpriteRenderer { Sprite = moments[0], SortingOrder = 1 };
        return new(Name)
        {
            new Burst { Shown = picture, Moments = moments, Size = Cells / moments[0].Size.X * Size },
            new SceneObject("Picture") { picture },
            ParticleEffect.Build(Family, "Crumbs", Color.Hex(tint), Crumb, Size),
        };
    }
}
