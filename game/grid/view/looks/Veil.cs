using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Darkens the board behind a great light, whose rays turn in front of it.</summary>
internal sealed class Veil : Component
{
    private const float FadeTime = 0.25f;
    private const float Darkness = 0.5f;

    /// <summary>Cells, in all directions beyond any board.</summary>
    private const float Size = 40;

    /// <summary>Behind what is lifted over the board for as long.</summary>
    private const float Depth = 0.9f;

    private static readonly Color Night = Color.Hex("1D0733");

    public SpriteRenderer Dark = null!, Rays = null!;

    [Fresh] private float age;

    /// <summary>The age at which it begins to fade.</summary>
    [Fresh] private float end;

    /// <summary>Fades away, by itself.</summary>
    public void Leave(float delay = 0) => end = age + delay;

    public static SceneObject Build()
    {
        var dark = new SpriteRenderer { Sprite = Resources.Picture("kit/pixel"), Height = Size, Color = Night.WithA(0) };
        var rays = new SpriteRenderer { Sprite = Resources.Picture("effects/rays"), Height = 9, Color = Color.Hex("FF8FD0").WithA(0) };
        return new("Veil")
        {
            new Veil { Dark = dark, Rays = rays },
            new SceneObject("Dark", new Transform { LocalPosition = new(0, 0, Depth) }) { dark },
            new SceneObject("Rays", new Transform { LocalPosition = new(0, 0, Depth - 0.01f) }) { rays },
        };
    }

    protected override void OnEnabled() => (age, end) = (0, float.PositiveInfinity);

    protected override void OnFrame()
    {
        age += Clock.Delta;
        var there = Numbers.Clamp01(MathF.Min(age, end + FadeTime - age) / FadeTime);
        Dark.Color = Night.WithA(Darkness * there);
        Rays.Color = Rays.Color.WithA(0.55f * there);
        Rays.Transform.LocalAngles = new(0, 0, age * 24);
        if (age > end && there == 0) AssetUtility.PoolDestroy(Owner);
    }
}
