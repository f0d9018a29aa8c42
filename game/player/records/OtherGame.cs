using Velvet.Assets;

namespace Velvet.Players;

/// <summary>Tells two games apart: whoever carries files over to where another game was begun finds those of both.</summary>
internal static class OtherGame
{
    /// <summary>
    /// The files that do not belong to the game that goes on, and the number of that game's latest common save.
    /// The house decides which game that is; of two houses, the one whose purse is there, too.
    /// </summary>
    public static (FoundFile[] Others, long Save) Find(FoundFile[] purse, FoundFile[] house)
    {
        if ((Array.Find(house, HasPurse) ?? Array.Find(house, static file => file.IsSound)) is not { Text: { } leader } first)
            return ([], Array.Find(purse, static file => file.IsSound)?.Save ?? 0);
        return ([.. purse.Where(file => IsOther(file, Model.LevelOf, Model.BeginOf)), .. house.Where(file => IsOther(file, UserFile.LevelOf, UserFile.BeginOf))], leader.Save);

        bool HasPurse(FoundFile file) => file.IsSound && Array.Exists(purse, other => other.IsOf(file.Save));

        // Older games gave no numbers, but each record says how far it has come, and when it was begun. The purse tells that in local time.
        bool IsOther(FoundFile file, Func<string, int?> levelOf, Func<string, DateTime?> beginOf) =>
            file is { IsSound: true, Text: { } text } && !file.IsOf(leader.Save)
            && (HasPurse(first) && (text.Save > 0 || levelOf(text.Record) != UserFile.LevelOf(leader.Record))
                || AreApart(beginOf(text.Record), UserFile.BeginOf(leader.Record)));
    }

    /// <summary>Who has lost one of the records and begun it anew is still the same player: the earlier first day counts for both.</summary>
    public static void KeepBegin(PlayerData player, UserModel user)
    {
        var (purse, house) = (DateTimeUtility.Get(player.localFirstActiveTime), TimeUtil.FromUTCTimestamp(user.InstallTime));
        if (!AreApart(purse, house)) return;
        if (purse > DateTime.UnixEpoch && purse < house) user.InstallTime = (int)Lasting.SecondsOf(purse);
        else player.localFirstActiveTime = DateTimeUtility.ToText(house);
    }

    private static bool AreApart(DateTime? one, DateTime? other) => (one - other)?.Duration().TotalDays > 1;
}
