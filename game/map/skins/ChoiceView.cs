namespace Velvet.HomeMap;

/// <summary>Where the map is looked at while the look of a thing is chosen: it stands whole between the tasks above it and its looks below.</summary>
/// <param name="Middle">Of the view, on the ground.</param>
/// <param name="Zoom">As <see cref="MapCamera"/> counts it.</param>
/// <param name="Tasks">How many are listed: things near the upper edge of the map leave room for fewer.</param>
public readonly record struct ChoiceView(Vector2 Middle, float Zoom, int Tasks)
{
    /// <summary>From the upper edge of the screen to the end of the longest list, and from the lower one to that of the looks.</summary>
    private const float Above = 704, Below = 618;

    /// <summary>Between the thing and what is over and under it.</summary>
    private const float Air = 14;

    public static ChoiceView Of(MapPlace thing)
    {
        var view = Of(thing, RoomCard.MostTasks);
        return view.Covers(thing) ? Of(thing, RoomCard.MostTasks - 1) : view;
    }

    private static ChoiceView Of(MapPlace thing, int tasks)
    {
        var room = Screen.Height - TopOf(tasks) - Below - 2 * Air;
        var zoom = Math.Clamp(room / (thing.Hit.Height * MapPlaces.PixelsPerUnit), 1, MapCamera.Nearest);
        var lowered = (TopOf(tasks) - Below) / 2 / (zoom * MapPlaces.PixelsPerUnit);
        return new(thing.Foot + thing.Hit.Center + new Vector2(0, lowered), zoom, tasks);
    }

    private static float TopOf(int tasks) => Above - (RoomCard.MostTasks - tasks) * RoomCard.TaskHeight;

    /// <summary>
    /// Whether the list of tasks hides a part of the thing.
    /// The camera never looks beyond the map, so what stands near its upper edge stays high on the screen.
    /// </summary>
    private bool Covers(MapPlace thing) =>
        (MapPlaces.Height / 2 - (thing.Foot.Y + thing.Hit.Top) * MapPlaces.PixelsPerUnit) * Zoom < TopOf(Tasks);
}
