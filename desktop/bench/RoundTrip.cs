using System;
using System.Collections;
using System.Diagnostics;
using System.Linq;
using Velvet.App;
using VelvetEngine;

namespace Velvet.Desktop.Bench;

/// <summary>Goes from home into a level and back, and prints the seconds of both ways, from the touch until the curtain is open.</summary>
internal static class RoundTrip
{
    public const string Name = "round-trip";

    public static void Build()
    {
        Scenes.Keep(new SceneObject("Traveller") { new Traveller() });
        Scenes.Load(Scenes.Names.First());
    }

    private sealed class Traveller : Component
    {
        protected override void OnFirstFrame() => StartRoutine(Travel());

        private static IEnumerator Travel()
        {
            yield return Wait.Until(static () => HasArrived(LoadSceneUtility.DressupScene));
            var watch = Stopwatch.StartNew();
            LoadSceneUtility.LoadScene(LoadSceneUtility.Match3SceneName);
            yield return Wait.Until(static () => HasArrived(LoadSceneUtility.Match3SceneName));
            var there = watch.Elapsed.TotalSeconds;
            watch.Restart();
            LoadSceneUtility.LoadScene(LoadSceneUtility.DressupScene);
            yield return Wait.Until(static () => HasArrived(LoadSceneUtility.DressupScene));
            Console.WriteLine(FormattableString.Invariant($"{there:0.00} {watch.Elapsed.TotalSeconds:0.00}"));
            World.RequestQuit();
        }

        private static bool HasArrived(string scene) => Scenes.Active.Name == scene && !LoadingScreenController.HidesScene;
    }
}
