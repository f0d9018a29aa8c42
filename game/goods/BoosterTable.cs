namespace Velvet.GoodsCore;

/// <summary>How the boosters of a level look, and what they do in the player's words.</summary>
public sealed class BoosterTable : DataAsset
{
    private static BoosterTable? instance;

    public BoosterInfo[] data = [];

    static BoosterTable() => World.OnReset(static () => instance = null);

    public static BoosterTable? Instance => instance ??= Resources.Load<BoosterTable>("BoosterTable");

    public BoosterInfo? Find(CashItem type) => Array.Find(data, booster => booster.type == type);

    public sealed class BoosterInfo
    {
        public CashItem type;

        /// <summary>The path of its picture.</summary>
        [Names<Sprite>] public string sprite = "";

        /// <summary>The key of its explanation.</summary>
        [NamesText] public string guide = "";
    }
}
