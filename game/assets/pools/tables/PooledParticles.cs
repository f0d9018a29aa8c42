namespace Velvet.Assets;

/// <summary>A particle effect: a family of "content/particles" in a colour.</summary>
public sealed class PooledParticles(string path, [Names<ParticleEffect>] string family, string tint) : PooledTemplate(path)
{
    /// <summary>The shape of those particles that the family leaves open.</summary>
    [Names<Sprite>]
    public string Picture { get; init; } = "effects/star";

    public float Size { get; init; } = 1;

    /// <summary>In degrees.</summary>
    public float Turn { get; init; }

    /// <summary>The width of the trail that it draws when it moves.</summary>
    public float Tail { get; init; }

    public override SceneObject Build()
    {
        var color = Color.Hex(tint);
        var item = ParticleEffect.Build(family, Name, color, Picture, Size);
        item.Transform.LocalAngles = new(0, 0, Turn);
        if (Tail > 0) item.Add(new TrailRenderer { StartWidth = Tail, Time = 0.35f, StartColor = color, EndColor = color.WithA(0), SortingOrder = -3 });
        return item;
    }
}
