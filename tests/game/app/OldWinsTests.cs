using Velvet.Sessions;

namespace Velvet.Tests.App;

/// <summary>What older games left to be paid by the next start: coins, gems and stars for wins, and things of the map.</summary>
public sealed class OldWinsTests : SaveTest
{
    /// <param name="counted">All stars ever won, as the purse knows them.</param>
    /// <param name="arrived">How many of them the house has.</param>
    /// <param name="due">What is missing there.</param>
    [Theory]
    [InlineData(30, 27, 3)]
    [InlineData(30, 30, 0)]
    [InlineData(27, 30, 0)]
    public void WhatTheyOweIsPaidOnce(int counted, int arrived, int due)
    {
        Start();
        var (coins, gems, stars) = (PlayerData.current!.cointCount, PlayerData.current.gemCount, UserModel.Current!.StarInfo.Star);
        var house = JxJSONObject.CreateDict();
        (house["base"], house["starsOfWins"]) = (stars, arrived);
        UserModel.Current.StarInfo.DeserializeFromJson(house);
        (PlayerData.current.owedCoins, PlayerData.current.owedGems, PlayerData.current.starsWon) = (170, 1, counted);
        PlayerData.current.mapDues = ["prop:Spoon=4"];
        PlayerFiles.Save();
        for (var i = 0; i < 2; i++)
        {
            Start();
            Assert.Equal((coins + 170, gems + 1, stars + due), (PlayerData.current!.cointCount, PlayerData.current.gemCount, UserModel.Current!.StarInfo.Star));
            Assert.Equal(4, UserModel.Current.GetProp(PropsType.Spoon, correct: true));
        }
    }

    private static void Start()
    {
        Restart();
        Settings.Set("userFileKey", "a key for tests");
        Model.Instance.Load();
        GameManager_N.Instance!.InitUser();
    }
}
