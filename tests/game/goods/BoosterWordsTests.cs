/*
 * Checks that boosters land where their names say: a UserModel finds a count again under the id it
 * was stored by, and PlayerData puts each booster reward into its own slot.
 */
namespace Velvet.Tests.Goods;

public sealed class BoosterWordsTests : GameTest
{
    [Theory]
    [InlineData("Prop-Cross")]
    [InlineData("StartProp-Square")]
    [InlineData("AutoStartProp-Line")]
    [InlineData("Skin-Sofa_2")]
    [InlineData("Energy-None")]
    public void AThingIsKeptUnderTheNameItWasGivenBy(string systemId)
    {
        var user = UserModel.Create(currUser: false, null, UserDataDeserializeType.Local);
        user.SetPropBase(systemId, 3);
        Assert.Equal(3, user.GetPropBase(systemId));
    }

    [Fact]
    public void EveryBoosterThatIsARewardReachesTheStockOfItsName()
    {
        var player = PlayerData.current = new();
        player.match3Data.Repair();
        foreach (var reward in Enum.GetValues<RewardType>().Where(static reward => reward >= RewardType.IngameBoosterHammer && reward != RewardType.IngameBoosterShuffle))
        {
            // The amount contains the number of the reward, so a reward in the wrong slot shows up
            // as a wrong value.
            player.Receive(reward, 1000 + (int)reward);
        }
        // The last two slots get no reward in this loop and keep their 2.
        Assert.Equal([1006, 1007, 1008, 2, 2], player.match3Data.ingameBooster);
        // The slots are not in the order of the rewards: the smallest amount, from the earliest
        // reward, is in the last one.
        Assert.Equal([1011, 1012, 1010], player.match3Data.headStartBoosterCounts);
        Assert.Equal([1012, 1013, 1011], player.match3Data.headStartBoosterInfinities.Select(static time => time.infinityTime));
        Assert.Empty(Errors);
    }
}
