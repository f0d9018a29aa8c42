/*
 * Follows the extra levels that open at level 200 and the birds won in them, all through
 * BonusDataManager. The constructor gives each test a player at level 230 and resets the manager
 * for that player. CheckBonusState opens the round of the current hundred, so it comes before any
 * level is asked for or bird given. Reach raises the level and calls it again, which closes one
 * round and settles its birds.
 */
using Velvet.Activities;
using Velvet.HomeMap;
using Velvet.Sessions;
using Velvet.Tests.Map;

namespace Velvet.Tests.Events;

public sealed class BirdTests : MapTest
{
    private static BonusDataManager Birds => BonusDataManager.Instance;

    public BirdTests()
    {
        PlayerData.current = new() { mainLevel = 230, match3Data = { level = 230 } };
        Prepare();
        GameConfig.Instance!.LoadAtOnce();
        Birds.Reset(User);
    }

    [Fact]
    public void EachExtraLevelComesOnceAndBringsABird()
    {
        Birds.CheckBonusState();
        Assert.Equal(200, Birds.maxLevel);
        var played = new List<int>();
        for (var i = 0; i < GameConfig.Instance!.bonusLevel.Count; i++)
        {
            played.Add(Birds.GetBonusLevel());
            Assert.True(GameManager_N.Instance!.GetLevelStatus(played[^1])!.IsBonusLevel());
            Birds.PassBonusLevel(played[^1]);
            // Only what waits can be won.
            Birds.PassBonusLevel(played[^1]);
        }
        Assert.Equal(GameConfig.Instance.bonusLevel.Select(static level => level.id).Order(), played.Order());
        // Each level was passed twice, so a second bird for the same one would make this count too
        // high.
        Assert.Equal(played.Count, Birds.BonusBirds.Count);
        // When all have been played, levels still come: the supply does not run dry.
        Assert.NotEqual(-1, Birds.GetBonusLevel());
    }

    [Fact]
    public void AtTheNextHundredTheBirdsBecomeOnePresent()
    {
        Birds.CheckBonusState();
        Birds.BonusABird(BirdType.Peacock);
        Birds.BonusABird(BirdType.Peacock);
        var rows = Birds.BonusSkin.Select(static row => row.Split('&')).ToList();
        Reach(300);
        Assert.Single(rows, row => Array.TrueForAll(row, IsOwned));
        Assert.Empty(Birds.BonusBirds);
        // With all looks owned no row is left to give, so at level 400 the present is BonusGoldNum
        // coins instead.
        foreach (var look in rows.SelectMany(static row => row)) User.GetSkin(look, default, newSkin: false);
        Birds.CheckBonusState();
        Birds.BonusABird(BirdType.Flamingo);
        var before = User.Cash;
        Reach(400);
        Assert.Equal(before + Birds.BonusGoldNum, User.Cash);
        // The next ones come without another invitation once the player has accepted.
        Assert.False(Birds.IsRunning);

        static bool IsOwned(string look) => SkinConfig.Current.GetItem(look) is { } item && User.GetSkinStatus(item.id).IsOwnSkin(item.index);
    }

    [Fact]
    public void NobodyIsInvitedBeforeLevel200()
    {
        PlayerData.current!.match3Data.level = 199;
        Assert.False(Birds.CheckBonusState());
        Assert.False(Birds.IsRunning);
    }

    /// <summary>One has come before, and another one is on its way.</summary>
    [Theory]
    [InlineData(MapType.House, 1, 2)]
    [InlineData(MapType.Island, 0, 0)]
    public void BirdsComeToTheRoofOfTheHouseAndStay(MapType map, int before, int after)
    {
        Birds.CheckBonusState();
        Birds.BonusABird(BirdType.Peacock);
        Birds.BonusABird(BirdType.Flamingo);
        User.CurrentMap = map;
        Begin();
        Assert.Equal(before, Seated());
        // Two birds are won, but at the house only the first sits there after Begin. Execute tells
        // whether another one comes, and the steps let it land. On the island it returns false and
        // nobody is seated.
        Assert.Equal(after > 0, Birds.Execute());
        Steps(400);
        Assert.Equal(after, Seated());

        static int Seated() => RoofBirds.Current?.Transform.Children.Count() ?? 0;
    }

    private static void Reach(int level)
    {
        PlayerData.current!.match3Data.level = level;
        Birds.CheckBonusState();
    }
}
