using Velvet.Developer;

namespace Velvet.Desktop.Developer;

/// <summary>The level editor, with automatic players that try what is made there.</summary>
internal static class LevelEditor
{
    public static void Register()
    {
        Scenes.Register(EditorManager.SceneName, EditorScreen.Build);
        EditorScreen.Leave = Workshop.Open;
        EditorManager.Players = StagePlayers.Find();
    }

    public static void Open() => Scenes.Load(EditorManager.SceneName);
}
