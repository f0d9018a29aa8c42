using System.Globalization;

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
        // Of older games: it says how many there are then.
        ["prop"] = static (user, stock) =>
        {
            if (stock.Split('=') is [var prop, var count])
                user.SetPropBase(SysteItemType.Prop, Enum.Parse<PropsType>(prop), int.Parse(count, CultureInfo.InvariantCulture));
        },
        ["look"] = static (user, key) =>
        {
            user.GetSkin(key, TrackGotSource.Edit, newSkin: false);
            var (id, index) = SkinItem.GetIdAndIndex(key);
            user.GetSkinStatus(id).CurrSkin = index;
        },
    };

    /// <summary>Another room has its own kind. Call it from a <c>[ModuleInitializer]</c>.</summary>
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

    /// <summary>Comes when either file has been read: the later one finds both.</summary>
    public static void CarryOut()
    {
        if (UserModel.Current is not { } user || PlayerData.current is not { mapDues.Length: > 0 } player) return;
        foreach (var due in player.mapDues)
        {
            var (kind, what) = due.Split(':', 2) is [var first, var rest] ? (first, rest) : (due, "");
            if (Kinds.TryGetValue(kind, out var carryOut)) carryOut(user, what);
            else Log.Error($"The map owes what it doesn't know: {due}");
        }
        player.mapDues = [];
        PlayerFiles.Save();
    }
}
