using JxCore;
using Velvet.Foundation;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Foundation;

public sealed class SingletonTests
{
    public SingletonTests() => World.Begin();

    [Fact]
    public void ALastingManagerIsMadeOnceAndNeverAgainAfterItsEnd()
    {
        var first = Lasting.Instance;
        Assert.Equal("(singleton) Velvet.Tests.Foundation.SingletonTests+Lasting", first!.Owner.Name);
        Assert.Same(first, Lasting.Instance);

        World.Destroy(first.Owner);
        World.Step();

        Assert.Null(Lasting.Instance);
        Assert.NotNull(Other.Instance);
    }

    [Fact]
    public void ASecondRegisteringManagerRemovesItself()
    {
        var first = new SceneObject("first").Add<Registering>();
        var second = new SceneObject("second").Add<Registering>();
        World.Step();
        Assert.Same(first, Registering.Instance);
        Assert.True(second == null);

        World.Destroy(first.Owner);
        Assert.Equal("Registering", Registering.Instance!.Owner.Name);
    }

    private sealed class Lasting : Singleton_N<Lasting>;

    private sealed class Other : Singleton_N<Other>;

    private sealed class Registering : StagehandSingleton<Registering>;
}
