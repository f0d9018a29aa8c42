/*
 * Registers the membership's home event as the module loads: it runs from level 2, and its
 * greeting applies the member's gift when one is ready. Both steps of the greeting need
 * SeniorMemberManager.Instance to exist when they run.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;

namespace Velvet.Shop;

/// <summary>Leads from home to the membership, also those who are members.</summary>
internal static class SubscriptionButton
{
    private const int FirstLevel = 2;

    [ModuleInitializer]
    internal static void Register() => HomeEvent.Add(new HomeEvent(PopupType.PopupSubscription)
    {
        IsRunning = static player => player.match3Data.level >= FirstLevel,
        Greeting = new(10, static _ => SeniorMemberManager.Instance!.isGiftReady()) { Show = static () => SeniorMemberManager.Instance!.ApplySeniorMemberGift(force: false) },
        Button = new("Membership", IsLeft: false, Place: 5, Rank: 12, "icons/crown") { NameKey = "shop.premium" },
    });
}
