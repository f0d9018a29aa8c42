/*
 * Sets the clock to evening, prepares the map, finishes every task and copies the places of the
 * house onto one ground object. A routine then waits, prints the megabytes of textures as a bare
 * number and asks the world to quit.
 */
using System.Collections;
using Velvet.Desktop.Running;
using Velvet.HomeMap;

namespace Velvet.Desktop.Bench;

/// <summary>Shows the finished house in the evening, when it needs the most memory, without buttons, and prints the megabytes of its pictures.</summary>
internal static class MapPictures
{
    public const string Name = "map-pictures";

    private const float Settling = 3;
    private static readonly DateTime Evening = new(2026, 5, 1, 20, 0, 0);

    public static void Build()
    {
        // Stands before all the building, so that whatever reads the clock while the map is made
        // already finds evening.
        WallClock.Set(Evening);
        MapScene.Prepare();
        foreach (var task in TaskConfig.Current.items.Keys) UserModel.Current!.GetTaskInfo(task).SetStatus(HomeMap.TaskStatus.Finish, triggerEvent: true);
        SceneSetup.AddCamera(new());
        var ground = new SceneObject("Ground");
        MapScenery.AddTo(ground, MapType.House);
        // Only areas of the house count; each place is copied beneath the ground, so its foot is a
        // position relative to the ground.
        foreach (var place in AreaConfig.Current.items.Where(static area => area.MapType == nameof(MapType.House)).SelectMany(static area => MapPlaces.In(area.id)))
            Templates.Copy(MapObjectConfig.Current.GetItem(place.Id)!.SkinPath(0), ground.Transform)!.Transform.LocalPosition = place.Foot;
        _ = new SceneObject("Measure") { new Measuring() };
    }

    private sealed class Measuring : Component
    {
        protected override void OnFirstFrame() => StartRoutine(Measure());

        private static IEnumerator Measure()
        {
            // Lets three seconds of frames pass before the figure is read, since scenery can still
            // be changing after the build.
            yield return Wait.Seconds(Settling);
            Console.WriteLine($"{Texture.Megabytes:0.0}");
            World.RequestQuit();
        }
    }
}
