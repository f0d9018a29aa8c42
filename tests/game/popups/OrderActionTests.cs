/*
 * Registers actions that write down when they are asked, to check that OrderActionManager goes
 * from the most urgent kind to the next until one shows something.
 */
using Velvet.Popups;

namespace Velvet.Tests.Popups;

public sealed class OrderActionTests : GameTest
{
    [Fact]
    public void TheMostUrgentThatHasSomethingToShowComes()
    {
        List<string> asked = [];
        var gift = new Greeting(asked, IOrderActionType.DailyBonus, shows: true);
        var other = new Greeting(asked, IOrderActionType.DailyBonus, shows: false);
        OrderActionManager.RegisterAction(gift);
        OrderActionManager.RegisterAction(new Greeting(asked, IOrderActionType.Purchase, shows: false));
        // The action removed here was not registered and shares its kind with the gift, which has
        // to stay.
        OrderActionManager.UnRegisterAction(other);
        Assert.True(OrderActionManager.ExecuteActions());
        Assert.Equal(["Purchase", "DailyBonus"], asked);
        OrderActionManager.RegisterAction(other);
        // The gift is no longer registered, and the other one shows nothing, so the second run
        // returns false.
        Assert.Equal((false, false), (OrderActionManager.ExecuteActions(), OrderActionManager.HasRegister(gift)));
    }

    private sealed class Greeting(List<string> asked, IOrderActionType kind, bool shows) : IOrderAction
    {
        public IOrderActionType CurrOrderActionType() => kind;

        public bool Execute()
        {
            asked.Add($"{kind}");
            return shows;
        }
    }
}
