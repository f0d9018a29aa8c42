namespace Velvet.GridCore;

/// <summary>How the toy train gains and loses speed. Lengths are cells.</summary>
internal static class TrainSpeed
{
    /// <summary>Each carriage starts a little after the one before it.</summary>
    public const float TimeBetweenCarriages = 0.1f;

    /// <summary>Seconds in which a carriage that has braked comes to rest.</summary>
    public const float TimeToStop = 0.533f;

    private const float Acceleration = 6;
    private const float Slow = 1.5f;
    private const float Full = 2;

    /// <summary>Seconds for a way. Before its station the train does not brake.</summary>
    public static float TimeFor(int cells, bool brakes)
    {
        var speed = TopSpeed(cells);
        return cells > 0 ? cells / speed + speed / Acceleration / (brakes ? 1 : 2) : 0;
    }

    /// <summary>How far it has come by then.</summary>
    public static float LengthAt(float time, int cells, bool brakes)
    {
        var (speed, left) = (TopSpeed(cells), TimeFor(cells, brakes) - time);
        if (left <= 0) return cells;
        var gaining = speed / Acceleration;
        if (time < gaining) return Acceleration * time * time / 2;
        return brakes && left < gaining ? cells - Acceleration * left * left / 2 : speed * (time - gaining / 2);
    }

    /// <summary>From 0 at rest to 1 at full speed.</summary>
    public static float ShareAt(float time, int cells, bool brakes)
    {
        var gaining = TopSpeed(cells) / Acceleration;
        return Numbers.Clamp01(MathF.Min(time, brakes ? TimeFor(cells, brakes) - time : gaining) / gaining);
    }

    /// <summary>Seconds for the last way, into the station, faster and faster.</summary>
    public static float TimeToEnter(int cells) => (MathF.Sqrt(Full * Full + 2 * Acceleration * cells) - Full) / Acceleration;

    public static float LengthEnteredAt(float time, int cells) => MathF.Min(cells, Full * time + Acceleration * time * time / 2);

    private static float TopSpeed(int cells) => cells > 1 ? Full : Slow;
}
