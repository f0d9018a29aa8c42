namespace Velvet.GridCore;

/// <summary>How a thing bursts, drawn in three moments: it flashes, its crumbs fly, and they sink and fade.</summary>
internal sealed class Burst : Component
{
    private const float Flash = 0.06f;
    private const float Flying = 0.12f;
    private const float Fading = 0.2f;

    public SpriteRenderer Shown = null!;
    public Sprite[] Moments = [];

    /// <summary>The size of the pictures on the board.</summary>
    public float Size = 1;

    [Fresh] private float age;

    protected override void OnEnabled()
    {
        age = 0;
        Show();
    }

    protected override void OnFrame()
    {
        if (age > Flash + Flying + Fading) return;
        age += Clock.Delta;
        Show();
    }

    private void Show()
    {
        var flown = Numbers.Clamp01((age - Flash) / Flying);
        var faded = Numbers.Clamp01((age - Flash - Flying) / Fading);
        Shown.Sprite = Moments[age < Flash ? 0 : age < Flash + Flying ? 1 : 2];
        Shown.Color = Color.White.WithA(1 - faded * faded);
        var size = Size * (age < Flash ? 0.9f : 1 + 0.15f * flown);
        Shown.Transform.LocalScale = new(size, size, 1);
        Shown.Transform.LocalPosition = new(0, -0.2f * faded * faded, 0);
    }
}
