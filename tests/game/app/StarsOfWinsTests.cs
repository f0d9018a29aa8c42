using System.IO;
using Velvet.Sessions;

namespace Velvet.Tests.App;

/// <summary>Stars are won in one file and spent in another.</summary>
public sealed class StarsOfWinsTests : SaveTest
{
    private const int Stars = 3;

    private static int StarsOfHouse => UserModel.Current!.StarInfo.Star;

    /// <summary>The house could not be saved for a while, and the game ended at the worst moment.</summary>
    [Fact]
    public void EachStarComesOnce()
    {
        Start();
        Win();
        var key = Settings.Get("userFileKey");
        Settings.Set("userFileKey", null);
        Win();
        Win();
        Assert.Equal(3 * Stars, StarsOfHouse);
        Settings.Set("userFileKey", key);

        Restart();
        Start();
        Assert.Equal(3 * Stars, StarsOfHouse);
        // Left before the finale was over.
        PlayerData.current!.starsWon += Stars;
        Model.Instance.Save();

        Restart();
        Start();
        Assert.Equal(4 * Stars, StarsOfHouse);
        GameManager_N.Instance!.PayStars();
        Assert.Equal(4 * Stars, StarsOfHouse);
    }

    [Fact]
    public void WhoseRecordIsOlderThanTheHouseWinsStarsAgain()
    {
        Start();
        Win();
        var older = File.ReadAllBytes(PlayerData.GetFilePath());
        Win();
        Win();
        File.WriteAllBytes(PlayerData.GetFilePath(), older);
        Restart();
        Start();
        Win();
        Assert.Equal(4 * Stars, StarsOfHouse);
    }

    private static void Start()
    {
        Model.Instance.Load();
        GameManager_N.Instance!.InitUser();
    }

    private static void Win()
    {
        PlayerData.current!.starsWon += Stars;
        Model.Instance.Save();
        GameManager_N.Instance!.PayStars();
    }
}
