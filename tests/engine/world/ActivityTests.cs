/*
 * Runs a seeded random stress of the scene graph, in which callbacks themselves change the scene
 * while it is telling others. Meddler keeps its own record of what it was told, and the test
 * compares that after each step with a state worked out afresh from flags and parents. A callback
 * out of order throws, and the exception reaches the test through the log.
 */
namespace Velvet.Tests;

/// <summary>Whatever callbacks switch, move, copy or destroy: each component is told exactly once for every real change.</summary>
public sealed class ActivityTests : WorldTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EveryChangeIsToldOnce(int seed)
    {
        World.Begin(seed);
        var faults = new List<string>();
        Log.Written += Note;
        // The list is static and outlives a run, so components of the previous seed would
        // otherwise be checked and meddled with here.
        Meddler.All.Clear();
        for (var i = 0; i < 30; i++) new SceneObject($"{i}").Add<Meddler>();
        for (var i = 0; i < 600; i++)
        {
            Meddler.Meddle();
            World.Step();
            Assert.All(Meddler.All, static one => Assert.Equal(one.ShouldBeOn, one.WasToldOn));
        }
        World.Quit();
        Log.Written -= Note;

        Assert.Empty(faults);
        // After quitting, created and destroyed must match: 1 and 1, or 0 and 0 for a component
        // that was never activated.
        Assert.DoesNotContain(Meddler.All, static one => one.WasToldOn || one.Created != one.Destroyed);

        void Note(string text, string stack, LogKind kind)
        {
            if (kind == LogKind.Exception) faults.Add(text);
        }
    }

    private sealed class Meddler : Component
    {
        public static readonly List<Meddler> All = [];

        public Meddler() => All.Add(this);

        internal bool WasToldOn { get; private set; }
        internal int Created { get; private set; }
        internal int Destroyed { get; private set; }
        /// <summary>
        /// Worked out from the present state alone, so it can expose a missed or doubled callback.
        /// The walk begins at the component's own object.
        /// </summary>
        internal bool ShouldBeOn => Created > 0 && !Gone && Enabled && Above(Transform).All(static at => at.Owner.Active);

        protected internal override void OnCreate() => Tell(Created++ == 0);
        /// <summary>
        /// The assignment runs only if the component was off, so a second call in a row yields
        /// false and Tell throws.
        /// </summary>
        protected internal override void OnEnabled() => Tell(!WasToldOn && (WasToldOn = true));
        protected internal override void OnFirstFrame() => Tell(WasToldOn);
        protected internal override void OnFrame() => Tell(WasToldOn);
        protected internal override void OnDisabled() => Tell(WasToldOn && !(WasToldOn = false));
        /// <summary>
        /// Being destroyed while still on is an error: the disabling has to be told first.
        /// </summary>
        protected internal override void OnDestroyed() => Tell(!WasToldOn && Destroyed++ == 0);

        public static void Meddle()
        {
            // The list also holds destroyed components, so calls on the dead are part of the test.
            var (one, other) = (All[RandomSource.Range(0, All.Count)], All[RandomSource.Range(0, All.Count)]);
            switch (RandomSource.Range(0, 40))
            {
                case < 10: one.Owner.Active = !one.Owner.Active; break;
                case < 15: one.Enabled = !one.Enabled; break;
                // Skipped when the new parent lies within the moved object, as that would close a
                // circle.
                case < 25: if (!other.Transform.IsWithin(one.Transform)) one.Transform.SetParent(other.Transform); break;
                case < 33: one.Transform.SetParent(null); break;
                case < 36: if (one != null && All.Count < 300) Templates.Copy(one.Owner); break;
                case 36: World.Destroy(one.Owner); break;
                case 37: World.DestroyNow(one.Owner); break;
                case 38: World.Destroy(one); break;
                default: if (All.Count < 300) one.Owner.Add<Meddler>(); break;
            }
        }

        private static void Tell(bool inOrder)
        {
            if (!inOrder) throw new InvalidOperationException("told out of order");
            // The caller's record is already updated when this runs, so nested meddling meets a
            // consistent one. One chance in twelve keeps the nesting short.
            if (RandomSource.Range(0, 12) == 0) Meddle();
        }

        private static IEnumerable<Transform> Above(Transform from)
        {
            for (var at = from; at is not null; at = at.Parent) yield return at;
        }
    }
}
