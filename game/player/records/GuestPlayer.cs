using System.IO;

namespace Velvet.Players;

/// <summary>
/// Somebody who plays for a while in place of the player, with files of their own: whatever they win, spend or save, the player is as before.
/// </summary>
public sealed class GuestPlayer
{
    private static readonly string[] Settings = ["preferences.txt", "preferences.copy.txt"];

    private readonly PlayerData? player = PlayerData.current;
    private readonly string playerFolder = Folders.PlayerData;
    private readonly string ownFolder = Directory.CreateTempSubdirectory("velvet-guest-").FullName;

    /// <summary>A guest who has come to a level. Sound and language stay as the player has set them.</summary>
    public GuestPlayer(int level)
    {
        if (player is not null) foreach (var part in Model.LivingParts) part.Rest(player);
        Folders.PlayerData = Path.Combine(ownFolder, "data");
        Directory.CreateDirectory(Folders.PlayerData);
        foreach (var file in Settings.Where(file => File.Exists(Path.Combine(playerFolder, file))))
            File.Copy(Path.Combine(playerFolder, file), Path.Combine(Folders.PlayerData, file));
        PlayerData.current = new() { cointCount = PlayerData.FirstCoins, gemCount = 100, stamina = { count = PlayerData.MaxStaminaCount } };
        (PlayerData.current.mainLevel, PlayerData.current.match3Data.level) = (level, level);
        PlayerData.current.match3Data.Repair();
    }

    /// <summary>Ends the visit: the player goes on where they were.</summary>
    public void Leave()
    {
        (PlayerData.current, Folders.PlayerData) = (player, playerFolder);
        if (player is not null) foreach (var part in Model.LivingParts) part.GoOn(player);
        Directory.Delete(ownFolder, recursive: true);
    }
}
