using Velvet.Assets;

namespace Velvet.Players;

/// <summary>The two files of a player, one with the purse and one with the house.</summary>
public static class PlayerFiles
{
    static PlayerFiles() => World.OnReset(static () => AreApart = false);

    /// <summary>A save of both has failed, so that neither can be written alone.</summary>
    internal static bool AreApart { get; private set; }

    private static string PendingPath => Folders.PlayerData + "/pending.json";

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

    /// <summary>Finishes a save that was cut off, before either file is read.</summary>
    internal static void Finish() => JointSave.Finish(PendingPath, PlayerData.GetFilePath(), UserFile.FilePath);
}
