namespace Velvet.Activities;

/// <summary>Whoever was away for three days finds a gift at home.</summary>
public static class WelcomeBackUtility
{
    private static readonly Pack Gift = new(
        "welcome-back",
        (RewardType.CurrencyStaminaInf, 3600),
        (RewardType.CurrencyCoin, 500),
        (RewardType.CurrencyGem, 50),
        (RewardType.IngameBoosterHammer, 5));

    public static bool Available() => PlayerData.current is { } player && LastVisit.IsLongAgo(player);

    /// <summary>Gives it once, and with the same save sets the day of the next one.</summary>
    public static Pack? Claim()
    {
        if (!Available()) return null;
        var player = PlayerData.current!;
        Gift.Credit(player);
        LastVisit.Note(player);
        Model.Instance.Save();
        return Gift;
    }
}
