namespace Velvet.BoardCore;

/// <summary>A letter that rises from a sleeper with each breath; nothing comes from one that is awake.</summary>
public sealed class Snore : LookPart
{
    private const float BreathTime = 2.6f;

    private float phase;

    public required SpriteRenderer Letter { get; init; }

    public override void Suit(int look) => Letter.Enabled = look == 0;

    protected override void OnCreate() => phase = Rhythm.Next();

    protected override void OnFrame()
    {
        if (!Letter.Enabled) return;
        var age = (phase + Clock.Now / BreathTime) % 1;
        Transform.LocalPosition = new((22 + 8 * float.Sin(age * 6) + 8 * age) * Unit, (18 + 38 * age) * Unit, -0.01f);
        Transform.LocalScale = new(0.16f + 0.22f * age, 0.16f + 0.22f * age, 1);
        Letter.Color = Color.White.WithA(float.Sin(float.Pi * age));
    }
}
