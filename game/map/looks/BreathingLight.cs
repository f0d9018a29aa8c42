namespace Velvet.HomeMap;

/// <summary>Lets a picture of light grow stronger and weaker.</summary>
public sealed class BreathingLight : Component
{
    private LivingSprite? picture;
    private float full;

    /// <summary>What is left of it when it is weakest, as a share.</summary>
    public float Least { get; set; } = 0.5f;

    /// <summary>Seconds from one strongest moment to the next.</summary>
    public float Time { get; set; } = 2.4f;

    protected override void OnCreate() => (picture, full) = (Get<LivingSprite>(), Get<LivingSprite>()!.Color.A);

    protected override void OnFrame() =>
        picture!.Color = picture.Color.WithA(full * (Least + (1 - Least) * (0.5f + 0.5f * MathF.Cos(MathF.Tau / Time * Clock.Now + Transform.LocalPosition.X))));
}
