namespace Velvet.HomeMap;

/// <summary>What can begin a lesson of the map, or show that one is not needed any more.</summary>
public enum TutorialManagerTiggerEventType
{
    None,
    ZelEnvControllerInitFinish,
    UIViewShowDone,
    TutorialFinishd,
    CutsceneFinished,
    TutorialStart,
    ZelEvnControllerUpdated,
    UIViewShowStart,
    MapChangeFinished,
}
