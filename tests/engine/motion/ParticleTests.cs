/*
 * Checks that particle systems show the same picture for the same time, whether they are played
 * step by step or set to a time with ShowAt, and that they end, stop, restart from a pool and run
 * without allocating. NewSystem puts a layer on a fresh object, which plays by itself as the world
 * steps. Picture turns the living particles into text, so that two moments can be compared as
 * strings. A step lasts 1/60 second, and the counts in the tests follow from that.
 */
namespace Velvet.Tests;

public sealed class ParticleTests : WorldTest
{
    private static readonly ParticleLayer Stream = NewStream(inWorld: false);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheSameTimeShowsTheSamePicture(bool inWorld)
    {
        var (system, _) = NewSystem(NewStream(inWorld));
        var below = new SceneObject("Below") { new ParticleSystem { Layer = Stream } };
        system.Owner.Add(below);
        system.ShowAt(1.2f);
        var first = (Picture(system), Picture(below.Get<ParticleSystem>()!));
        // Two empty pictures would be equal as well, so this makes sure that there is something to
        // compare.
        Assert.NotEqual("", first.Item2);
        system.ShowAt(0.4f);
        Assert.NotEqual(first.Item1, Picture(system));
        system.ShowAt(1.2f);
        // A system set to a time stays there: these steps must not move it or the one below it.
        Steps(3);
        Assert.Equal(first, (Picture(system), Picture(below.Get<ParticleSystem>()!)));
    }

    [Fact]
    public void ParticlesAreBornInTheBoxThatTheSceneGivesThem()
    {
        var (system, _) = NewSystem(Stream, seed: 5);
        system.BirthBox = new(0, 500, 0);
        system.ShowAt(1.2f);
        var heights = system.Living.ToArray().Select(static particle => particle.Position.Y).ToArray();
        // The speeds, gravity and short lives of the layer carry a particle a few units at most,
        // so a spread of 100 must come from the box.
        Assert.InRange(heights.Max() - heights.Min(), 100, 1100);
    }

    [Fact]
    public void PlayingEndsInThePictureThatAJumpShows()
    {
        var (played, _) = NewSystem(Stream, seed: 5);
        Steps(45);
        // The second system is made after the steps, so it has not played at all before it jumps
        // to the same time.
        var (shown, _) = NewSystem(Stream, seed: 5);
        shown.ShowAt(played.Time);
        Assert.Equal(played.Living.Length, shown.Living.Length);
        var places = played.Living.ToArray().Select(particle => particle.Position).ToList();
        // Neither the order of the particles nor the last digits need to agree, since many small
        // steps round differently from one jump.
        foreach (var particle in shown.Living) Assert.Contains(places, place => Vector3.Distance(place, particle.Position) < 0.001f);
    }

    [Fact]
    public void AnEffectEndsOnceWithAllThatIsBelowIt()
    {
        var (system, home) = NewSystem(new() { Bursts = [[0, 3]], Duration = 0.1f, Life = [0.2f] });
        home.Add(new SceneObject("Below") { new ParticleSystem { Layer = new() { Bursts = [[0, 3]], Duration = 0.1f, Life = [0.5f] } } });
        system.Ended.Add(() => Heard.Add("end"));
        // After 28 steps (0.47 seconds) the system's own particles are gone, but those below live
        // for 0.5 seconds and hold the end back.
        Steps(28);
        Assert.Equal(("", false), (TakeHeard(), system.IsAlive));
        Steps(10);
        Assert.Equal("end", TakeHeard());
        system.Play();
        Steps(2);
        Assert.Equal(3, system.Living.Length);
    }

    [Fact]
    public void StoppedParticlesLiveToTheirEndAndNoneFollow()
    {
        var (system, _) = NewSystem(new() { Rate = 60, Loops = true, Life = [0.5f] });
        Steps(32);
        system.Stop();
        var before = system.Living.Length;
        Steps(10);
        // At 60 births a second about one particle runs out in each step, so ten steps without
        // births take away nine or more.
        Assert.InRange(system.Living.Length, 1, before - 9);
        Steps(30);
        Assert.False(system.IsAlive);
    }

    [Fact]
    public void LivingParticlesCanBeSteered()
    {
        var (system, _) = NewSystem(new() { Bursts = [[0, 4]], Life = [1], Speed = [1], InWorld = true });
        Steps(10);
        // The loop variable is a reference into the system's own storage. A copy would leave the
        // living particles unchanged.
        foreach (ref var particle in system.Living) (particle.Position, particle.Custom) = ((50, 0, 0), new(1, 2, 3, 4));
        Steps(10);
        foreach (var particle in system.Living)
        {
            // Flying on from the new place at speed 1 for ten steps covers 10/60.
            Assert.Equal(10 / 60f, Vector3.Distance(particle.Position, (50, 0, 0)), 0.001f);
            Assert.Equal((4, 1), (particle.Custom.W, particle.StartLife));
        }
    }

    [Fact]
    public void APooledEffectStartsAfreshAndATrailLeavesNoStreak()
    {
        var pool = SpawnPool.Named("GameEffect");
        // The trail has no width, so its bounds measure nothing but the way it has covered.
        var template =
            Templates.Build(() =>
                new SceneObject("Fly") { new ParticleSystem { Layer = new() { Bursts = [[0, 4]], Life = [5] } }, new TrailRenderer { StartWidth = 0 } });
        var effect = pool.Spawn(template);
        for (var i = 0; i < 10; i++)
        {
            effect.Transform.Position = (i, 0, 0);
            World.Step();
        }
        Assert.InRange(effect.Get<TrailRenderer>()!.Bounds.Size.X, 7, 10);
        SpawnPool.Despawn(effect);
        effect = pool.Spawn(template);
        Assert.Equal(0, effect.Get<ParticleSystem>()!.Living.Length);
        effect.Transform.Position = (100, 0, 0);
        World.Step();
        effect.Transform.Position = (101, 0, 0);
        World.Step();
        // The trail starts anew at 100 and is 1 long. Had it kept its old points, it would reach
        // back to 9 or less.
        Assert.Equal((4, 1), (effect.Get<ParticleSystem>()!.Living.Length, MathF.Round(effect.Get<TrailRenderer>()!.Bounds.Size.X, 3)));
    }

    [Fact]
    public void PlayingMakesNoGarbage()
    {
        NewSystem(new() { Rate = 2000, Loops = true, Life = [0.5f], Speed = [1], Drag = 1, Sway = [1, 1] });
        // Particles live for 0.5 seconds, so after 60 steps births and deaths balance and the
        // storage has reached its size before the measurement begins.
        Steps(60);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Steps(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static ParticleLayer NewStream(bool inWorld) =>
        new()
        {
            Rate = 50,
            Bursts = [[0, 10], [0.5f, 5]],
            Life = [0.3f, 0.9f],
            Speed = [1, 3],
            Gravity = 2,
            Drag = 1,
            Spin = [-90, 90],
            Sway = [0.2f, 2],
            InWorld = inWorld,
        };

    private static (ParticleSystem System, SceneObject Home) NewSystem(ParticleLayer layer, int seed = 0)
    {
        var home = new SceneObject("Effect") { new ParticleSystem { Layer = layer, Seed = seed } };
        return (home.Get<ParticleSystem>()!, home);
    }

    private static string Picture(ParticleSystem system)
    {
        var text = "";
        foreach (var particle in system.Living) text += $"{particle.Position} {particle.Angle} {particle.Size} {particle.TimeLeft}\n";
        return text;
    }
}
