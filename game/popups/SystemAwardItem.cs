namespace Velvet.Popups;

/// <summary>One reward of the home map: what it is and how much of it.</summary>
public sealed class SystemAwardItem(SysteItemType type, object subType, int num)
{
    public SysteItemType type = type;

    /// <summary>The kind of booster, the key of a skin, or 0.</summary>
    public object subType = subType;

    /// <summary>A count, or seconds of unlimited lives.</summary>
    public int num = num;
}
