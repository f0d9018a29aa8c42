namespace Velvet.HomeMap;

/// <summary>How far a room has come.</summary>
public enum RoomState
{
    /// <summary>As it was left forty years ago.</summary>
    Old,

    /// <summary>Something has been paid for, and somebody is building.</summary>
    Site,
    New,
}

/// <summary>What the player's tasks have made of the rooms.</summary>
public static class RoomStates
{
    public static RoomState Of(string areaId)
    {
        if (UserModel.Current is not { } user || AreaConfig.Current.GetItem(areaId) is not { } area) return RoomState.Old;
        // A room is new when the player has seen the last thing come. A task that builds nothing has none.
        if (area.finishTasks.TrueForAll(task =>
            user.GetTaskInfo(task).Status == TaskStatus.Finish && !(user.EndedBuilds.Contains(task) && MapObjectConfig.Current.IsBuiltBy(task)))) return RoomState.New;
        return TaskConfig.Current.items.Values.Any(task => task.areaId == areaId && user.GetTaskInfo(task.id).Status == TaskStatus.Finish)
            ? RoomState.Site
            : RoomState.Old;
    }
}
