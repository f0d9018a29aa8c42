namespace Velvet.Activities;

/// <summary>Who was away for three days finds a gift at home.</summary>
public static class WelcomeBackUtility
{
    private const int DaysAway = 3;

    private static readonly Pack Gift = new(
        "welcome-back",
        (RewardType.CurrencyStaminaInf, 3600),
        (RewardType.CurrencyCoin, 500),
        (RewardType.CurrencyGem, 50),
        (RewardType.IngameBoosterHammer, 5));

    public static bool Available() =>
        PlayerData.current is { next3DaysGiftTime.Length: > 0 } player && NotedMoment.Until(ref player.next3DaysGiftTime, DateTimeUtility.GetNow(), DaysAway * 86400) <= 0;

    /// <summary>Gives it once, and with the same save sets the day of the next one.</summary>
    public static Pack? Claim()
    {
        if (!Available()) return null;
        var player = PlayerData.current!;
        Gift.Credit(player);
        player.next3DaysGiftTime = DateTimeUtility.ToText(DateTimeUtility.GetNow().AddDays(DaysAway));
        Model.Instance.Save();
        return Gift;
    }
}
