using Velvet.Assets;
using Velvet.HomeMap;

namespace Velvet.Developer;

/// <summary>Looks for the pictures and the talks that tables of the map name. Names count with their large and small letters.</summary>
public static class ConfigUnitTesting
{
    /// <summary>Stands in place of the tasks before one that is not ready for players: such a task is not looked at.</summary>
    private const string Pending = "PendingEditing";

    public static void Test()
    {
        SkinConfigTest();
        TaskConfigTest();
    }

    public static void SkinConfigTest()
    {
        foreach (var skin in SkinConfig.Current.GetItemKeys().SelectMany(SkinConfig.Current.GetItems))
            if (AssetUtility.CreateSkinImage(skin.icon) is null) JxDebug.LogError("[SkinConfig] SkinIconPathError: " + skin.icon);
    }

    public static void TaskConfigTest()
    {
        foreach (var task in TaskConfig.Current.items.Values.Where(static task => task.activeTaskArr is not [Pending]))
        {
            if (AssetUtility.CreateTaskIcon(task.icon) is null) JxDebug.LogError("[TaskConfig] TaskIconPathError: " + task.icon);
            foreach (var scene in new[] { task.sBuildCutsceneId, task.eBuildCutsceneId })
                if (scene.Length > 0 && CloseupConfig.Current.GetItem(scene) is null) JxDebug.LogError("[TaskConfig] CutscenePathError: " + scene);
        }
    }
}
