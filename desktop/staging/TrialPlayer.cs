namespace Velvet.Desktop.Staging;

/// <summary>Somebody who owns a little of everything, for pages that show it. Nothing of it is saved.</summary>
internal static class TrialPlayer
{
    public static PlayerData Begin()
    {
        PlayerData.current = new() { cointCount = 1250, gemCount = 48, mainLevel = 13, stamina = { count = PlayerData.MaxStaminaCount } };
        PlayerData.current.match3Data.Repair();
        return PlayerData.current;
    }
}
