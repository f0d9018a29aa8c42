/*
 * Fills the game's config singletons with small JSON tables, or sets their fields directly, and
 * checks what the lookups answer for ordinary, missing and malformed entries. The tables are
 * static state, so each test puts in the values it depends on before it asks; only the hit and
 * spawn numbers are read without any set-up.
 */
using Velvet.GridCore;

namespace Velvet.Tests.App;

public sealed class TableTests : GameTest
{
    [Fact]
    public void SharedSettingsAreReadByName()
    {
        CommonConfig.Instance.Init(JxJSON.Deserialize("""
            {
              "recoverInterval": {"value": 0}, "cameraWaitTime": {"value": 1500}, "facebookConnectBoxAutoLevel": {"value": [12, 5, 30]},
              "initCash": {"value": "lots"}, "levelEndBonusGold": {"value": 9}, "Appstore": {"value": "1.0"}
            }
            """));
        // The table has no energyMax, so 5 is the default. An interval of 0 is raised to 1, and
        // 1500 becomes 1.5.
        Assert.Equal(
            (5, 1, 1.5f, 5),
            (CommonConfig.energyMax, CommonConfig.recoverInterval, CommonConfig.cameraWaitTime, CommonConfig.facebookConnectBoxAutoShowLevelLimit));
        Assert.Equal((0, 9), (CommonConfig.initCash, CommonConfig.levelEndBonusGold));
        // Text where a number belongs yields 0 and one logged error; a missing entry or the raised
        // interval must log none.
        Assert.Single(Errors);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(30, 1)]
    [InlineData(60, 5)]
    [InlineData(5000, 5)]
    public void FinishingABuildCostsByTheTimeThatIsLeft(int remaining, int coins)
    {
        // The last length has no price.
        (CommonConfig.buildTimeLength, CommonConfig.buildTimeCost) = ([60, 3600, 9000], [1, 5]);
        // A length is an exclusive upper bound: 30 is below 60 and costs 1, while 60 already costs
        // 5. 5000 falls under the unpriced 9000 and takes the last price.
        Assert.Equal(coins, CommonConfig.GetBuildTimeCost(remaining));
    }

    [Theory]
    [InlineData(BombType.Color, 10)]
    [InlineData(BombType.Cross, 20)]
    [InlineData(BombType.Vertical, 30)]
    [InlineData(BombType.Square, 0)]
    [InlineData(BombType.Dye, 0)]
    public void BombsPayByTheirKind(BombType bomb, int coins)
    {
        LevelSetConfig.Current.InitValue("BombReward", JxJSON.Deserialize("[10, 20, 30]"));
        // Rewards go by position, here Color, Cross, Vertical; other kinds pay 0.
        Assert.Equal(coins, LevelSetConfig.Current.GetBombReward(bomb));
    }

    [Fact]
    public void PiecesBearMoreThanOneHitOnlyWhereTheTableSaysSo()
    {
        // For bombs the second argument picks the kind; pieces without an entry bear 1 hit.
        Assert.Equal((8, 1, 6, 1), (
            GameConfig.GetMaxHP(ElementType.Bomb, (int)BombType.BigBomb2x2),
            GameConfig.GetMaxHP(ElementType.Bomb, (int)BombType.Square),
            GameConfig.GetMaxHP(ElementType.Waffle, 0),
            GameConfig.GetMaxHP(ElementType.Lampe, 0)));
        Assert.Equal((99, 3, 9, 0), (
            GameConfig.GetMaxHP(ObstacleType.Chain),
            GameConfig.GetMaxHP(AdditionType.Tiles),
            GameConfig.GetSpawnNumber(ElementType.HoneyJar),
            GameConfig.GetSpawnNumber(ElementType.Jelly)));
    }

    [Theory]
    [InlineData(1, LevelProgressIconType.Compote)]
    [InlineData(4, LevelProgressIconType.Compote)]
    [InlineData(5, LevelProgressIconType.Sofa)]
    [InlineData(6, LevelProgressIconType.MusicBox)]
    public void LevelsShowTheirOwnIconOrTheNextOfTheLoop(int level, LevelProgressIconType icon)
    {
        LevelSupplyConfig.Current.Init(JxJSON.Deserialize("""
            {"0": {"LevelId": 0, "ProgressIconId": [2, 3, 4]}, "1": {"LevelId": 5, "ProgressIconId": 5}, "2": {"LevelId": 5, "ProgressIconId": 6}}
            """));
        // Levels 1 and 4 are three apart, the length of the loop, and so share an icon. Level 5
        // has two rows of its own, and its case pins which one counts.
        Assert.Equal(icon, LevelSupplyConfig.Current.GetProgressID(level));
    }
}
