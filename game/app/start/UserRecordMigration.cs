using System.Globalization;
using Velvet.HomeMap;

namespace Velvet.App;

/// <summary>Brings the records of older games up to date, one version after another.</summary>
public static class UserRecordMigration
{
    /// <summary>Up to this version the language stood in the record.</summary>
    private const int LastWithLanguage = 4;

    /// <summary>Each leads from the version of its place to the next one.</summary>
    private static readonly Action<JxJSONObject>[] Steps =
    [
        NameProps,
        AddVariations,
        ToUniversalTime,
        static json => json.Remove("tasksUpdate"),
        static json => json.Remove("curLangCode"),
        static json => Mark(json, CharacterInfoUserModel.UPDATE_JSON_TAG),
        static json => Mark(json, CharacterInfoUserModel.UPDATE_EVENT_JSON_TAG),
        static json => Mark(json, CharacterInfoUserModel.UPDATE_JSON_CORRECT_DATA),
    ];

    /// <param name="isOfPlayer">The record belongs to who plays, and not to somebody else.</param>
    public static void UpdateJson(JxJSONObject json, bool isOfPlayer)
    {
        if (isOfPlayer && json.GetInt("dataVersion") <= LastWithLanguage) MoveLanguage(json);
        for (var version = Math.Max(json.GetInt("dataVersion"), 0); version < Steps.Length; version++) Steps[version](json);
        json["dataVersion"] = UserModel.dataVersion;
    }

    /// <summary>Replaces the numbers of the player's things by their names. Whoever owns a look of a thing may choose among its first three.</summary>
    private static void NameProps(JxJSONObject json)
    {
        if (json.TryGet("starInfo", out var stars))
        {
            stars!["starSpent"] = (json["levelStatus"]?.GetInt("level") ?? 0) - stars.GetInt("base") - stars.GetInt("variation");
        }
        foreach (var props in (JxJSONObject?[])[json["props"], json["propsVariation"], json["offlinelevelLog"]?["usedProps"]])
        {
            foreach (var (key, _) in props.Members().ToList())
            {
                if (TryParse(key, out var number)) props!.ChangeKeyName(key, NameOf(number));
            }
        }
        foreach (var (_, skin) in json["skins"].Members())
        {
            if (skin["ownSkins"] is { count: > 0 }) skin["unlockedSkins"] = JsonParts.From([0, 1, 2]);
        }
    }

    /// <summary>Changes since the last answer of a server had numbers of their own.</summary>
    private static void AddVariations(JxJSONObject json)
    {
        if (json.TryGet("starInfo", out var stars)) stars!["base"] = stars.GetInt("base") + stars.GetInt("variation");
        if (json.TryGet("levelStatus", out var level)) level!["playCount"] = level.GetInt("playCount") + json.GetInt("playCountVariation");
        if (json.TryGet("cashVariation", out var cash)) json["cash"] = json.GetInt("cash") + cash!.i;
        if (json["props"] is not { isDict: true } props) json["props"] = props = JxJSONObject.CreateDict();
        foreach (var (key, change) in json["propsVariation"].Members()) props[key] = props.GetInt(key) + change.i;
        foreach (var (key, _) in props.Members().ToList())
        {
            if (TryParse(key, out var _)) props.Remove(key);
        }
    }

    /// <summary>The clocks of the lives ran in local time.</summary>
    private static void ToUniversalTime(JxJSONObject json)
    {
        if (json.TryGet("energyStatus", out var lives))
        {
            long ahead = TimeUtil.GetLocalTimeZoneSeconds();
            foreach (var key in (string[])["lastEnergyTime", "lastUnLimitEnergyTime"]) lives![key] = lives.GetLong(key, ahead) - ahead;
        }
        if (!json.TryGet("adsPaid", out _)) json["adsPaid"] = true;
    }

    private static void MoveLanguage(JxJSONObject json)
    {
        if (json.TryGet("curLangCode", out var code)) LangConfig.Current.CurLangCode = code!.s;
    }

    private static void Mark(JxJSONObject json, string tag)
    {
        if (json.TryGet("characterInfos", out var characters)) characters![tag] = true;
    }

    private static string NameOf(int number)
    {
        var (type, kind) = ((SysteItemType)(number / 10000), number % 10000);
        return UserModel.GetSystemId(type, type == SysteItemType.Skin ? $"{kind}" : kind);
    }

    private static bool TryParse(string key, out int number) => int.TryParse(key, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
