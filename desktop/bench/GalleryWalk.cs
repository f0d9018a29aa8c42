using System.Collections;
using Velvet.Desktop.Gallery;
using VelvetEngine;

namespace Velvet.Desktop.Bench;

/// <summary>Turns every page of the gallery, opens every scene that it leads to, then closes the program.</summary>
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
            foreach (var _ in GalleryPages.All)
            {
                Pointer.Push(new(InputKind.Key, Key: Key.Right));
                yield return Wait.Seconds(Stay);
            }
            foreach (var door in GalleryPages.Doors)
            {
                Scenes.Load(door.Scene);
                yield return Wait.Seconds(Stay);
            }
            { var i = System.GC.GetGCMemoryInfo(); System.Console.WriteLine($"heap {i.HeapSizeBytes / 1e6:0} committed {i.TotalCommittedBytes / 1e6:0} gen2 {System.GC.CollectionCount(2)} ws {System.Environment.WorkingSet / 1e6:0} allocated {System.GC.GetTotalAllocatedBytes() / 1e6:0}"); System.GC.Collect(); System.GC.WaitForPendingFinalizers(); System.GC.Collect(2, System.GCCollectionMode.Aggressive); System.Console.WriteLine($"after {System.GC.GetTotalMemory(false) / 1e6:0} ws {System.Environment.WorkingSet / 1e6:0}"); }
            Resources.FreeUnused();
            yield return Wait.Seconds(0.5f);
            System.Console.WriteLine($"freed ws {System.Environment.WorkingSet / 1e6:0}");
            World.RequestQuit();
        }
    }
}
