namespace Velvet.Developer;

/// <summary>Where the targets of a lesson stand.</summary>
public enum UIType
{
    WorldMap,
    CarPort,
    ThreeMatch,
    Popup,
}
