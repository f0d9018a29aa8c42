using System.Globalization;
using System.Runtime.CompilerServices;

namespace Velvet.HomeMap;

/// <summary>
/// What coins pay for on the map, in one save with their price. Older games could not save both at once: they noted beside the coins what the map still owed,
/// and such notes are carried out here. Carrying one out twice changes nothing.
/// </summary>
public static class MapDues
{
    /// <summary>What is given, by the first word of its note.</summary>
    private static readonly Dictionary<string, Action<UserModel, string>> Kinds = new()
    {
        ["build"] = Builders.Finish,
        // Boosters, which only older games noted. The number is what the player has afterwards, not what is added.
        ["prop"] = static (user, stock) =>
        {
            if (stock.Split('=') is [var prop, var count])
                user.SetPropBase(SysteItemType.Prop, Enum.Parse<PropsType>(prop), int.Parse(count, CultureInfo.InvariantCulture));
        },
        ["look"] = static (user, key) =>
        {
            var (id, index) = SkinItem.GetIdAndIndex(key);
            if (!user.GetSkinStatus(id).IsOwnSkin(index)) GlobalEventObserver.InvokeDressupUnlockEvent();
            user.GetSkin(key, TrackGotSource.Edit, newSkin: false);
            user.GetSkinStatus(id).CurrSkin = index;
        },
    };

    /// <summary>Adds a kind that belongs to another room. Call it from a <c>[ModuleInitializer]</c>.</summary>
    internal static void Add(string kind, Action<UserModel, string> carryOut) => Kinds.Add(kind, carryOut);

    /// <summary>Pays coins for a thing of the map, such as ("look", "KitchenStove_3"); false when there are too few.</summary>
    public static bool Buy(UserModel user, int price, UseCashSourceType source, string kind, string what)
    {
        if (user.Cash < price) return false;
        user.ReduceCash(price, source, what);
        Kinds[kind](user, what);
        PlayerFiles.Save();
        return true;
    }

    [ModuleInitializer]
    internal static void Register() => Deals.Add(new(PlayerData.OldDue) { CutOff = static (_, due) => CarryOut(due.what) });

    private static void CarryOut(string note)
    {
        var (kind, what) = note.Split(':', 2) is [var first, var rest] ? (first, rest) : (note, "");
        if (Kinds.TryGetValue(kind, out var carryOut)) carryOut(UserModel.Current!, what);
        else Log.Error($"The map owes what it doesn't know: {note}");
    }
}
