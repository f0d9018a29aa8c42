/*
 * Sets two snapshots of a player, from before and after one day, beside the coins and gems that
 * moved, and prints such days as lines of a text table. Most figures are the state after minus the
 * state before, or the state after alone. Each entry of the column table joins a heading, a number
 * format and a function over a group of days. The heading line and the rows walk that table in the
 * same order, so a column is added or moved in one place. A row needs at least one day: first,
 * mean, least and most throw on an empty group.
 */
using System.Globalization;

namespace Velvet.Tools.Evening;

/// <summary>What a day brought a player.</summary>
internal sealed record PlayedDay(int Seed, int Day, Snapshot Before, Snapshot After, double Minutes, Purse Purse, long Megabytes)
{
    /// <summary>The means of all players, but of tries and megabytes the most, and of what is new the least.</summary>
    private static readonly (string Heading, string Format, Func<IReadOnlyCollection<PlayedDay>, double> Value)[] Columns =
    [
        ("day", "0", static days => days.First().Day),
        ("players", "0", static days => days.Count),
        Mean("minutes", "0", static day => day.Minutes),
        Mean("levels", "0.0", static day => day.Levels),
        Mean("rooms", "0.0", static day => day.After.Player.mainLevel - day.Before.Player.mainLevel - day.Levels),
        Mean("level", "0", static day => day.After.Player.match3Data.level),
        Mean("lives lost", "0.0", static day => day.After.Player.countgameover - day.Before.Player.countgameover),
        ("most tries", "0", static days => days.Max(static day => day.Purse.Tries)),
        ("new", "0", static days => days.Min(static day => day.News.Count())),
        Mean("clothes", "0.0", static day => day.NewClothes),
        Mean("chapter", "0.0", static day => day.After.Chapters.Count()),
        Mean("stars", "0", static day => day.After.StarsWon - day.Before.StarsWon),
        Mean("left", "0", static day => day.After.Stars),
        Mean("tasks", "0.0", static day => day.NewTasks),
        Mean("of 40", "0.0", static day => day.After.Tasks),
        Mean("looks", "0.0", static day => day.After.Looks - day.Before.Looks),
        Mean("bonus", "0.0", static day => Differs(day, static player => player.lastReceiveDailyBonusTime)),
        Mean("wheel", "0.0", static day => Differs(day, static player => player.lastSpinTime)),
        Mean("slots", "0.0", static day => day.After.Player.PlaySlotsNumber - day.Before.Player.PlaySlotsNumber),
        Mean("quests", "0.0", static day => day.Purse.Times("quest")),
        Mean("clock", "0.0", static day => day.Purse.Times("online")),
        Mean("gathered", "0", static day => day.After.Player.collectorData.itemCount),
        Mean("pig", "0", static day => day.After.Player.piggyBankData.gemCount),
        Mean("tree", "0.0", static day => day.After.Player.WinStreakCount),
        Mean("streak", "0.0", static day => day.After.CountOf(ActivityType.DailyEvent_LuckyStreak, "streakCount")),
        Mean("hearts", "0", static day => day.After.CountOf(ActivityType.ToyCarEvent, "score")),
        Mean("beach", "0.0", static day => 8 * day.After.CountOf(ActivityType.Summer_Event_A, "period") + day.After.CountOf(ActivityType.Summer_Event_A, "winCount")),
        Mean("birds", "0.0", static day => day.After.Birds),
        Mean("earned", "0", static day => day.Purse.CoinsEarned),
        Mean("coins", "0", static day => day.After.Player.cointCount),
        Mean("gems earned", "0", static day => day.Purse.GemsEarned),
        Mean("gems", "0", static day => day.After.Player.gemCount),
        Mean("boosters", "0.0", static day => day.After.Boosters),
        ("MB", "0", static days => days.Max(static day => day.Megabytes)),
    ];

    /// <summary>
    /// Pads each heading to three characters, the least width that the rows use too, so "MB"
    /// becomes " MB" and longer headings set their own width. Padding does not cut, so a wider
    /// number pushes the rest of its row to the right.
    /// </summary>
    public static string Heading => string.Join("  ", Columns.Select(static column => column.Heading.PadLeft(3)));

    /// <summary>What she met for the first time.</summary>
    public IEnumerable<string> News => After.Known.Except(Before.Known);

    /// <summary>
    /// Levels won, stars and coins do not count here, so a day of play that brought no clothes,
    /// tasks or first meetings is still the same again. The sets of known things are compared only
    /// if the two counts add up to 0.
    /// </summary>
    public bool IsTheSameAgain => NewClothes + NewTasks == 0 && !News.Any();

    /// <summary>
    /// Counts items over all characters and chapters, so it tells how many came but not which.
    /// </summary>
    public int NewClothes => After.Clothes - Before.Clothes;
    public int NewTasks => After.Tasks - Before.Tasks;

    /// <summary>
    /// The column of rooms takes this off the growth of mainLevel: if that goes from 10 to 15 while
    /// the level goes from 8 to 12, there are 4 levels and 1 room.
    /// </summary>
    private int Levels => After.Player.match3Data.level - Before.Player.match3Data.level;

    /// <summary>The same day of several players.</summary>
    public static string Row(IReadOnlyCollection<PlayedDay> days) =>
        string.Join("  ", Columns.Select(column => column.Value(days).ToString(column.Format, CultureInfo.InvariantCulture).PadLeft(int.Max(column.Heading.Length, 3))));

    /// <summary>
    /// Wraps a figure of one player into one of the whole group, which is worked out only when a
    /// row is printed.
    /// </summary>
    private static (string, string, Func<IReadOnlyCollection<PlayedDay>, double>) Mean(string heading, string format, Func<PlayedDay, double> value) =>
        (heading, format, days => days.Average(value));

    /// <summary>
    /// Gives 1 for a change and 0 for none, so that the mean is the share of players with a change:
    /// 3 of 5 print as 0.6. Several changes within the day still count as one.
    /// </summary>
    private static int Differs(PlayedDay day, Func<PlayerData, string> value) => value(day.Before.Player) == value(day.After.Player) ? 0 : 1;
}
