namespace Velvet.App;

/// <summary>Stars are won in levels and spent in the house, whose records are two files.</summary>
public sealed partial class GameManager_N
{
    /// <summary>Gives the player the stars that the latest win owes. A start does so too, for whoever left before.</summary>
    public void PayStars()
    {
        if (User is not { } user || PlayerData.current is not { owedStars: > 0 } player) return;
        // Should the game end between the two files, the first one knows that this win has been paid.
        user.StarInfo.AddStarsOfWin(player.starWins, player.owedStars);
        if (!UserFile.Write(user)) return;
        player.owedStars = 0;
        Model.Instance.Save();
    }
}
