namespace Velvet.HomeMap;

/// <summary>Hides how something changes: puffs that roll about one another and bob until they clear.</summary>
internal sealed class DustCloud : Component
{
    private const float GrowTime = 0.25f, ClearTime = 0.35f;

    /// <summary>Turns a second, and how far each puff rolls and swells meanwhile.</summary>
    private const float RollSpeed = 1.1f, Roll = 0.045f, Swell = 0.1f;

    /// <summary>How far they drift apart when they clear, and how much smaller they become.</summary>
    private const float Drift = 0.35f, Shrink = 0.8f;

    /// <summary>Where each lies in a cloud of the width 1, and how large it is. Later ones lie in front of the others.</summary>
    private static readonly (Vector2 Place, float Size)[] Puffs =
    [
        (new(0, 0.2f), 0.36f), (new(-0.16f, 0.1f), 0.38f), (new(0.17f, 0.09f), 0.36f),
        (new(-0.31f, -0.06f), 0.33f), (new(0.31f, -0.06f), 0.31f), (new(-0.41f, -0.14f), 0.2f), (new(0.42f, -0.14f), 0.19f),
        (new(-0.1f, -0.1f), 0.42f), (new(0.1f, -0.08f), 0.42f),
    ];

    private readonly SpriteRenderer[] puffs = new SpriteRenderer[Puffs.Length];
    private float age;

    private DustCloud() { }

    /// <summary>Seconds until it has cleared.</summary>
    public required float Lasts { get; init; }

    /// <summary>Makes a cloud at a place of the ground. It rises after some seconds.</summary>
    public static SceneObject New(Vector3 place, float width, int order, float lasts, float delay = 0)
    {
        var cloud = new DustCloud { Lasts = lasts, age = -delay };
        var item = new SceneObject("Dust", new Transform { LocalPosition = place, LocalScale = new(width, width, 1) }) { cloud };
        for (var i = 0; i < Puffs.Length; i++)
        {
            cloud.puffs[i] = new() { Sprite = Resources.Picture("map-site/puff"), Height = 1, SortingOrder = order };
            item.Add(new SceneObject("Puff", new Transform { LocalScale = Vector3.Zero }) { cloud.puffs[i] });
        }
        return item;
    }

    protected override void OnFrame()
    {
        age += Clock.Delta;
        if (age >= Lasts) World.Destroy(Owner);
        else if (age > 0) Show(Ease.OutBack.At(float.Min(age / GrowTime, 1)), Numbers.Clamp01((age - Lasts + ClearTime) / ClearTime));
    }

    private void Show(float grown, float cleared)
    {
        for (var i = 0; i < puffs.Length; i++)
        {
            var (place, size) = Puffs[i];
            // Neighbours roll against each other.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (age * RollSpeed * (i % 2 == 0 ? 1 : -1) + i * 0.37f));
            var at = place * (1 + Drift * cleared) + new Vector2(cos, sin) * Roll;
            size *= grown * (1 + Swell * sin) * (1 - Shrink * cleared);
            (puffs[i].Transform.LocalPosition, puffs[i].Transform.LocalScale) = (at * grown, new(size, size, 1));
            puffs[i].Color = Color.White.WithA(1 - cleared * cleared * cleared);
        }
    }
}
