using System.Globalization;

namespace Velvet.Players;

/// <summary>One reward of the home map: what it is and how much of it.</summary>
public sealed partial class SystemAwardItem(SysteItemType type, object subType, int num)
{
    public SysteItemType type = type;

    /// <summary>The kind of booster, the key of a skin, or 0.</summary>
    public object subType = subType;

    /// <summary>A count, or seconds of unlimited lives.</summary>
    public int num = num;
    public TrackGotSource trackSource;

    public SystemAwardItem(TrackGotSource trackSource, SysteItemType type, object subType, int num) : this(type, subType, num) =>
        this.trackSource = trackSource;

    /// <summary>By the id of a thing, as in "Prop-Cross".</summary>
    public SystemAwardItem(string systemId, int num) : this(0, 0, num)
    {
        UserModel.GetTypeBySystemId(systemId, out var kind, out var of);
        (type, subType) = (kind, of);
    }

    /// <summary>By a code such as "Prop-Cross-2", the last part of which is the amount.</summary>
    public SystemAwardItem(string code, TrackGotSource trackSource)
        : this(code[..code.LastIndexOf('-')], int.Parse(code[(code.LastIndexOf('-') + 1)..], CultureInfo.InvariantCulture)) => this.trackSource = trackSource;

    public SystemAwardItem(SystemAwardItem other) : this(other.trackSource, other.type, other.subType, other.num) { }

    /// <summary>The code that <see cref="SystemAwardItem(string, TrackGotSource)"/> reads.</summary>
    public string Code => $"{UserModel.GetSystemId(type, subType)}-{num}";

    /// <summary>What the dressing room calls it; none for what only the home map has.</summary>
    public RewardType? Reward => type switch
    {
        SysteItemType.Diamond => RewardType.CurrencyCoin,
        SysteItemType.Energy => RewardType.CurrencyStamina,
        SysteItemType.UnlimitEnergy => RewardType.CurrencyStaminaInf,
        _ => null,
    };

    /// <summary>A code that comes from outside; none, and a line in the log, when nobody knows what it means.</summary>
    public static SystemAwardItem? Read(string code, TrackGotSource trackSource)
    {
        if (code.Length == 0) return null;
        try
        {
            return new(code, trackSource);
        }
        catch (Exception error) when (ConfigTable.IsFaultOfRow(error))
        {
            JxDebug.LogError($"A reward that nobody knows: {code}");
            return null;
        }
    }

    public static SystemAwardItem FromJson(JxJSONObject json)
    {
        var type = (SysteItemType)json.GetInt("type");
        return new((TrackGotSource)json.GetInt("trackSource"), type, UserModel.GetSystemItemSubtype(type, json.GetString("subType", "")), json.GetInt("num"));
    }

    /// <summary>How much of a kind some rewards hold; of all its subtypes when none is named.</summary>
    public static int GetAwardNum(IEnumerable<SystemAwardItem> items, SysteItemType type, object? subType = null) =>
        items.Where(item => item.type == type && (subType is null || subType.Equals(item.subType))).Sum(static item => item.num);

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["type"] = (int)type;
        json["subType"] = $"{subType}";
        json["num"] = num;
        json["trackSource"] = (int)trackSource;
        return json;
    }

    public override string ToString() => $"[SystemAwardItem] type = {type}, subType = {subType}, num = {num}";
}
