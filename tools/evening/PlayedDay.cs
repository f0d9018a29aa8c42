using System.Globalization;

namespace Velvet.Tools.Evening;

/// <summary>What a day brought a player.</summary>
/// <param name="Tries">How often the level was begun that took the most tries.</param>
internal sealed record PlayedDay(int Seed, int Day, PlayerData Before, PlayerData After, double Minutes, int Tries, int Earned, int Spent, long Megabytes)
{
    /// <summary>The means of all players, but of tries and megabytes the most.</summary>
    private static readonly (string Heading, string Format, Func<IReadOnlyCollection<PlayedDay>, double> Value)[] Columns =
    [
        ("day", "0", static days => days.First().Day),
        ("players", "0", static days => days.Count),
        ("minutes", "0", static days => days.Average(static day => day.Minutes)),
        ("levels", "0.0", static days => days.Average(static day => day.Levels)),
        ("rooms", "0.0", static days => days.Average(static day => day.After.mainLevel - day.Before.mainLevel - day.Levels)),
        ("level", "0", static days => days.Average(static day => day.After.match3Data.level)),
        ("lives lost", "0.0", static days => days.Average(static day => day.After.countgameover - day.Before.countgameover)),
        ("most tries", "0", static days => days.Max(static day => day.Tries)),
        ("clothes", "0.0", static days => days.Average(static day => day.NewClothes)),
        ("an hour", "0.0", static days => days.Sum(static day => day.NewClothes) * 60 / days.Sum(static day => day.Minutes)),
        ("chapter", "0.0", static days => days.Average(static day => Chapters(day.After))),
        ("earned", "0", static days => days.Average(static day => day.Earned)),
        ("spent", "0", static days => days.Average(static day => day.Spent)),
        ("coins left", "0", static days => days.Average(static day => day.After.cointCount)),
        ("gems", "0", static days => days.Average(static day => day.After.gemCount)),
        ("boosters", "0.0", static days => days.Average(static day => Boosters(day.After))),
        ("MB", "0", static days => days.Max(static day => day.Megabytes)),
    ];

    public static string Heading => string.Join("  ", Columns.Select(static column => column.Heading.PadLeft(3)));

    private int Levels => After.match3Data.level - Before.match3Data.level;
    private int NewClothes => Clothes(After) - Clothes(Before);

    /// <summary>The same day of several players.</summary>
    public static string Row(IReadOnlyCollection<PlayedDay> days) =>
        string.Join("  ", Columns.Select(column => column.Value(days).ToString(column.Format, CultureInfo.InvariantCulture).PadLeft(int.Max(column.Heading.Length, 3))));

    private static int Clothes(PlayerData player) => player.dressupData.characters.Sum(static who => who.chapters.Sum(static chapter => chapter.items.Length));

    private static int Chapters(PlayerData player) => player.dressupData.characters.Sum(static who => who.chapters.Length);

    private static int Boosters(PlayerData player) => player.match3Data.ingameBooster.Sum() + player.match3Data.headStartBoosterCounts.Sum();
}
