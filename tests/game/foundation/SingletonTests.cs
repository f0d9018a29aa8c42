using System;
using System.Collections.Generic;
using JxCore;
using Velvet.Foundation;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Foundation;

public sealed class SingletonTests : GameTest
{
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

    [Fact]
    public void AManagerThatATemplateAsksForFirstLivesInTheWorld()
    {
        var template = Templates.Build(() => new SceneObject(Registering.Instance!.Owner.Name));
        Assert.Equal("Registering", template.Name);
        Assert.True(Registering.Instance!.IsOn);
    }

    [Fact]
    public void CallsComeLaterOnlyOnActiveObjects()
    {
        var heard = new List<string>();
        var caller = new SceneObject().Add<Caller>();
        caller.DelayDo(() => heard.Add("now"));
        caller.DelayDo(Wait.Seconds(0.04f), () => heard.Add("later"));
        caller.Download(bytes => heard.Add($"{bytes.Length} bytes"));
        caller.Owner.Active = false;
        caller.DelayDo(() => heard.Add("never"));
        Assert.Empty(heard);

        caller.Owner.Active = true;
        caller.DelayDo(() => heard.Add("now"));
        caller.DelayDo(Wait.Seconds(0.04f), () => heard.Add("later"));
        caller.Download(bytes => heard.Add($"{bytes.Length} bytes"));
        Steps(5);
        Assert.Equal(["0 bytes", "now", "later"], heard);
    }

    private sealed class Caller : DelayBehaviour
    {
        public void Download(Action<byte[]> callback) => StartRoutine(StartVantorWeb(new("file:///nowhere"), callback));
    }

    private sealed class Lasting : Singleton_N<Lasting>;

    private sealed class Other : Singleton_N<Other>;

    private sealed class Registering : StagehandSingleton<Registering>;
}
