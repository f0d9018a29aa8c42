using System.Globalization;
using System.IO;
using System.Text.Json.Nodes;
using Velvet.HomeMap;

namespace Velvet.Tools.Evening;

/// <summary>What several days say together: how long things last, how long anybody waits, what is new, and what brings coins and gems.</summary>
internal static class Month
{
    /// <summary>Evenings that players wait for a new dress or a new thing in the house.</summary>
    private const int MostWaiting = 2;

    /// <summary>Everything that can be bought in the chapters.</summary>
    private static readonly int AllClothes = Directory.EnumerateFiles(Path.Combine(Repository.Root, "content/data/chapters"))
        .Sum(static chapter => JsonNode.Parse(File.ReadAllText(chapter))!["taskData"]!.AsArray().Count);

    private static readonly int TasksOfIsland = TaskConfig.Current.items.Values.Count(static task => task.areaId == "IMEntrance");
    private static readonly int AllTasks = TaskConfig.Current.items.Count;

    /// <summary>How long the game's things should last, in evenings on which somebody plays.</summary>
    private static readonly (string What, Predicate<PlayedDay> IsDone, int Least, int Most)[] Lengths =
    [
        ("All chapters are dressed", static day => day.After.Clothes == AllClothes, 12, 17),
        ("The house is built", static day => day.After.Tasks - day.After.TasksOfIsland == AllTasks - TasksOfIsland, 18, 24),
        ("The island is built", static day => day.After.Tasks == AllTasks, 25, 32),
    ];

    public static IEnumerable<string> Tell(IReadOnlyCollection<PlayedDay> all)
    {
        var players = ByPlayer(all);
        yield return "";
        foreach (var (what, isDone, least, most) in LengthsOf(players[0]))
        {
            var evenings = players.Select(days => EveningOf(days, isDone) is { } evening ? $"{evening}" : "-");
            yield return $"{what} after {string.Join(", ", evenings)} evenings; should be {least} to {most}.";
        }
        yield return $"Most evenings in a row without new clothes or a new thing in the house: {players.Max(LongestWait)}; should be at most {MostWaiting}.";
        yield return $"Evenings with nothing new at all: {players.Sum(static days => days.Count(static day => day.IsTheSameAgain))}; should be none.";
        yield return "";
        yield return "What is new beside clothes and things of the house, as the first player met it:";
        foreach (var day in players[0]) yield return $"{day.Day,3}  {string.Join(", ", day.News)}";
        yield return "";
        yield return "source                  coins a day   gems a day";
        foreach (var source in all.SelectMany(static day => day.Purse.Sources).Distinct().OrderByDescending(source => all.Sum(day => day.Purse.Coins(source))))
        {
            var (coins, gems) = (all.Average(day => day.Purse.Coins(source)), all.Average(day => day.Purse.Gems(source)));
            yield return string.Create(CultureInfo.InvariantCulture, $"{source,-20}  {coins,12:0}  {gems,11:0.0}");
        }
    }

    /// <summary>What the month should be for everybody who plays, and was not: prices, stars or rewards have to change.</summary>
    public static IEnumerable<string> Complain(IReadOnlyCollection<PlayedDay> all)
    {
        foreach (var days in ByPlayer(all))
        {
            var who = $"Player {days[0].Seed}";
            foreach (var (what, isDone, least, most) in LengthsOf(days))
                if ((EveningOf(days, isDone) ?? days.Length + 1) is var evening && (evening > most || evening < least && evening <= days.Length))
                    yield return $"{who}: {what} after {evening} evenings in place of {least} to {most}";
            if (LongestWait(days) is > MostWaiting and var waited) yield return $"{who}: {waited} evenings without new clothes or a new thing in the house";
            foreach (var day in days.Where(static day => day.IsTheSameAgain)) yield return $"{who}: nothing is new on day {day.Day}";
        }
    }

    /// <summary>Evenings are counted from the first: who only goes on with a player knows nothing of those before.</summary>
    private static (string What, Predicate<PlayedDay> IsDone, int Least, int Most)[] LengthsOf(PlayedDay[] days) => days[0].Day == 1 ? Lengths : [];

    private static PlayedDay[][] ByPlayer(IEnumerable<PlayedDay> all) =>
        [.. all.GroupBy(static day => day.Seed).OrderBy(static days => days.Key).Select(static days => days.OrderBy(static day => day.Day).ToArray())];

    /// <summary>After how many evenings a player got there.</summary>
    private static int? EveningOf(PlayedDay[] days, Predicate<PlayedDay> isDone) => Array.FindIndex(days, isDone) is >= 0 and var index ? index + 1 : null;

    /// <summary>Counted while there is anything left to get.</summary>
    private static int LongestWait(PlayedDay[] days)
    {
        var (longest, waited) = (0, 0);
        foreach (var day in days)
        {
            waited = day.NewClothes + day.NewTasks > 0 || day.Before.Tasks == AllTasks ? 0 : waited + 1;
            longest = int.Max(longest, waited);
        }
        return longest;
    }
}
