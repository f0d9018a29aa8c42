using Dressup;
using Velvet.HomeMap;

namespace Velvet.App;

/// <summary>The home has two faces in one scene: the dressing room, where the game starts, and the house on the hill. Whoever comes home comes to the face that was left.</summary>
public static class HomeScene
{
    static HomeScene() => World.OnReset(static () => IsMap = false);

    public static bool IsMap { get; private set; }

    public static void GoToMap() => Go(isMap: true);
    public static void GoToDressingRoom() => Go(isMap: false);

    /// <summary>Shows the map on which the player is now.</summary>
    public static void TravelOnMap() => GameManager_N.Instance?.GotoMapScene();

    /// <summary>Builds one face without going there.</summary>
    public static void Begin(bool isMap)
    {
        IsMap = isMap;
        BuildScene();
    }

    internal static void BuildScene()
    {
        if (IsMap) MapScreen.BuildScene();
        else GameDressupController.BuildScene();
    }

    private static void Go(bool isMap)
    {
        if (isMap == IsMap || LoadSceneUtility.IsLoading) return;
        IsMap = isMap;
        GameManager_N.Instance?.GotoMapScene();
    }
}
