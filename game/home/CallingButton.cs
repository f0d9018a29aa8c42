namespace Velvet.Home;

/// <summary>One button at home calls at a time. It is chosen when she comes home, and the next one steps out when it is done: never while one looks.</summary>
internal static class CallingButton
{
    /// <summary>An offer calls in its last hours, whatever waits there.</summary>
    private const float LastHours = 6 * 3600;

    private static HomeButton? calling;

    /// <summary>Offers that were looked at since she has come home.</summary>
    private static readonly HashSet<HomeButton> Seen = [];

    static CallingButton() => World.OnReset(ComeHome);

    public static void ComeHome()
    {
        calling = null;
        Seen.Clear();
    }

    public static void MarkSeen(HomeButton look) => Seen.Add(look);

    /// <summary>None while nothing waits.</summary>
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
