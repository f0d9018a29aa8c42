using System.Runtime.CompilerServices;
using Popup;
using Velvet.Popups;
using Velvet.Shop;

namespace Velvet.Activities;

/// <summary>Who was away for three days finds a gift at home.</summary>
public static class WelcomeBackUtility
{
    private const int DaysAway = 3;

    private static readonly Pack Gift = new("welcome-back",
        (RewardType.CurrencyStaminaInf, 3600), (RewardType.CurrencyCoin, 500), (RewardType.CurrencyGem, 50), (RewardType.IngameBoosterHammer, 5));

    [ModuleInitializer]
    internal static void Register() => HomeEvent.Add(new HomeEvent(PopupType.PopupReward)
    {
        IsRunning = static _ => Available(),
        Greeting = new(20, static _ => Available()) { Show = Show },
    });

    public static bool Available() =>
        PlayerData.current is { next3DaysGiftTime: { Length: > 0 } due } && DateTimeUtility.Get(due) <= DateTimeUtility.GetNow();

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

    private static void Show()
    {
        if (Claim() is not { } gift || PopupSystem.GetOpenBuilder().SetType(PopupType.PopupReward).Open<PopupReward>() is not { } popup) return;
        popup.SetTitle(Texts.Of("welcome.title"));
        foreach (var (type, count) in gift.Rewards) popup.Add(type, count);
        popup.Align(10, 14);
    }
}
