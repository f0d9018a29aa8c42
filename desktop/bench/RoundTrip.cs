using System.Collections;
using System.Diagnostics;
using Velvet.Sessions;

namespace Velvet.Desktop.Bench;

/// <summary>
/// Goes from home into a level of each board and back, and to the other home and back. Prints the most seconds that each of these four ways took,
/// from the touch until the curtain is open, the milliseconds of work in the longest frame, and behind a bar where that was and what ran in it.
/// Lines before it tell of each long one.
/// </summary>
internal static class RoundTrip
{
    public const string Name = "round-trip";

    /// <summary>Seconds after which the curtain of the start is open.</summary>
    private const float Stay = 2;

    /// <summary>Seconds of work after which a frame is told of.</summary>
    private const double Long = 0.025;

    public static void Build()
    {
        Scenes.Keep(new SceneObject("Traveller") { new Traveller() });
        Scenes.Load(Scenes.Names.First());
    }

    private sealed class Traveller : Component
    {
        private readonly Arrivals arrivals = new();
        private ThreadWork before;
        private double pictures, longest;
        private string longestFrame = "";

        protected override void OnFirstFrame() => StartRoutine(Travel());

        /// <summary>Only what this thread does counts: on a busy machine, and without a graphics card, it waits for others.</summary>
        protected override void OnFrame()
        {
            var frame = ThreadWork.Now - before;
            arrivals.Look();
            if (frame.Seconds > Math.Min(Long, longest)) Note(frame);
            pictures = Texture.Megabytes;
            before = ThreadWork.Now;
        }

        private void Note(ThreadWork frame)
        {
            var words = FormattableString.Invariant(
                $"{Scenes.Active.Name}, step {Clock.Step}: {frame}, {Math.Max(0, Texture.Megabytes - pictures):0.0} MB of pictures; came: {arrivals.Latest}");
            if (frame.Seconds > Long) Console.WriteLine(words);
            if (frame.Seconds > longest) (longest, longestFrame) = (frame.Seconds, words);
        }

        private IEnumerator Travel()
        {
            yield return Wait.Until(static () => Scenes.Active.Name == LoadSceneUtility.DressupScene);
            yield return Wait.Seconds(Stay);
            (longest, longestFrame) = (0, "");
            var ways = new double[4];
            foreach (var board in Enum.GetValues<LevelBoard>())
            {
                PlayerData.current!.match3Data.level = LevelRoad.LevelsOf(board)[0];
                yield return Go(static () => LoadSceneUtility.LoadScene(LoadSceneUtility.Match3SceneName), ways, 0);
                yield return Go(static () => LoadSceneUtility.LoadScene(LoadSceneUtility.DressupScene), ways, 1);
            }
            yield return Go(HomeScene.GoToMap, ways, 2);
            yield return Go(HomeScene.GoToDressingRoom, ways, 3);
            Console.WriteLine(FormattableString.Invariant($"{string.Join(' ', ways.Select(static seconds => $"{seconds:0.00}"))} {longest * 1000:0} | {longestFrame}"));
            World.RequestQuit();
        }

        private static IEnumerator Go(Action begin, double[] ways, int way)
        {
            var watch = Stopwatch.StartNew();
            begin();
            yield return Wait.Until(static () => !LoadSceneUtility.IsLoading);
            ways[way] = Math.Max(ways[way], watch.Elapsed.TotalSeconds);
        }
    }
}
