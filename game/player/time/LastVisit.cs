namespace Velvet.Players;

/// <summary>When the player was here last, which is the latest visit that does not lie ahead of the clock.</summary>
public static class LastVisit
{
    /// <summary>Days after which somebody who comes back has been missed.</summary>
    public const int DaysAway = 3;

    private static readonly TimedPart<PlayerData> Visit = new(nameof(PlayerData.next3DaysGiftTime))
    {
        Kind = TimeKind.Day,
        Own = static player => player.visitTime,
        Time = static player => Lasting.Until(player.next3DaysGiftTime, DaysAway * Lasting.Day),
    };

    /// <summary>The player was away for so many days. A clock that was set back by a few days stands before the latest visit: that does not count.</summary>
    public static bool IsLongAgo(PlayerData player) => player.next3DaysGiftTime.Length > 0 && !Visit.IsOn(player)
        && !Lasting.Until(player.next3DaysGiftTime, 2 * DaysAway * Lasting.Day).Holds(Lasting.SecondsOf(DateTimeUtility.GetNow()));

    public static void Note(PlayerData player)
    {
        Visit.SetAside(player);
        player.next3DaysGiftTime = DateTimeUtility.ToText(DateTimeUtility.GetNow().AddDays(DaysAway));
    }
}
