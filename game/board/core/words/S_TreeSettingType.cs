namespace Velvet.BoardCore;

/// <summary>Which row of the tree table a stage draws from.</summary>
public enum S_TreeSettingType
{
    Basic,
    Easy,
    Normal,
    Hard,
    Last_Test,
}
