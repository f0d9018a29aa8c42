using System.Collections;
using System.Diagnostics;
using Velvet.App;

namespace Velvet.Desktop.Bench;

/// <summary>
/// Goes from home into levels of both boards and back. Prints the most seconds that each way took, from the touch until the curtain is open,
/// and the milliseconds of the longest frame.
/// </summary>
internal static class RoundTrip
{
    public const string Name = "round-trip";

    /// <summary>So many seconds later the curtain of the start is open.</summary>
    private const float Stay = 2;

    private static readonly int[] Levels = [1, 17, 5, 30];

    public static void Build()
    {
        Scenes.Keep(new SceneObject("Traveller") { new Traveller() });
        Scenes.Load(Scenes.Names.First());
    }

    private sealed class Traveller : Component
    {
        private long lastFrame;
        private double longest;

        protected override void OnFirstFrame() => StartRoutine(Travel());

        protected override void OnFrame()
        {
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(lastFrame).TotalMilliseconds);
            lastFrame = Stopwatch.GetTimestamp();
        }

        private IEnumerator Travel()
        {
            yield return Wait.Until(static () => Scenes.Active.Name == LoadSceneUtility.DressupScene);
            yield return Wait.Seconds(Stay);
            var (there, back) = (0.0, 0.0);
            longest = 0;
            foreach (var level in Levels)
            {
                PlayerData.current!.match3Data.level = level;
                var watch = Stopwatch.StartNew();
                yield return Go(LoadSceneUtility.Match3SceneName);
                there = Math.Max(there, watch.Elapsed.TotalSeconds);
                watch.Restart();
                yield return Go(LoadSceneUtility.DressupScene);
                back = Math.Max(back, watch.Elapsed.TotalSeconds);
            }
            Console.WriteLine(FormattableString.Invariant($"{there:0.00} {back:0.00} {longest:0}"));
            World.RequestQuit();
        }

        private static Wait Go(string scene)
        {
            var isOpen = false;
            LoadSceneUtility.LoadScene(scene, postLoadAction: () => isOpen = true);
            return Wait.Until(() => isOpen);
        }
    }
}
