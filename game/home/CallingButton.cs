namespace Velvet.Home;

/// <summary>
/// Chooses the one button at home that calls for the player, by what is most pressing. It is chosen anew only when the player comes home, or when there is
/// nothing more to call for: no other button steps out while the player looks at this one.
/// </summary>
internal static class CallingButton
{
    /// <summary>An offer calls in its last hours, also when there is nothing to take.</summary>
    private const float LastHours = 6 * 3600;

    private static HomeButton? calling;

    /// <summary>What was opened since the player came home. An offer that is about to end has no need to call any more then.</summary>
    private static readonly HashSet<HomeButton> Seen = [];

    static CallingButton() => World.OnReset(ComeHome);

    public static void ComeHome()
    {
        calling = null;
        Seen.Clear();
    }

    public static void MarkSeen(HomeButton look) => Seen.Add(look);

    /// <summary>The button that calls now; none while there is nothing to call for.</summary>
    public static HomeButton? Find(PlayerData player)
    {
        var calls = HomeEvent.All.Where(row => row.Button is { } look && row.IsRunning(player) && CallOf(row, look, player) is not null).ToList();
        if (calls.Exists(static row => row.Button == calling)) return calling;
        return calling = calls.MinBy(row => (CallOf(row, row.Button!, player), row.Button!.Rank))?.Button;
    }

    private static HomeCall? CallOf(HomeEvent row, HomeButton look, PlayerData player)
    {
        if (row.IsWaiting?.Invoke(player) is true) return row.WaitsAs;
        return row.Remaining?.Invoke() < LastHours && !Seen.Contains(look) ? HomeCall.EndsToday : null;
    }
}
