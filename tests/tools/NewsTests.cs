using gemRound;
using Velvet.BoardCore;
using Velvet.Tools;
using Velvet.Tools.Balance;

namespace Velvet.Tests;

public sealed class NewsTests
{
    /// <summary>A lesson is news too, but for that of the monster, which has to eat its fill before; and so are the props of the third board.</summary>
    [Fact]
    public void NoLevelOfTheFirstSixtyBringsTwoNewThingsAtOnce()
    {
        World.Begin();
        Folders.Content = Repository.Built;
        GameConfig.Instance!.Load();
        for (var i = 0; i < 60 && PropConfig.Current.items.Count == 0; i++) World.Step();
        var news = from level in Enumerable.Range(1, 60)
                   let things = NewsOf(level).ToArray()
                   where things.Length > 1
                   select $"{level}: {string.Join(", ", things)}";
        Assert.Empty(news);
    }

    private static IEnumerable<string> NewsOf(int level)
    {
        var (board, number) = LevelOrder.At(level);
        return board switch
        {
            LevelBoard.Chips => LevelKind.Trays.NewsOf(number),
            LevelBoard.Grid => [
                .. LevelKind.Grids.NewsOf(number),
                .. PropConfig.Current.items.Where(prop => OpensAt(prop) == level).Select(static prop => $"prop {prop.type} {prop.id}"),
            ],
            _ => [.. LevelKind.Stages.NewsOf(number), .. KanvuiTutorialManager.Teaches(level) && level != JellyMon.LessonStage ? ["a lesson"] : Array.Empty<string>()],
        };
    }

    /// <summary>What is chosen before a level can be chosen one level sooner, and the first of it, a line, is shown in the level of the spoon.</summary>
    private static int OpensAt(PropItem prop) => prop switch
    {
        { type: (int)SysteItemType.Prop } => prop.UnlockLevel,
        { id: (int)StartPropType.Stripe } => 0,
        _ => Enumerable.Range(prop.UnlockLevel - 1, LevelRoad.LastLevel).First(static level => LevelRoad.BoardOf(level) == LevelBoard.Grid),
    };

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
        var news = kind.Written.Numbers().Select(number => (Number: number, Things: kind.NewsOf(number).Except(known).ToArray()));
        Assert.Empty(news.Where(static level => level.Things.Length > 1).Select(static level => $"{level.Number}: {string.Join(", ", level.Things)}"));
    }

    [Fact]
    public void ALevelThatIsNotWrittenYetBringsNothingNew() => Assert.Empty(LevelKind.Trays.NewsOf(LevelKind.Trays.Written.Numbers().Last() + 1));

    /// <summary>On these boards biscuits leave at the exits, not the clothes that a line speaks of elsewhere.</summary>
    [Fact]
    public void BoardsOfMilkTellOfNoClothes()
    {
        var boards = LevelKind.Trays.Written.Numbers().Select(static number => LevelKind.Trays.SightsOf(number).Select(static sight => sight.Key).ToArray()).ToArray();
        Assert.Contains(boards, static keys => keys.Contains("sight.bringDown"));
        Assert.All(boards.Where(static keys => keys.Contains("sight.milk")), static keys => Assert.DoesNotContain("sight.bringDown", keys));
    }
}
