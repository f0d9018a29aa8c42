using Velvet.App;

namespace Velvet.Players;

/// <summary>The file of the player of the home map: its record as encrypted JSON.</summary>
public static class UserFile
{
    private static string FilePath => Folders.PlayerData + "/user.db";

    /// <summary>None while there is no setting for it; then nothing can be kept.</summary>
    private static string? Key => Settings.Get("userFileKey");

    /// <summary>Replaces the file in one step; false when that failed, which the log tells.</summary>
    public static bool Write(UserModel user) =>
        user.IsTrial || Key is { } key && SavedFiles.Write(FilePath, JxXXTea.Encrypt(user.SerializeToJson(UserDataSerializeType.Local).ToString(), key));

    /// <summary>The player of the file, or a new one. A file that cannot be read gives way to its copy, and is set aside when that is damaged too.</summary>
    public static UserModel Load(out bool isNew)
    {
        string[] files = [.. new[] { FilePath, SavedFiles.CopyOf(FilePath) }.Where(Files.Exists)];
        isNew = files.Length == 0;
        if (isNew || Key is not { } key) return Create(null);
        foreach (var file in files)
        {
            if (ReadWhole(file, key) is { } user) return user;
        }
        SavedFiles.SetAside(FilePath);
        return Create(null);
    }

    private static UserModel? ReadWhole(string file, string key)
    {
        try
        {
            if (Files.ReadBytes(file) is { Length: > 0 } content && Read(content, key) is { } record) return Create(record);
        }
        // Many classes read their part of the record, and each stumbles in its own way over what it cannot hold.
        catch (Exception error)
        {
            Log.Error($"{file} holds what no player's record can hold: {error.Message}");
        }
        return null;
    }

    private static UserModel Create(JxJSONObject? record) => UserModel.Create(true, record, UserDataDeserializeType.Local);

    private static JxJSONObject? Read(byte[] content, string key)
    {
        var record = StringUtil.DeserializeFromStringToJxJson(JxXXTea.DecryptToString(content, key));
        if (record is not { isDict: true }) return null;
        if (record.GetInt("dataVersion") > UserModel.dataVersion) SavedFiles.KeepCopy(FilePath);
        return record;
    }
}
