namespace Velvet.HomeMap;

/// <summary>Why a look is to be chosen.</summary>
public enum SkinCustomizePanelEntry
{
    None = -1,

    /// <summary>The thing has just been built.</summary>
    Task,
    Edit,
    LongPress,
}
