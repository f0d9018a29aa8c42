using Velvet.BoardCore;

namespace Velvet.Desktop.Developer;

/// <summary>Opens the stage map, on one of its two screens.</summary>
internal static class StageMapTool
{
    private static GAMESTATE first = GAMESTATE.WorldMap;

    public static void Register() => Scenes.Register(StageMap.SceneName, static () =>
    {
        StageMap.Build(first);
        first = GAMESTATE.WorldMap;
    });

    public static void Open()
    {
        StageMap.Leave = Workshop.Open;
        Scenes.Load(StageMap.SceneName);
    }

    public static void OpenCarPort()
    {
        first = GAMESTATE.CarPort;
        Open();
    }
}
