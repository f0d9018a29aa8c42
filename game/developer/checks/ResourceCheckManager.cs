using System.Collections;
using System.Runtime.CompilerServices;
using JxCore;
using Velvet.GridCore;
using Velvet.Sessions;

namespace Velvet.Developer;

/// <summary>
/// Names pictures that a level holds although they belong to the map: its things ("map-attic") and those who live there ("skeletons/Map/People").
/// "0|attic" asks only for those with "attic" in their names.
/// It can walk through all levels for that, from map to map.
/// </summary>
public sealed class ResourceCheckManager : Singleton_N<ResourceCheckManager>
{
    /// <summary>Seconds in which a scene has loaded what it needs, and between two scenes.</summary>
    private const float Settling = 3, Pause = 1;

    /// <summary>All pages of the map's pictures have this in their names.</summary>
    private string textureName = "0|map";
    private Routine? walk;

    private bool ShouldInMap => textureName.Split('|')[0] == "0";

    [ModuleInitializer]
    internal static void Register() => LevelController.Begun += static () =>
    {
        if (GameManager_N.IsCheat) Instance?.CheckTextureInMemory();
    };

    public void Init(string texName)
    {
        StopRoutine(walk);
        textureName = texName;
    }

    /// <summary>Ends the walk and looks at once.</summary>
    public void Reset()
    {
        StopRoutine(walk);
        DelayCheckTextureInMemory();
    }

    /// <summary>Looks in some seconds.</summary>
    public void CheckTextureInMemory() => CallLater(DelayCheckTextureInMemory, Settling);

    public void DelayCheckTextureInMemory()
    {
        if (textureName.Length == 0 || !ShouldInMap || GameManager_N.Instance?.isLevelScene() != true) return;
        foreach (var texture in Texture.All.Where(texture => texture.Name.Contains(textureName.Split('|')[^1], StringComparison.OrdinalIgnoreCase)))
            JxDebug.LogError($"{texture.Name} should not in Level.........");
    }

    /// <summary>Enters each open level from one on, and sees the map between them.</summary>
    public void RunRobot(int beginLevel)
    {
        StopRoutine(walk);
        if (textureName.Length > 0) walk = StartRoutine(Walk(beginLevel));
    }

    private IEnumerator Walk(int beginLevel)
    {
        foreach (var level in LevelRoad.LevelsOf(LevelBoard.Grid).ToArray().Where(level => level >= beginLevel && level <= LevelSetConfig.Current.MaxOpenedLevel))
        {
            // Of the two faces of home it has to be the map.
            if (HomeScene.IsMap) GameManager_N.Instance!.GotoMapScene();
            else HomeScene.GoToMap();
            yield return Arrived(false);
            GameManager_N.Instance!.GotoLevelScene(level, false);
            yield return Arrived(true);
            DelayCheckTextureInMemory();
            yield return Wait.Seconds(Pause);
        }
    }

    private IEnumerator Arrived(bool inLevel)
    {
        yield return Wait.Until(() => GameManager_N.Instance?.isLevelScene() == inLevel && !LoadingScreenController.HidesScene);
        yield return Wait.Seconds(Settling);
    }
}
