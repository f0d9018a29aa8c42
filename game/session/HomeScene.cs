namespace Velvet.Sessions;

/// <summary>
/// The home has two faces in one scene: the dressing room, where the game starts, and the house on the hill. Whoever comes home comes to the face that was
/// left.
/// </summary>
public static class HomeScene
{
    /// <summary>From this level on the way to the map is open.</summary>
    public const int FirstLevelOfMap = 19;

    static HomeScene() => World.OnReset(static () => IsMap = false);

    /// <summary>Builds the face that is there now.</summary>
    internal static Action? BuildFace { get; set; }

    /// <summary>How many things the player can pay for in the dressing room, and the way to their list.</summary>
    internal static Func<int> PayableThings { get; set; } = static () => 0;
    internal static Action? ShowThings { get; set; }

    /// <summary>Keeps a picture of the place that the player leaves for a level.</summary>
    internal static Action? PictureOfPlace { get; set; }

    public static bool IsMap { get; private set; }

    public static void GoToMap() => Go(isMap: true);
    public static void GoToDressingRoom() => Go(isMap: false);

    /// <summary>The next way home leads into the dressing room, wherever the player was before.</summary>
    internal static void ForgetFace() => IsMap = false;

    /// <summary>Builds one face without going there.</summary>
    public static void Begin(bool isMap)
    {
        IsMap = isMap;
        BuildFace?.Invoke();
    }

    /// <summary>The player goes into a level, with or without a picture.</summary>
    internal static void Leave()
    {
        if (LoadSceneUtility.CurrentSceneName == LoadSceneUtility.HomeSceneName) Guarded.Call(PictureOfPlace);
    }

    private static void Go(bool isMap)
    {
        if (isMap == IsMap || LoadSceneUtility.IsLoading) return;
        IsMap = isMap;
        // The way to the beach begins on the map.
        if (UserModel.Current is { CurrentMap: MapType.BeachParty } user) user.CurrentMap = user.LastMap;
        GameManager_N.Instance?.GotoMapScene();
    }
}
