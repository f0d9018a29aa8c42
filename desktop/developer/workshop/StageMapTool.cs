using Velvet.BoardCore;
using Velvet.Developer;

namespace Velvet.Desktop.Developer;

/// <summary>Opens the stage map on one of its two screens, and a level with its ways of falling.</summary>
internal static class StageMapTool
{
    /// <summary>A level in which pieces fall to several sides.</summary>
    private const int LevelOfWays = 155;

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

    /// <summary>A level with arrows that run along its ways of falling.</summary>
    public static void ShowWays() => Rehearsal.Begin(LevelOfWays, static () =>
    {
        BoardStage.BuildScene(LevelOfWays);
        _ = new SceneObject("Ways") { new GravityShow() };
    }, Workshop.Open);
}
