namespace Velvet.ChipCore;

/// <summary>Lids that fall over the eyes of a picture for a moment, now and then.</summary>
public sealed class ShutEyes : Component
{
    private const float Pause = 3.4f, Length = 0.13f;

    private float phase;

    public required List<SpriteRenderer> Lids { get; init; }

    protected override void OnCreate() => phase = Pause * Rhythm.Next();

    protected override void OnFrame()
    {
        var areShut = (Clock.Now + phase) % Pause < Length;
        foreach (var lid in Lids) lid.Color = lid.Color.WithA(areShut ? 1 : 0);
    }
}
