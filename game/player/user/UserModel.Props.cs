/*
 * Keeps a player's coins and booster counts and hands out rewards. Coins live in the record when
 * Purse finds one, otherwise in cash, so they are read through Cash. Booster counts sit in props
 * under system ids, where a missing id counts as none. GetAward lets WorthOf settle what a reward
 * comes to, then sends it on by kind; boosters go through Add and IncPropVariation to SetPropBase,
 * which stores the count and tells the views. Reset calls ResetProps for the starting stock.
 */
using JxCore;

namespace Velvet.Players;

/// <summary>Coins, boosters and rewards. A system id names a thing by its kind and its subtype, as in "Prop-Spoon".</summary>
public sealed partial class UserModel
{
    /// <summary>
    /// Second half of an id whose kind is neither a look nor a booster, as in "Star-None". Reading
    /// such an id back gives 0, whatever follows the hyphen.
    /// </summary>
    private const string NoSubtype = "None";

    /// <summary>The boosters that a type of reward can be.</summary>
    private static readonly Dictionary<SysteItemType, Type> Kinds = new()
    {
        [SysteItemType.Prop] = typeof(PropsType),
        [SysteItemType.StartProp] = typeof(StartPropType),
        [SysteItemType.AutoStartProp] = typeof(AutoStartPropType),
    };

    private readonly Dictionary<string, int> props = [];

    /// <summary>The coins of somebody else, or of who plays until the record is there.</summary>
    private int cash;

    /// <summary>Who plays has the same coins everywhere: those of the record.</summary>
    private PlayerData? Purse => CurrUser ? PlayerData.current : null;

    /// <summary>Coins or lives of the record are other ones than those that were saved.</summary>
    internal bool HasChangedRecord { get; set; }

    public int Cash => Purse?.cointCount ?? cash;

