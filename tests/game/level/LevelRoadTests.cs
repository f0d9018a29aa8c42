namespace Velvet.Tests.Levels;

public sealed class LevelRoadTests
{
    /// <summary>The turns neither break after the last level nor where the levels that come again begin anew.</summary>
    [Fact]
    public void TheBoardsTakeTurnsForEver()
    {
        const int Round = 7;
        var road = Enumerable.Range(60, 3 * LevelRoad.LastLevel).Select(LevelRoad.BoardOf).ToArray();
        Assert.Equal(3, road[..Round].Distinct().Count());
        Assert.Equal(road[..^Round], road[Round..]);
    }

    /// <summary>Chips count their own levels; jellies, and the house after the end of the road, go by the player's number.</summary>
    [Theory]
    [InlineData(2409, LevelBoard.Jellies, 2409)]
    [InlineData(2410, LevelBoard.Chips, 343)]
    [InlineData(2412, LevelBoard.Grid, 2412)]
    [InlineData(2415, LevelBoard.Jellies, 2415)]
    [InlineData(3614, LevelBoard.Chips, 343)]
    [InlineData(100047, LevelBoard.Grid, 100047)]
    public void EachBoardFindsWhatItPlays(int level, LevelBoard board, int number) => Assert.Equal((board, number), LevelOrder.At(level));
}
