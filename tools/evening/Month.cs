using System.Globalization;
using System.IO;
using System.Text.Json.Nodes;
using Velvet.HomeMap;

namespace Velvet.Tools.Evening;

/// <summary>What several days say together: how long things last, how long anybody waits, and what brings coins and gems.</summary>
internal static class Month
{
    /// <summary>Everything that can be bought in the chapters.</summary>
    private static readonly int AllClothes = Directory.EnumerateFiles(Path.Combine(Repository.Root, "content/data/chapters"))
        .Sum(static chapter => JsonNode.Parse(File.ReadAllText(chapter))!["taskData"]!.AsArray().Count);

    public static IEnumerable<string> Tell(IReadOnlyCollection<PlayedDay> all)
    {
        var players = all.GroupBy(static day => day.Seed).OrderBy(static days => days.Key).Select(static days => days.OrderBy(static day => day.Day).ToArray()).ToArray();
        var tasks = TaskConfig.Current.items.Values;
        var ofIsland = tasks.Count(static task => task.areaId == "IMEntrance");
        yield return "";
        yield return $"All chapters are dressed on day {Reached(players, static day => day.After.Clothes == AllClothes)}.";
        yield return $"The house is built on day {Reached(players, day => day.After.Tasks - day.After.TasksOfIsland == tasks.Count - ofIsland)}.";
        yield return $"The island is built on day {Reached(players, day => day.After.Tasks == tasks.Count)}.";
        yield return $"Most evenings in a row without new clothes or a new thing in the house: {players.Max(LongestWait)}.";
        yield return $"Evenings with nothing new at all: {string.Join(", ", players.Select(static days => days.Count(static day => day.IsTheSameAgain)))}.";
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

    /// <summary>The day on which each player got there.</summary>
    private static string Reached(PlayedDay[][] players, Predicate<PlayedDay> isThere) =>
        string.Join(", ", players.Select(days => days.FirstOrDefault(day => isThere(day)) is { } day ? $"{day.Day}" : "-"));

    /// <summary>Counted while there is anything left to get.</summary>
    private static int LongestWait(PlayedDay[] days)
    {
        var (longest, waited) = (0, 0);
        foreach (var day in days)
        {
            waited = day.NewClothes + day.NewTasks > 0 || day.Before.Tasks == TaskConfig.Current.items.Count ? 0 : waited + 1;
            longest = int.Max(longest, waited);
        }
        return longest;
    }
}
