using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Velvet.App;

namespace Velvet.Tools.Evening;

/// <summary>What a day brought a player.</summary>
internal sealed record PlayedDay(int Seed, int Day, PlayerData Before, PlayerData After, int Earned, int Spent, long Megabytes)
{
    public const string Heading = "day  players  levels  rooms  level  clothes  chapter  earned  spent  coins left  gems  boosters  MB";

    /// <summary>The same day of several players, on average.</summary>
    public static string Row(IReadOnlyCollection<PlayedDay> days) => string.Create(CultureInfo.InvariantCulture,
        $"{days.First().Day,3}  {days.Count,7}  {days.Average(static day => day.Levels),6:0.0}  {days.Average(static day => day.After.mainLevel - day.Before.mainLevel - day.Levels),5:0.0}  {days.Average(static day => day.After.match3Data.level),5:0}  {days.Average(static day => Clothes(day.After) - Clothes(day.Before)),7:0.0}  {days.Average(static day => Chapters(day.After)),7:0.0}  {days.Average(static day => day.Earned),6:0}  {days.Average(static day => day.Spent),5:0}  {days.Average(static day => day.After.cointCount),10:0}  {days.Average(static day => day.After.gemCount),4:0}  {days.Average(static day => Boosters(day.After)),8:0.0}  {days.Max(static day => day.Megabytes),3}");

    private int Levels => After.match3Data.level - Before.match3Data.level;

    private static int Clothes(PlayerData player) => player.dressupData.characters.Sum(static who => who.chapters.Sum(static chapter => chapter.items.Length));

    private static int Chapters(PlayerData player) => player.dressupData.characters.Sum(static who => who.chapters.Length);

    private static int Boosters(PlayerData player) => player.match3Data.ingameBooster.Sum() + player.match3Data.headStartBoosterCounts.Sum();
}
