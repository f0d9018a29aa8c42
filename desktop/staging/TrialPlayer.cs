using Velvet.App;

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

    /// <summary>Props for the levels of the home map, which has a record and sounds of its own.</summary>
    public static void GiveProps()
    {
        SoundManager_N.InitInstance();
        PropConfig.Current.Init();
        var map = GameManager_N.Instance!;
        map.InitUser();
        foreach (var (prop, count) in new[]
        {
            (PropsType.Spoon, 3),
            (PropsType.Cross, 1),
            (PropsType.ColorBomb, 2),
        }) map.User!.SetPropBase(SysteItemType.Prop, prop, count);
    }
}