    /// <summary>The balance. Setting it replaces it: nothing counts as earned or spent.</summary>
    public int CashBase
    {
        get => Cash;
        set
        {
            // The field is set even when the record holds the coins, as the clamped value serves
            // the record and the notice too. ChangeCash leaves it alone in that case, so it can
            // lag behind Cash.
            cash = Math.Max(value, 0);
            if (Purse is { } player) (player.cointCount, HasChangedRecord) = (cash, true);
            if (CurrUser) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserCash), cash);
        }
    }

    public static string GetSystemId(SysteItemType type, object subType) => $"{type}-{SubtypeName(type, subType)}";

    public static void GetTypeBySystemId(string systemId, out SysteItemType type, out object subType)
    {
        // At most two parts, so a hyphen inside the key of a look survives: "Skin-a-b" gives
        // "Skin" and "a-b".
        var parts = systemId.Split('-', 2);
        type = Enum.Parse<SysteItemType>(parts[0]);
        subType = GetSystemItemSubtype(type, parts.ElementAtOrDefault(1) ?? "");
    }

    /// <summary>The subtype that a text names: a booster, the key of a look, or 0.</summary>
    public static object GetSystemItemSubtype(SysteItemType type, string value)
    {
        if (type == SysteItemType.Skin) return value;
        return Kinds.TryGetValue(type, out var kinds) ? Enum.Parse(kinds, value) : 0;
    }

    public void AddCash(int num, TrackGotSource trackSource) => ChangeCash(num, $"{trackSource}");

    public void ReduceCash(int num, UseCashSourceType source, string detail)
    {
        ChangeCash(-num, $"{source}");
        Sound(PlayerMoment.CoinsSpent);
    }

    /// <summary>How many of a thing there are; corrected, never less than none.</summary>
    public int GetProp(string systemId, bool correct) => correct ? Math.Max(GetPropBase(systemId), 0) : GetPropBase(systemId);
    public int GetProp(PropsType type, bool correct) => GetProp(GetSystemId(SysteItemType.Prop, type), correct);
    public int GetStartProp(StartPropType type, bool correct) => GetProp(GetSystemId(SysteItemType.StartProp, type), correct);
    public int GetPropBase(string systemId) => props.GetValueOrDefault(systemId);
    public Dictionary<string, int> PropsValue(bool correct) => props.Keys.ToDictionary(static id => id, id => GetProp(id, correct));

    /// <summary>
    /// Replaces the count without MarkChanged, so ResetProps can stock a player without reporting a
    /// change. Views are told after the count is stored, and the notice carries no number.
    /// </summary>
    public void SetPropBase(SysteItemType mainType, object subType, int num)
    {
        props[GetSystemId(mainType, subType)] = num;
        if (!CurrUser) return;
        if (mainType == SysteItemType.Prop) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserProps));
        if (mainType == SysteItemType.StartProp) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserStartProps));
    }

    public void SetPropBase(string systemId, int num)
    {
        // Taking the id apart and building it anew evens it out: "Star-x" is stored as
        // "Star-None", and an unknown kind throws before anything is stored.
        GetTypeBySystemId(systemId, out var type, out var subType);
        SetPropBase(type, subType, num);
    }

    /// <summary>
    /// The change may be negative, as the Reduce methods send it, and there is no floor. With 1
    /// left, a change of -3 stores -2, which GetProp reads as 0 when corrected.
    /// </summary>
    public void IncPropVariation(SysteItemType mainType, object subType, int num, TrackGotSource trackSource)
    {
        MarkChanged();
        SetPropBase(mainType, subType, GetPropBase(GetSystemId(mainType, subType)) + num);
    }

    public void AddProp(PropsType type, int num, TrackGotSource trackSource) => Add(SysteItemType.Prop, type, num, trackSource);
    public void AddStartProp(StartPropType type, int num, TrackGotSource trackSource) => Add(SysteItemType.StartProp, type, num, trackSource);

    public void ReduceProp(PropsType type, int num, TrackGotSource trackSource)
    {
        // The number is negated below, so -2 would add two boosters instead of taking them.
        if (num < 1)
        {
            JxDebug.LogError("Shouldn't be positive");
            return;
        }
        IncPropVariation(SysteItemType.Prop, type, -num, trackSource);
        GlobalEventObserver.InvokeUseIngameBoosterEvent(BoosterWords.Of(type)?.CashItem ?? CashItem.None);
    }

    public void ReduceStartProp(StartPropType type, int num, TrackGotSource trackSource)
    {
        if (num > 0) IncPropVariation(SysteItemType.StartProp, type, -num, trackSource);
    }

    public void GetAward(IEnumerable<SystemAwardItem> items)
    {
        foreach (var item in items) GetAward(item, item.trackSource);
    }

    /// <summary>What a reward comes to for this player: who has a look already gets its price.</summary>
    public SystemAwardItem WorthOf(SystemAwardItem award)
    {
        if (award.type is not SysteItemType.Skin) return award;
        var (id, index) = SkinItem.GetIdAndIndex((string)award.subType);
        if (!GetSkinStatus(id).IsOwnSkin(index)) return award;
        // Diamond is the kind that GetAward pays out as coins. A look that the table lacks comes
        // to 0.
        return new(award.trackSource, SysteItemType.Diamond, 0, SkinConfig.Current.GetItem((string)award.subType)?.coinCost ?? 0);
    }

    /// <summary>Gives the player a reward.</summary>
    public void GetAward(SystemAwardItem? item, TrackGotSource trackSource)
    {
        if (item is not null) item = WorthOf(item);
        // A missing item has a null type, which matches no case, so nothing is given. The casts
        // need the subtype as GetSystemItemSubtype makes it: a booster value, or text for a look.
        switch (item?.type)
        {
            case SysteItemType.StartProp: AddStartProp((StartPropType)item.subType, item.num, trackSource); break;
            case SysteItemType.Prop: AddProp((PropsType)item.subType, item.num, trackSource); break;
            case SysteItemType.Energy: EnergyStatus.AddEnergy(item.num, trackSource, playSound: true); break;
            case SysteItemType.UnlimitEnergy: GetUnlimitedEnergy(item, trackSource); break;
            case SysteItemType.Diamond: AddCash(item.num, trackSource); break;
            case SysteItemType.Star: StarInfo.AddStar(item.num, trackSource); break;
            case SysteItemType.Skin: GetSkin((string)item.subType, trackSource, newSkin: true); break;
            // With a record, the setter lowers its count of used turns: with 2 used, winning 1
            // leaves 1, and the getter still says 0.
            case SysteItemType.SpinCard: freeSpinCount += item.num; break;
        }
    }

    public void GetUnlimitedEnergy(SystemAwardItem item, TrackGotSource source)
    {
        EnergyStatus.AddUnLimitTime(item.num, source);
        EnergyStatus.UpdateUnlimitedEnergyTime(source);
    }

    private void ChangeCash(int change, string item)
    {
        if (Purse is { } player)
        {
            player.ChangeCoins(change, item);
            HasChangedRecord = true;
            return;
        }
        // Spending more than there is empties the purse: 30 coins less 50 leaves 0, not -20.
        cash = Math.Max(cash + change, 0);
        MarkChanged();
        if (CurrUser) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserCash), cash);
    }

    private static string SubtypeName(SysteItemType type, object subType)
    {
        if (type == SysteItemType.Skin) return (string)subType;
        // ToObject takes a plain number as well as a booster value, so both lead to the same key.
        return Kinds.TryGetValue(type, out var kinds) ? Enum.ToObject(kinds, subType).ToString()! : NoSubtype;
    }

    private void Add(SysteItemType kind, object type, int num, TrackGotSource trackSource)
    {
        // Only a gain passes, so a negative number cannot lower a count here.
        if (num < 1) JxDebug.LogError("Shouldn't be negtive");
        else IncPropVariation(kind, type, num, trackSource);
    }

    /// <summary>What a new player begins with.</summary>
    private void ResetProps()
    {
        // Boosters not named below start at none, because a missing id reads as 0.
        props.Clear();
        foreach (var type in (StartPropType[])[StartPropType.Stripe, StartPropType.Square, StartPropType.ColorBomb])
        {
            SetPropBase(SysteItemType.StartProp, type, PropConfig.Current.GetPropInitNum(type));
        }
        SetPropBase(SysteItemType.Prop, PropsType.Spoon, PropConfig.Current.GetPropInitNum(PropsType.Spoon));
    }
}
