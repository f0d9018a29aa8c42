namespace Velvet.Players;

/// <summary>What a common save of purse and house is known by: the upper half of the number is that of the game, the lower one the time of the save.</summary>
internal static class SaveNumber
{
    private const int Half = 32;

    /// <summary>For the save that follows another one; after none a new game begins.</summary>
    public static long After(long save)
    {
        var game = save > 0 ? save >> Half : Random.Shared.Next(1, int.MaxValue);
        return Math.Max(save + 1, game << Half | (uint)TimeUtil.GetUTCTimestamp());
    }

    /// <summary>Both belong to the same game, which has gone on from there, or stands there.</summary>
    public static bool IsBehind(long save, long other) => save > 0 && save >> Half == other >> Half && save <= other;
}
