using Velvet.Popups;

namespace Velvet.Extras;

/// <summary>Nobody is rewarded any more for signing in elsewhere; saves and reports still know the kind.</summary>
public sealed class OrderActionFacebookConnectAward : IOrderAction
{
    public IOrderActionType CurrOrderActionType() => IOrderActionType.FacebookConnectAward;
    public bool Execute() => false;
}
