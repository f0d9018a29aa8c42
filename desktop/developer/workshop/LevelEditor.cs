using Velvet.BoardCore;

namespace Velvet.Desktop.Developer;

/// <summary>Opens the level editor, with others who play what is made there.</summary>
internal static class LevelEditor
{
    public static void Register() => Scenes.Register(EditorManager.SceneName, EditorScreen.Build);

    public static void Open()
    {
        EditorScreen.Leave = Workshop.Open;
        EditorManager.Players = StagePlayers.Find();
        Scenes.Load(EditorManager.SceneName);
    }
}
