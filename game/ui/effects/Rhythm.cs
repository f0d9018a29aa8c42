namespace Velvet.Ui;

/// <summary>Lets living things begin at moments of their own. It takes no random numbers: those belong to the rules of the board alone.</summary>
public static class Rhythm
{
    /// <summary>Steps of this size never fall into a beat.</summary>
    private const float GoldenShare = 0.618f;

    private static float latest;

    static Rhythm() => World.OnReset(static () => latest = 0);

    /// <summary>A share from 0 to 1, another one each time.</summary>
    public static float Next() => latest = After(latest);

    public static float After(float share) => (share + GoldenShare) % 1;
}
