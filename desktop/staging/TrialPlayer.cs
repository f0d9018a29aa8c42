using Velvet.Home;
using Velvet.Sessions;

namespace Velvet.Desktop.Staging;

/// <summary>Somebody who owns a little of everything, for pages that show it. Nothing of it is saved.</summary>
internal static class TrialPlayer
{
    public static PlayerData Begin()
    {
        Homecoming.Begin();
        PlayerData.current = new() { cointCount = 1250, gemCount = 48, mainLevel = 13, stamina = { count = PlayerData.MaxStaminaCount } };
        PlayerData.current.match3Data.Repair();
        UserModel.Current?.IsTrial = true;
        // The store opens in the next step, before anybody asks for a price.
        _ = Velvet.Shop.IAPManager.Instance;
        return PlayerData.current;
    }

    /// <summary>All that there is in the chapter in play.</summary>
    public static void BuyChapter(PlayerDressupData record)
    {
        var chapter = record.GetChapterData()!;
        chapter.items = [.. ChapterView.LoadCurrent()!.taskView.Select(static task => new UnlockedItemData { id = task.primary.id })];
        chapter.wasClaimed = true;
    }

    /// <summary>Store and adverts take a moment to open: a page that needs them asks for them before its first popup does.</summary>
    public static void OpenServices() => _ = (Velvet.Shop.IAPManager.Instance, Velvet.Adverts.AdvertisementManager.Instance);

    /// <summary>The same player on the home map, which has a record of its own.</summary>
    public static UserModel BeginOnHill()
    {
        GameManager_N.Instance!.InitUser();
        var user = UserModel.Current!;
        user.IsTrial = true;
        return user;
    }

    /// <summary>Props for the levels of the home map, which has a record and sounds of its own.</summary>
    public static void GiveProps()
    {
        SoundManager_N.InitInstance();
        PropConfig.Current.Init();
        LevelSupplyConfig.Current.Init();
        var user = BeginOnHill();
        foreach (var (prop, count) in new[]
        {
            (PropsType.Spoon, 3),
            (PropsType.Cross, 1),
            (PropsType.ColorBomb, 2),
        }) user.SetPropBase(SysteItemType.Prop, prop, count);
    }
}
