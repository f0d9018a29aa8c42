using System.Collections;
using System.Linq;
using VelvetEngine;

namespace Velvet.Desktop.Bench;

/// <summary>Shows every scene of the gallery for a moment, then closes the program.</summary>
internal static class GalleryWalk
{
    public const string Name = "walk";
    private const float Stay = 0.8f;

    public static void Build() => Scenes.Keep(new SceneObject("Walker") { new Walker() });

    private sealed class Walker : Component
    {
        protected override void OnFirstFrame() => StartRoutine(Walk());

        private static IEnumerator Walk()
        {
            foreach (var scene in Scenes.Names.Where(static name => name != Name).ToArray())
            {
                Scenes.Load(scene);
                yield return Wait.Seconds(Stay);
            }
            World.RequestQuit();
        }
    }
}
