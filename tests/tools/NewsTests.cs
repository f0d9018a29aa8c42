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

    [Fact]
    public void ALevelThatIsNotWrittenYetBringsNothingNew() => Assert.Empty(LevelKind.Trays.NewsOf(LevelKind.Trays.Numbers().Last() + 1));
}
