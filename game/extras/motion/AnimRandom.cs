namespace Velvet.Extras;

/// <summary>Small differences between movements that would else run in step.</summary>
public static class AnimRandom
{
    public static float Range(float min, float max) => (max - min) * RandomSource.Value() + min;

    /// <summary>The upper end is not drawn.</summary>
    public static int Range(int min, int max) => (int)MathF.Floor(Range((float)min, max));
}
