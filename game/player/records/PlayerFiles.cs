using System.IO;
using Velvet.Assets;

namespace Velvet.Players;

/// <summary>The two files of a player, one with the purse and one with the house.</summary>
public static class PlayerFiles
{
    /// <summary>What was found in them, until somebody loads it.</summary>
    private static readonly Dictionary<string, string[]> Found = [];

    static PlayerFiles() => World.OnReset(static () =>
    {
        AreApart = false;
        Found.Clear();
    });

    /// <summary>A save of both has failed, so that neither can be written alone.</summary>
    internal static bool AreApart { get; private set; }

    private static string PendingPath => Folders.PlayerData + "/pending.json";

    /// <summary>The texts of a record and of its copy, or of the sound one alone; none for a new player.</summary>
    internal static string[] Purse => Take(PlayerData.GetFilePath(), static content => Files.Decode(content));
    internal static string[] House => Take(UserFile.FilePath, UserFile.Decode);

    /// <summary>What other rooms keep of a player, by name, beside the house. Added from a <c>[ModuleInitializer]</c>.</summary>
    internal static List<string> Others { get; } = [];

    /// <summary>
    /// Reads all that there is, for who loads it next. False when something may be there and cannot be read: whoever went on would lose it.
    /// Nothing is written before all have been read.
    /// </summary>
    public static bool Open() =>
        Read(PlayerData.GetFilePath(), static content => Files.Decode(content)) && Read(UserFile.FilePath, UserFile.Decode)
        && Others.TrueForAll(static name => Read($"{Folders.PlayerData}/{name}", static content => Files.Decode(content)));

    /// <summary>The first sound record of what another room keeps.</summary>
    internal static T? Load<T>(string name) where T : class =>
        Take($"{Folders.PlayerData}/{name}", static content => Files.Decode(content)).Select(text => SavedFiles.Parse<T>(name, FileUtil.StringToByteArr(text))).FirstOrDefault(static found => found is not null);

    /// <summary>
    /// Saves all that the player has, in one step: wherever the game ends, the next start finds both files as they are now, or both as they were before.
    /// False when that failed, which the log tells.
    /// </summary>
    public static bool Save()
    {
        var user = UserModel.Current;
        var (purse, house) = (Model.Instance.GetContent(), user is null ? null : UserFile.ContentOf(user));
        var isSaved = (purse, house) switch
        {
            ({ }, { }) => JointSave.Write(PendingPath, (PlayerData.GetFilePath(), purse), (UserFile.FilePath, house)),
            ({ }, null) => SavedFiles.Write(PlayerData.GetFilePath(), purse),
            (null, { }) => SavedFiles.Write(UserFile.FilePath, house),
            _ => user is { IsTrial: true },
        };
        AreApart = !isSaved;
        if (isSaved) user?.HasChangedRecord = false;
        return isSaved;
    }

    private static string[] Take(string path, Func<byte[], string> decode)
    {
        if (!Found.ContainsKey(path) && !Read(path, decode)) throw new IOException($"{path} cannot be read");
        Found.Remove(path, out var texts);
        return texts!;
    }

    private static bool Read(string path, Func<byte[], string> decode)
    {
        if (!JointSave.Finish(PendingPath, PlayerData.GetFilePath(), UserFile.FilePath)) return false;
        // Some of it could not be written.
        AreApart |= Files.Exists(PendingPath);
        if (SavedFiles.ReadBoth(path, decode) is not { } texts) return false;
        Found[path] = texts;
        return true;
    }
}
