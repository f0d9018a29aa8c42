namespace Velvet.HomeMap;

/// <summary>What a touch of a task or of a thing leads to.</summary>
public sealed partial class MapScreen
{
    /// <summary>The things of a task have come, or it is over without any.</summary>
    public const string ThingsBuiltEvent = "MapThingsBuilt";

    /// <summary>The task belongs to this map.</summary>
    public bool IsHere(string task) => TaskConfig.Current.GetItem(task) is { } item && AreaConfig.Current.GetItem(item.areaId)?.MapType == Map.ToString();

    /// <summary>Its end can be shown here: where its things stand, or on the map that it has opened.</summary>
    public bool CanShowEnd(string task) => IsHere(task) || ObjectsOf(task).Count == 0 && !MapObjectConfig.Current.IsBuiltBy(task);

    /// <summary>Where the bubble of a task points, in the world.</summary>
    public Vector3? PointOf(string task)
    {
        if (ObjectsOf(task) is [var thing, ..] && MapPlaces.Of(thing.id) is { } place)
            return thing.Transform.PointToWorld(new(place.Hit.X + place.Hit.Width / 2, place.Hit.Top, 0));
        return TaskConfig.Current.GetItem(task) is { } item && MapPlaces.In(item.areaId).Count > 0
            ? Ground.Transform.PointToWorld(MapPlaces.MiddleOf(item.areaId))
            : null;
    }

    /// <summary>A waiting task begins, one that is being built can be hurried, and the end of another is shown.</summary>
    public void Touch(UserModel user, string task)
    {
        if (!IsFree) return;
        if (user.EndedBuilds.Contains(task)) Tasks.ShowEnd(task);
        else if (user.GetTaskInfo(task).Status == TaskStatus.Active) Tasks.Begin(task);
        else if (user.GetTaskInfo(task).Status == TaskStatus.Build) PopupPanelManager.Show<TimeSpeedUpBox>(task);
    }

    /// <summary>Goes to another map behind clouds.</summary>
    public void TravelTo(MapType map)
    {
        if (map == Map || User is not { } user) return;
        user.CurrentMap = map;
        UserFile.Write(user);
        MapClouds.Travel();
    }

    /// <summary>A thing that is being built or has ended answers to a touch itself.</summary>
    private void OnThingTouched(MapEnviromentObject thing)
    {
        if (User is not { } user || thing.MapObjectItem is not { } item) return;
        var task = item.activeTasks.SelectMany(static group => group)
            .FirstOrDefault(task => user.EndedBuilds.Contains(task) || user.GetTaskInfo(task).Status == TaskStatus.Build);
        if (task is not null) Touch(user, task);
    }
}
