namespace Velvet.Extras;

/// <summary>Small differences between movements that would else run in step. Its chances are its own: what is drawn here changes no level.</summary>
public static class AnimRandom
{
    private static Random random = new(0);

    static AnimRandom() => World.OnReset(static () => random = new(0));

    public static float Range(float min, float max) => (max - min) * random.NextSingle() + min;

    /// <summary>The upper end is not drawn.</summary>
    public static int Range(int min, int max) => (int)MathF.Floor(Range((float)min, max));
}
