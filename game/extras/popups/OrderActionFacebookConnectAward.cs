using Velvet.Popups;

namespace Velvet.Extras;

/// <summary>Nobody is rewarded for signing in elsewhere, but saves and reports know the kind.</summary>
public sealed class OrderActionFacebookConnectAward : IOrderAction
{
    public IOrderActionType CurrOrderActionType() => IOrderActionType.FacebookConnectAward;
    public bool Execute() => false;
}
