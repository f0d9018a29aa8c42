namespace Velvet.Extras;

/// <summary>A ring that grows, fades and goes.</summary>
public sealed class Ripple : Component
{
    /// <summary>The share of its full size at which it has faded.</summary>
    private const float Grown = 0.995f;

    private Image image = null!;

    public float Speed;
    public float MaxSize;
    public Color StartColor;
    public Color EndColor;

    protected override void OnFirstFrame()
    {
        image = Owner.Get<Image>()!;
        image.Color = StartColor.WithA(1);
        Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnFrame()
    {
        var share = MathF.Min(1, Clock.Delta * Speed);
        Transform.LocalScale = Vector3.Lerp(Transform.LocalScale, new(MaxSize, MaxSize, MaxSize), share);
        image.Color = Color.Lerp(image.Color, EndColor.WithA(0), share);
        if (Transform.LocalScale.X >= Grown * MaxSize) World.Destroy(Owner);
    }
}
