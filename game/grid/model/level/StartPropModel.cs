namespace Velvet.GridCore;

/// <summary>A booster that can be chosen before the level.</summary>
public struct StartPropModel(StartPropType type, int count)
{
    public StartPropType type = type;
    public int tmpNum = count;
    public bool locked;
    public bool isUsed;

    /// <summary>It costs nothing for a while, and comes along unasked.</summary>
    public bool isEndless;

    /// <summary>How many the player has. As long as it is locked, those that come with its unlocking are left out.</summary>
    public readonly int num => locked ? tmpNum - PropConfig.Current.GetPropInitNum(type) : tmpNum;
}
