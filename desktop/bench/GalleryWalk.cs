using System.Collections;
using Velvet.Desktop.Gallery;

namespace Velvet.Desktop.Bench;

/// <summary>Turns every page of the gallery, opens every scene that it leads to, then prints the megabytes that the program holds and closes it.</summary>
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
            Scenes.Load(GalleryScene.Name);
            yield return Wait.Seconds(Stay);
            // The last turn leads back to the index, where the doors to the other scenes are.
            for (var i = 0; i <= GalleryPages.All.Length; i++)
            {
                Pointer.Push(new(InputKind.Key, Key: Key.Right));
                yield return Wait.Seconds(Stay);
            }
            // The game's own start is among the first, so that all it showed has to be gone at the end.
            foreach (var door in GalleryPages.Doors.AsEnumerable().Reverse())
            {
                GalleryReturn.Visit(door);
                yield return Wait.Seconds(Stay);
                yield return Wait.Until(static () => !LoadingScreenController.HidesScene);
                // The back key may belong to what the scene shows, such as a question that ends the program.
                World.First<GalleryReturn>()!.Go();
                yield return Wait.Seconds(Stay / 2);
            }
            // What the last scene leaves behind is given back once the index has come in.
            yield return Wait.Seconds(Stay);
            yield return Wait.Until(static () => !Resources.IsFreeing);
            Console.WriteLine($"{Environment.WorkingSet / 1e6:0}");
            World.RequestQuit();
        }
    }
}
