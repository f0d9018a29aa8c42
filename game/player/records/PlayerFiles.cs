using System.IO;
using Velvet.Assets;

namespace Velvet.Players;

/// <summary>The two files of a player, one with the purse and one with the house.</summary>
public static class PlayerFiles
{
    /// <summary>What was found in them, until somebody loads it.</summary>
    private static readonly Dictionary<string, SavedText[]> Found = [];

    /// <summary>The number of the latest common save since the start of the program; 0 before the first.</summary>
    private static long ownSave;

    static PlayerFiles() => World.OnReset(static () =>
    {
        AreApart = IsNew = false;
        LastSave = ownSave = 0;
        Found.Clear();
    });

    /// <summary>Called after each common save, for what belongs to the player and lies in a file of its own.</summary>
    internal static event Action? Saved;

    /// <summary>A save of both has failed, so that neither can be written alone.</summary>
    internal static bool AreApart { get; private set; }

    /// <summary>Neither purse nor house was there, nor a copy of them.</summary>
    internal static bool IsNew { get; private set; }

    /// <summary>The number of the latest common save. Purse, house and copies bear it, also when one of them is written alone: so it is known what belongs together.</summary>
    internal static long LastSave { get; private set; }

    private static string PendingPath => Folders.PlayerData + "/pending.json";

    /// <summary>The texts of a record and of its copy, or of the sound one alone; none for a new player.</summary>
    internal static SavedText[] Purse => Take(PlayerData.GetFilePath());
    internal static SavedText[] House => Take(UserFile.FilePath);

    /// <summary>The same for who only looks at them, and does not load them.</summary>
    internal static SavedText[]? LookAtPurse() => SavedFiles.TextsOf(FindPurse());
    internal static SavedText[]? LookAtHouse() => SavedFiles.TextsOf(FindHouse());

    /// <summary>
    /// Reads all that there is, for who loads it next. False when something may be there and cannot be read: whoever went on would lose it.
    /// </summary>
    public static bool Open()
    {
        if (!JointSave.Finish(PendingPath, PlayerData.GetFilePath(), UserFile.FilePath)) return false;
        // A pending file that is still there: some of it could not be written.
        AreApart |= Files.Exists(PendingPath);
        var (purse, house) = (FindPurse(), FindHouse());
        (purse, house) = (FindPurse(KeptGames.PlacesOf(PlayerData.GetFilePath(), house)), FindHouse(KeptGames.PlacesOf(UserFile.FilePath, purse)));
        var (others, save) = OtherGame.Find(purse, house);
        foreach (var file in purse.Concat(house).Where(static file => file.IsReadable)) KnownFiles.Know(file.Path, others.Contains(file) ? null : file.Content);
        // A file whose save was cut off may be behind, and so may a copy after a loss of power: they come last.
        (purse, house, LastSave) = ([.. purse.Except(others).OrderBy(IsBehind)], [.. house.Except(others).OrderBy(IsBehind)], save);
        if (SavedFiles.TextsOf(purse) is not { } purses || SavedFiles.TextsOf(house) is not { } houses) return false;
        (Found[PlayerData.GetFilePath()], Found[UserFile.FilePath]) = (purses, houses);
        IsNew = purses.Length + houses.Length == 0;
        KeptGames.GoOn(purse.Concat(house));
        // Only a common save has a number, so there was a house.
        if (houses.Length == 0 && purses is [{ Save: > 0 }, ..]) SavedFiles.HasLost = true;
        // A sound copy is read in its place.
        foreach (var file in purse.Concat(house).Where(static file => !file.IsReadable)) SavedFiles.GiveWay(file.Path, "unreadable");
        return true;

        bool IsBehind(FoundFile file) => file.Save != save && file.IsOf(save);
    }

    /// <summary>
    /// Saves all that the player has, in one step: wherever the game ends, the next start finds both files as they are now, or both as they were before.
    /// False when that failed, which the log tells.
    /// </summary>
    public static bool Save()
    {
        var user = UserModel.Current;
        var (purse, house) = GetContents();
        var isSaved = (purse, house) switch
        {
            ({ }, { }) => JointSave.Write(PendingPath, (PlayerData.GetFilePath(), purse), (UserFile.FilePath, house)),
            ({ }, null) => SavedFiles.Write(PlayerData.GetFilePath(), purse),
            (null, { }) => SavedFiles.Write(UserFile.FilePath, house),
            _ => user is { IsTrial: true },
        };
        AreApart = !isSaved;
        if (!isSaved) return false;
        user?.HasChangedRecord = false;
        Saved?.Invoke();
        return true;
    }

    /// <summary>Saves all that the player has and whatever else could not be written; false when something still cannot.</summary>
    public static bool SaveAgain()
    {
        Save();
        return SavedFiles.WriteAgain();
    }

    private static FoundFile[] FindPurse(params IEnumerable<string> otherPlaces) =>
        SavedFiles.Find(PlayerData.GetFilePath(), static content => Files.Decode(content), Model.IsWhole, otherPlaces);

    private static FoundFile[] FindHouse(params IEnumerable<string> otherPlaces) => SavedFiles.Find(UserFile.FilePath, UserFile.Decode, UserFile.IsWhole, otherPlaces);

    private static SavedText[] Take(string path)
    {
        if (!Found.ContainsKey(path) && !Open()) throw new IOException($"{path} cannot be read");
        Found.Remove(path, out var texts);
        return texts!;
    }

    /// <summary>What both files will hold; none of one that is not kept now.</summary>
    private static (byte[]? Purse, byte[]? House) GetContents()
    {
        var house = UserModel.Current is { } user && UserFile.IsKept(user) ? user : null;
        if (house is not null && Model.Instance.IsKept)
        {
            OtherGame.KeepBegin(PlayerData.current!, house);
            LastSave = ownSave = ownSave > 0 ? ownSave + 1 : Random.Shared.NextInt64(1, int.MaxValue) << 32;
        }
        return (Model.Instance.GetContent(), house is null ? null : UserFile.ContentOf(house));
    }
}
