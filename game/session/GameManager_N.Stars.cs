namespace Velvet.Sessions;

/// <summary>Stars are won in levels and spent in the house, whose records are two files.</summary>
public sealed partial class GameManager_N
{
    /// <summary>Brings the stars of the latest win to the house. A start does so too, for whoever left before.</summary>
    public void PayStars()
    {
        if (User is { } user && PlayerData.current is { } player && user.StarInfo.Follow(player.starsWon)) UserFile.Write(user);
    }
}
