using gemRound;
using Velvet.BoardCore;
using Velvet.Tools.Balance;

namespace Velvet.Tests;

public sealed class NewsTests
{
    /// <summary>A lesson is news too, but for that of the monster, which has to eat its fill before.</summary>
    [Fact]
    public void NoLevelOfTheFirstSixtyBringsTwoNewThingsAtOnce()
    {
        var news = from level in Enumerable.Range(1, 60)
                   let place = LevelOrder.At(level)
                   let things = place.Board == LevelBoard.Chips ? LevelKind.Trays.NewsOf(place.Number) : KanvuiTutorialManager.Teaches(level) && level != JellyMon.LessonStage ? [.. LevelKind.Stages.NewsOf(level), "a lesson"] : LevelKind.Stages.NewsOf(level)
                   where things.Count() > 1
                   select $"{level}: {string.Join(", ", things)}";
        Assert.Empty(news);
    }

    /// <summary>The beach party begins with what the first eighteen levels have shown, and the levels for afterwards with everything.</summary>
    [Theory]
    [InlineData("grids", 0)]
    [InlineData("beach", 18)]
    [InlineData("bonus", 60)]
    public void NoLevelOfTheThirdBoardBringsTwoNewThingsAtOnce(string levels, int levelsBefore)
    {
        World.Begin();
        var kind = LevelKind.Named(levels)!;
        var known = Enumerable.Range(1, levelsBefore).SelectMany(LevelKind.Grids.SightsOf).Select(static sight => sight.Key).ToHashSet();
        var news = kind.Numbers().Select(number => (Number: number, Things: kind.NewsOf(number).Except(known).ToArray()));
        Assert.Empty(news.Where(static level => level.Things.Length > 1).Select(static level => $"{level.Number}: {string.Join(", ", level.Things)}"));
    }

    [Fact]
    public void ALevelThatIsNotWrittenYetBringsNothingNew() => Assert.Empty(LevelKind.Trays.NewsOf(LevelKind.Trays.Numbers().Last() + 1));
}
