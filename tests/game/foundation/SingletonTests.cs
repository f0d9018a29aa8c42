/*
 * Checks the life of two kinds of manager and of delayed calls. Singleton_N makes its object on
 * first use and gives null once that object has ended, while StagehandSingleton takes a placed
 * component or makes one, and makes another after the first has gone. Both are reached through a
 * static Instance, so the order of asking, creating and destroying is what matters. The small
 * private classes at the end are the subjects.
 */
using JxCore;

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
        // The pattern tests the reference itself and ignores an overloaded ==, so Instance must
        // give a real null, even before the step that completes the destruction.
        Assert.True(Lasting.Instance is null);
        World.Step();

        Assert.True(Lasting.Instance is null);
        // The end of one manager does not block another type.
        Assert.NotNull(Other.Instance);
    }

    [Fact]
    public void AManagerThatIsEndingIsNotReplacedWhenItIsAskedForFirst()
    {
        // The manager is already ending when Instance is read for the first time, so no earlier
        // call could have remembered it.
        World.Destroy(new SceneObject("placed") { new Lasting() });
        Assert.True(Lasting.Instance is null);
        World.Step();
        Assert.True(Lasting.Instance is null);
        Assert.Equal(0, World.Count<Lasting>());
    }

    [Fact]
    public void NoManagerIsMadeWhileTheProgramEnds()
    {
        // Quit destroys the component, whose OnDestroyed asks for a manager in the middle of the
        // shutdown.
        var last = new SceneObject().Add<Leaving>();
        World.Quit();
        Assert.True(last.SawNone);
    }

    [Fact]
    public void AManagerOfASceneStaysAlsoWhenItWasAskedForBeforeItsCreation()
    {
        Scenes.Register("asking", static () =>
        {
            // Created first, so that Instance is read before the placed manager exists.
            _ = new SceneObject("asks first") { new Asking() };
            _ = new SceneObject("manager") { new Registering { Authored = 7 } };
        });
        Scenes.Register("next", static () => { });
        Scenes.Load("asking");
        Steps(2);
        Scenes.Load("next");
        Steps(2);
        // A manager made on demand would have 0 here; 7 proves that the placed one won and
        // outlived its scene.
        Assert.Equal(7, Registering.Instance!.Authored);
    }

    [Fact]
    public void ASecondRegisteringManagerRemovesItself()
    {
        var first = new SceneObject("first").Add<Registering>();
        var second = new SceneObject("second").Add<Registering>();
        World.Step();
        Assert.Same(first, Registering.Instance);
        // The variable still holds a reference, so this relies on an == that treats destroyed
        // components as null.
        Assert.True(second == null);

        World.Destroy(first.Owner);
        // The name shows a newly made object, as the destroyed one was called first.
        Assert.Equal("Registering", Registering.Instance!.Owner.Name);
    }

    [Fact]
    public void AManagerThatATemplateAsksForFirstLivesInTheWorld()
    {
        // Instance is read while a template is being built, yet the manager must not become part
        // of it and stay switched off.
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
        // Switching off drops the three waiting calls for good; they do not resume when the object
        // is active again.
        caller.Owner.Active = false;
        caller.DelayDo(() => heard.Add("never"));
        Assert.Empty(heard);

        caller.Owner.Active = true;
        caller.DelayDo(() => heard.Add("now"));
        caller.DelayDo(Wait.Seconds(0.04f), () => heard.Add("later"));
        caller.Download(bytes => heard.Add($"{bytes.Length} bytes"));
        Steps(5);
        // The missing file answers with an empty array, not null, and comes before the calls
        // started earlier. The 0.04 s end within the five steps.
        Assert.Equal(["0 bytes", "now", "later"], heard);
    }

    private sealed class Caller : DelayBehaviour
    {
        public void Download(Action<byte[]> callback) => StartRoutine(StartVantorWeb(new("file:///nowhere"), callback));
    }

    private sealed class Lasting : Singleton_N<Lasting>;

    private sealed class Other : Singleton_N<Other>;

    private sealed class Leaving : Component
    {
        public bool SawNone { get; private set; }
        protected override void OnDestroyed() => SawNone = Lasting.Instance is null;
    }

    private sealed class Asking : Component
    {
        protected override void OnCreate() => _ = Registering.Instance;
    }

    private sealed class Registering : StagehandSingleton<Registering>
    {
        public int Authored;
    }
}
