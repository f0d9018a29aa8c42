namespace Velvet.ChipCore;

/// <summary>Particles of an effect on the board. Sizes and places count in cells.</summary>
/// <param name="Family">Tells how they fly.</param>
internal sealed record EffectPart([property: Names<ParticleEffect>] string Family)
{
    /// <summary>Stands where the family leaves the picture open.</summary>
    [Names<Sprite>] public string Picture { get; init; } = "effects/star";

    /// <summary>Colours what the family leaves uncoloured.</summary>
    public Color Tint { get; init; } = Color.White;

    public float Size { get; init; } = 1;
    public float Angle { get; init; }
    public Vector2 Place { get; init; }

    /// <summary>It ends at the frame of the board.</summary>
    public bool StaysInside { get; init; }

    /// <summary>Seconds after the effect's start.</summary>
    public float After { get; init; }

    public SceneObject Build(string name)
    {
        var part = ParticleEffect.Build(Family, name, Tint, Picture, Size);
        part.Transform.LocalPosition = new(Place.X, Place.Y);
        part.Transform.LocalAngles = new(0, 0, Angle);
        if (StaysInside) foreach (var layer in part.GetAllBelow<ParticleSystem>()) layer.MaskUse = MaskUse.Inside;
        return part;
    }
}
