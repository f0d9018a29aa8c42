namespace Velvet.Players;

/// <summary>When the player was here last, which is the latest visit that does not lie ahead of the clock.</summary>
public static class LastVisit
{
    /// <summary>Who stays away so long is missed.</summary>
    public const int DaysAway = 3;

    private static readonly TimedPart<PlayerData> Visit = new(nameof(PlayerData.next3DaysGiftTime))
    {
        Own = static player => player.visitTime,
        Time = static player => Lasting.Until(player.next3DaysGiftTime, DaysAway * Lasting.Day),
        KeepsToItsTime = true,
        Early = DaysAway * Lasting.Day,
        IsLocal = true,
    };

    public static bool IsLongAgo(PlayerData player) => player.next3DaysGiftTime.Length > 0 && !Visit.IsOn(player);

    public static void Note(PlayerData player)
    {
        Visit.SetAside(player);
        player.next3DaysGiftTime = DateTimeUtility.ToText(DateTimeUtility.GetNow().AddDays(DaysAway));
    }
}
