namespace Velvet.Players;

/// <summary>What a booster costs, when it comes, and how many a new player has.</summary>
public sealed record PropItem(int id, int type, int num, int price, int UnlockLevel, int InitNum);

/// <summary>The boosters of the home map and its levels.</summary>
public sealed class PropConfig : Singleton<PropConfig>
{
    public static PropConfig Current => Instance;

    public List<PropItem> items { get; } = [];

    public void Init()
    {
        items.Clear();
        ConfigTable.Read("PropConf", "PropConfig::Init: Config", (_, row) => items.Add(new(
            row.GetInt("id"), row.GetInt("type"), row.GetInt("num"), row.GetInt("price"), row.GetInt("unlockLv"), row.GetInt("initNum"))));
    }

    public PropItem? GetPropPayItem(int id, int type) => items.Find(item => item.id == id && item.type == type);

    /// <summary>The row of a <see cref="StartPropType"/> or <see cref="PropsType"/>.</summary>
    public PropItem? GetPropItemByEnum(object curType) => curType switch
    {
        StartPropType type => GetPropPayItem((int)type, (int)SysteItemType.StartProp),
        PropsType type => GetPropPayItem((int)type, (int)SysteItemType.Prop),
        _ => null,
    };

    /// <summary>A booster comes one level before the level of its row.</summary>
    public bool IsPropUnlock(object curType, int lv) => GetPropItemByEnum(curType) is { UnlockLevel: > 0 } item && lv + 1 >= item.UnlockLevel;

    public int GetPropInitNum(object curType) => GetPropItemByEnum(curType)?.InitNum ?? 0;
}
