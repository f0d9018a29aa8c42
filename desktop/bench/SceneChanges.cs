using System.Collections;
using Velvet.Desktop.Gallery;

namespace Velvet.Desktop.Bench;

/// <summary>Goes from the gallery to a scene and back, five times, and prints the megabytes of pictures after the first and after the last time.</summary>
internal static class SceneChanges
{
    public const string Name = "changes";
    private const int Rounds = 5;
    private const float Stay = 0.8f;

    public static void Build() => Scenes.Keep(new SceneObject("Traveller") { new Traveller() });

    private sealed class Traveller : Component
    {
        protected override void OnFirstFrame() => StartRoutine(Travel());

        private static IEnumerator Travel()
        {
            Scenes.Load(GalleryScene.Name);
            yield return Wait.Seconds(Stay);
            var first = 0.0;
            for (var round = 1; round <= Rounds; round++)
            {
                GalleryReturn.Visit(GalleryPages.Doors.First());
                yield return Wait.Seconds(Stay);
                Pointer.Push(new(InputKind.Key, Key: Key.Escape));
                yield return Wait.Seconds(Stay);
                if (round == 1) first = Texture.Megabytes;
            }
            Console.WriteLine($"{first:0.0} {Texture.Megabytes:0.0}");
            World.RequestQuit();
        }
    }
}
