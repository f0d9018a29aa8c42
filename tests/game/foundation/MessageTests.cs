/*
 * Checks how messages reach their listeners: ModelBinder passes on changes of a named property at
 * once or after a delay, and EventManager sends typed events by name or by object and name. The
 * callbacks write into heard, whose entries and order the tests compare. Delayed changes arrive
 * only as World.Step advances the time.
 */
using JxCore;

namespace Velvet.Tests.Foundation;

public sealed class MessageTests : GameTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void DelayedChangesArriveTogetherNewestFirst()
    {
        ModelBinder.BindProp("UserCash", value => heard.Add($"{value}"));
        ModelBinder.OnPropChanged("UserCash", "now");
        Assert.Equal(["now"], heard);

        // At 60 steps a second 0.1 s is six steps: five bring nothing, the sixth brings all three,
        // the last one queued first.
        foreach (var value in new[] { "a", "b", "c" }) ModelBinder.OnPropChanged("UserCash", value, 0.1f);
        Steps(5);
        Assert.Equal(["now"], heard);
        World.Step();
        Assert.Equal(["now", "c", "b", "a"], heard);
    }

    [Fact]
    public void ADelayedChangeArrivesInItsStepWhateverItsLength()
    {
        ModelBinder.BindProp("step", value => heard.Add($"{value}"));
        // Each delay ends right on a step, so a rounding error in the added step times would show
        // as a value that is one step early or late.
        for (var step = 1; step <= 200; step++) ModelBinder.OnPropChanged("step", step, step / 60f);
        for (var step = 1; step <= 200; step++)
        {
            World.Step();
            Assert.Equal($"{step}", heard[^1]);
        }
    }

    [Fact]
    public void ListenersChangedDuringADeliveryCountFromTheNextOne()
    {
        ModelBinder.PropChangedListener second = _ => heard.Add("second");
        ModelBinder.BindProp("key", _ =>
        {
            heard.Add("first");
            // Removes one binding of second per call, yet the running delivery still reaches those
            // it began with: two in the first, one in the second.
            ModelBinder.UnbindProp("key", second);
        });
        ModelBinder.BindProp("key", second);
        ModelBinder.BindProp("key", second);

        ModelBinder.OnPropChanged("key");
        ModelBinder.OnPropChanged("key");

        Assert.Equal(["first", "second", "second", "first", "second"], heard);
    }

    [Fact]
    public void NamedEventsReachOnlyHandlersOfTheSameArguments()
    {
        Action<int> handler = value => heard.Add($"{value}");
        Velvet.Foundation.EventManager.RegisterEvent("name", handler);
        Velvet.Foundation.EventManager.RegisterEvent("name", handler);
        Velvet.Foundation.EventManager.RegisterEvent(this, "name", handler);
        Velvet.Foundation.EventManager.RegisterEvent(this, "name", handler);

        Velvet.Foundation.EventManager.ExecuteEvent("name", 1);
        Velvet.Foundation.EventManager.ExecuteEvent("name", "text");
        Velvet.Foundation.EventManager.ExecuteEvent("name");
        JxCore.EventManager.ExecuteEvent("name", 2);
        Velvet.Foundation.EventManager.ExecuteEvent(this, "name", 3);

        // The repeated handler runs once for the plain name but twice for the object. The 2 went
        // through the other EventManager and is not heard here.
        Assert.Equal(["1", "3", "3"], heard);
        // A name that has an int handler refuses handlers with other arguments until that handler
        // is unregistered.
        Assert.Throws<ArgumentException>(() => Velvet.Foundation.EventManager.RegisterEvent("name", () => { }));
        Velvet.Foundation.EventManager.UnregisterEvent("name", handler);
        Velvet.Foundation.EventManager.RegisterEvent("name", () => heard.Add("free again"));
        Velvet.Foundation.EventManager.ExecuteEvent("name");
        Assert.Equal("free again", heard[^1]);
    }

    [Fact]
    public void AHandlerOfABaseTypeHearsOnlyThatType()
    {
        Velvet.Foundation.EventManager.RegisterEvent("any", (object value) => heard.Add($"{value}"));
        Velvet.Foundation.EventManager.ExecuteEvent("any", "text");
        // The type argument counts, not the value: the call above is inferred as string and misses
        // the object handler.
        Velvet.Foundation.EventManager.ExecuteEvent<object>("any", "object");
        Assert.Equal(["object"], heard);
    }
}
