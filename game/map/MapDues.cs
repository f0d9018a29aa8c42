using System.Globalization;

namespace Velvet.HomeMap;

/// <summary>
/// Coins and gems stand in one file of the player, the map in another. What they have paid for on the map is noted beside them in the same save,
/// and carried out in the map's file afterwards: at once, or at the next start when the game ended in between. Carrying it out twice changes nothing.
/// </summary>
public static class MapDues
{
    /// <summary>What a note leads to, by its first word.</summary>
    private static readonly Dictionary<string, Action<UserModel, string>> Kinds = new()
    {
        ["build"] = Builders.Finish,
        // It says how many there are then, so that it counts only once.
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
        Note(kind, what);
        user.ReduceCash(price, source, what);
        Model.Instance.Save();
        CarryOut();
        return true;
    }

    /// <summary>Goes into the player's record with its next save.</summary>
    public static void Note(string kind, string what)
    {
        if (PlayerData.current is { } player) player.mapDues = [.. player.mapDues, $"{kind}:{what}"];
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
        if (!UserFile.Write(user)) return;
        player.mapDues = [];
        Model.Instance.Save();
    }
}
