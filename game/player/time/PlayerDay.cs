namespace Velvet.Players;

/// <summary>What the player has played and taken on one day, by the player's own clock. Each day gives its presents once.</summary>
public static class PlayerDay
{
    private static readonly TimedPart<PlayerData> Day = new(
        nameof(PlayerData.onlineDay),
        nameof(PlayerData.total),
        nameof(PlayerData.currentReward_Pack),
        nameof(PlayerData.pack),
        nameof(PlayerData.pack1),
        nameof(PlayerData.pack2),
        nameof(PlayerData.pack3),
        nameof(PlayerData.pack4),
        nameof(PlayerData.pack5),
        nameof(PlayerData.ReceiveRewardOnline),
        nameof(PlayerData.lastReceiveDailyBonusTime),
        nameof(PlayerData.lastSpinTime),
        nameof(PlayerData.nextFreeSeniorGiftTime),
        nameof(PlayerData.nextDiscountOutOfMoveTime))
    {
        Kind = TimeKind.Day,
        Own = static player => player.dayTime,
        Time = static player => Lasting.DayOf(player.onlineDay),
        Rest = static player => Ended?.Invoke(player),
        GoOn = static player => player.start = player.total - Clock.UnscaledNow,
    };

    /// <summary>Called before a day is set aside: what it has left is paid, and its time played is written down.</summary>
    internal static event Action<PlayerData>? Ended;

    /// <summary>Called when another one has begun, whose time played begins with it.</summary>
    internal static event Action<PlayerData>? Begun;

    /// <summary>Brings the record to the day on which the clock stands.</summary>
    public static void Follow(PlayerData player)
    {
        if (Day.IsOn(player)) return;
        Day.SetAside(player);
        var isFirst = player.onlineDay.Length == 0;
        player.onlineDay = DateTimeUtility.ToText(DateTimeUtility.GetNow().Date);
        // Players from older games have no such day yet: what they have played and taken stays.
        if (!isFirst) Begun?.Invoke(player);
    }

    /// <summary>The moment to note for what happens now: it lies on the player's day, also while the clock stands before that.</summary>
    public static DateTime Now(PlayerData player)
    {
        Follow(player);
        return DateTimeUtility.Get(player.onlineDay).Date + DateTimeUtility.GetNow().TimeOfDay;
    }

    /// <summary>Whether something has happened today, by the moment that the record notes of it.</summary>
    public static bool Has(PlayerData player, Func<PlayerData, DateTime> moment)
    {
        Follow(player);
        return moment(player).Date == DateTimeUtility.Get(player.onlineDay).Date;
    }
}
