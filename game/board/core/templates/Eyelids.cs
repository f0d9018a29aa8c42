namespace Velvet.BoardCore;

/// <summary>Lids in the colour of the face. They fall now and then, each pair in its own time.</summary>
public sealed class Eyelids : LookPart
{
    private const float BlinkTime = 0.16f;
    private const float LeastPause = 2;
    private const float MostPause = 7;

    /// <summary>How high the eyes of the jellies lie: heart, star, cube, drop, ghost and orange.</summary>
    private static readonly float[] JellyEyes = [45, 51, 49, 57, 46, 50];

    private float chance;
    private float next;

    /// <summary>Where a face lies in its drawing. <paramref name="IsJelly"/>: the place of a small jelly, whose eyes lie in it as in a large one.</summary>
    public readonly record struct Face(float X, float Y, float Size, bool IsJelly = false);

    public required SpriteRenderer Lids { get; init; }
    public Face Place { get; init; }

    public override void Suit(int look)
    {
        var y = Place.IsJelly ? Place.Y + (JellyEyes[look] - 50) * Place.Size : Place.Y;
        Transform.LocalPosition = new((Place.X - 50) * Unit, (50 - y) * Unit, -0.001f);
        Lids.Color = BoardPictures.ColorOf((ColorType)(look + 1));
    }

    protected override void OnCreate() => chance = Rhythm.Next();

    protected override void OnEnabled()
    {
        Lids.Enabled = false;
        next = Clock.Now + MostPause * chance;
    }

    protected override void OnFrame()
    {
        var age = Clock.Now - next;
        if (age < 0) return;
        Lids.Enabled = age < BlinkTime;
        if (!Lids.Enabled)
        {
            chance = Rhythm.After(chance);
            next = Clock.Now + Numbers.Lerp(LeastPause, MostPause, chance);
            return;
        }
        var closed = float.Sin(float.Pi * age / BlinkTime);
        Transform.LocalScale = new(Place.Size, Place.Size * float.Min(1, 1.5f * closed), 1);
    }
}
