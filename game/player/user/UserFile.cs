using Velvet.Assets;

namespace Velvet.Players;

/// <summary>The file of the player of the home map: its record as encrypted JSON.</summary>
public static class UserFile
{
    internal static string FilePath => Folders.PlayerData + "/user.db";

    /// <summary>How many stars are won before a level.</summary>
    internal static Func<int, int> StarsBefore { private get; set; } = static _ => 0;

    /// <summary>The key of the encryption. None while there is no setting for it; then nothing can be kept.</summary>
    private static string? Key => Settings.Get("userFileKey");

    /// <summary>
    /// Replaces the file in one step, together with the purse when that was used for the house; false when that failed, which the log tells.
    /// </summary>
    public static bool Write(UserModel user)
    {
        if (user.IsTrial) return true;
        return user.HasChangedRecord || PlayerFiles.AreApart ? PlayerFiles.Save() : ContentOf(user) is { } content && SavedFiles.Write(FilePath, content);
    }

    internal static bool IsKept(UserModel user) => !user.IsTrial && Key is not null;

    /// <summary>None for somebody of whom nothing is kept.</summary>
    internal static byte[]? ContentOf(UserModel user) =>
        user.IsTrial || Key is not { } key ? null : JxXXTea.Encrypt(Checksum.Add(user.SerializeToJson(UserDataSerializeType.Local).ToString(), PlayerFiles.LastSave), key);

    /// <summary>Nothing when the file is none of ours.</summary>
    internal static string Decode(byte[] content) => Key is { } key ? JxXXTea.DecryptToString(content, key) ?? "" : "";

    /// <summary>None when it is no record.</summary>
    internal static int? LevelOf(string record) => CountOf(Read(record)?["levelStatus"]?["level"]);

    /// <summary>When a player was begun, in universal time.</summary>
    internal static DateTime? BeginOf(string record) => CountOf(Read(record)?["installTime"]) is > 0 and var seconds ? TimeUtil.FromUTCTimestamp(seconds) : null;

    internal static bool IsWhole(string record) => Read(record) is not null;

    /// <summary>
    /// The player of the file, or a new one. A file that is damaged gives way to its copy; when that is damaged too, it is set aside,
    /// and everything is kept that can still be read.
    /// </summary>
    public static UserModel Load(out bool isNew)
    {
        var texts = PlayerFiles.House;
        isNew = PlayerFiles.IsNew;
        if (texts.Length == 0 || Key is null) return Create(null);
        var (best, least) = ("", int.MaxValue);
        foreach (var text in texts.Select(static text => text.Record))
        {
            if (Read(text) is not { } record) continue;
            if (record.GetInt("dataVersion") > UserModel.dataVersion) SavedFiles.KeepCopy(FilePath);
            var user = Create(record);
            if (user.DamagedParts == 0) return user;
            if (user.DamagedParts < least) (best, least) = (text, user.DamagedParts);
        }
        // The best one is read again: reading a record also fills what lies outside of its player, such as the letters.
        var rest = Create(Read(best));
        SavedFiles.SetAside(FilePath);
        return rest;
    }

    /// <summary>Gives a player whose own record is lost what the house knows of it; false when that is nothing.</summary>
    internal static bool Recall(PlayerData player)
    {
        if (PlayerFiles.LookAtHouse()?.Select(static text => Read(text.Record)).FirstOrDefault(static found => found is not null) is not { } record) return false;
        player.cointCount = CountOf(record["cash"]) ?? player.cointCount;
        player.GoOnAt(CountOf(record["levelStatus"]?["level"]) ?? 1);
        return true;
    }

    private static int? CountOf(JxJSONObject? value) => value?.o is long count and >= 0 and <= int.MaxValue ? (int)count : null;

    /// <summary>Who begins a house has all the stars for it that were won, also where an older one was lost.</summary>
    private static UserModel Create(JxJSONObject? record)
    {
        var user = UserModel.Create(true, record, UserDataDeserializeType.Local);
        if (record is null) user.StarInfo.TakeWins(StarsBefore(Model.Instance.LookAtLevel()));
        return user;
    }

    /// <summary>None when the text is no record at all.</summary>
    private static JxJSONObject? Read(string text)
    {
        if (text.Length == 0) return null;
        try
        {
            return StringUtil.DeserializeFromStringToJxJson(text) is { isDict: true } record ? record : null;
        }
        catch (Exception error)
        {
            Log.Error($"{FilePath} holds what no player's record can hold: {error.Message}");
            return null;
        }
    }
}
