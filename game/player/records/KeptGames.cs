using System.Globalization;
using System.IO;
using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.Players;

/// <summary>
/// Other games whose files have lain in the place of the one in play. Each is kept in a folder beside the saves, in which it lies as they do: put in their place,
/// it goes on.
/// </summary>
public static class KeptGames
{
    /// <summary>Lies in such a folder until the player has been told of it.</summary>
    private const string Untold = "untold";

    /// <summary>There may be one that the player has not been told of.</summary>
    private static bool hasNews;

    static KeptGames() => World.OnReset(static () => (GivesWay, hasNews) = (false, true));

    /// <summary>The program should start again, with the game that lies there.</summary>
    internal static event Action? GaveWay;

    /// <summary>Nothing is saved of the game in play.</summary>
    internal static bool GivesWay { get; private set; }

    private static string Home => Path.GetDirectoryName(Folders.PlayerData)!;

    private static IEnumerable<string> All => Files.ListFolders(Home, "other-game-*").Order();

    [ModuleInitializer]
    internal static void Listen() => KnownFiles.Keep = Keep;

    /// <summary>Lets somebody tell the player of one, by its level and folder; true when that was done.</summary>
    public static bool Tell(Func<int, string, bool> tell)
    {
        if (!hasNews) return false;
        hasNews = false;
        foreach (var folder in All.Where(static folder => Files.Exists(Path.Combine(folder, Untold))))
        {
            // Nothing has been reached in the first level.
            if (RecordsOf(folder).Select(static record => record.Level).DefaultIfEmpty().Max() is not (> 1 and var level) || !tell(level, folder)) continue;
            return hasNews = Files.Delete(Path.Combine(folder, Untold));
        }
        return false;
    }

    /// <summary>The game may have ended while another one came: its purse was kept by then, and its house lies in the place, or the other way round.</summary>
    internal static IEnumerable<FoundFile> FindPartner(string path, FoundFile[] partners) =>
        from folder in All
        let place = Moved(path, folder)
        let file = new FoundFile(place, IsKnown: true, Files.ReadBytes(place) is { } content ? TextOf(place, content) : null)
        where file.Save > 0 && Array.Exists(partners, partner => partner.IsOf(file.Save))
        select file;

    /// <summary>Copies the whole game to which these files belong, before they are written over; false when they have to stay.</summary>
    private static bool Keep(IReadOnlyDictionary<string, byte[]> files)
    {
        Record[] records = [.. files.Select(static file => Look(file.Key, file.Value)).OfType<Record>()];
        // Nothing has been reached in the first level: a disk has come late.
        GivesWay = Model.Instance.playerData is { match3Data.level: 1 } && Array.Exists(records, static record => record is { IsPurse: true, Level: > 1 })
            && records.Count(static record => !record.IsPurse) is > 0 and var houses && houses == FilesOf(Home).Count(IsHouse);
        if (GivesWay)
        {
            GaveWay?.Invoke();
            return false;
        }
        // What comes one after the other goes together, and an earlier state of the same game is in the new one.
        var folder = All.FirstOrDefault(folder => RecordsOf(folder).All(old => records.Length > 0 && Array.TrueForAll(records, old.IsIn))) ?? NewFolder();
        if (!RecordsOf(folder).Any() && !Files.WriteText(Path.Combine(folder, Untold), "")) return false;
        if (!files.All(file => Files.WriteBytes(Moved(file.Key, folder), file.Value))) return false;
        foreach (var file in FilesOf(Home).Where(file => !IsPurse(file) && !IsHouse(file) && !Files.Exists(Moved(file, folder))))
            if (Files.ReadBytes(file) is { } content) Files.WriteBytes(Moved(file, folder), content);
        // Until the player's records are to be saved much may have been played in vain.
        MainThread.Post(static () => PlayerFiles.Save());
        return hasNews = true;
    }

    private static IEnumerable<Record> RecordsOf(string home) => FilesOf(home).Select(static file => Look(file, Files.ReadBytes(file) ?? [])).OfType<Record>();

    /// <summary>None of what is no sound purse or house.</summary>
    private static Record? Look(string path, byte[] content) =>
        (IsPurse(path) || IsHouse(path)) && TextOf(path, content) is { IsSound: true } text
            ? new(IsPurse(path), text.Save, (IsPurse(path) ? Model.LevelOf(text.Record) : UserFile.LevelOf(text.Record)) ?? 0) : null;

    private static bool IsPurse(string path) => Path.GetFileName(path).Contains(PlayerData.playerDataFileName);
    private static bool IsHouse(string path) => Path.GetFileName(path).StartsWith(Path.GetFileName(UserFile.FilePath));

    private static SavedText TextOf(string path, byte[] content) =>
        IsPurse(path) ? Checksum.Take(Files.Decode(content), Model.IsWhole) : Checksum.Take(UserFile.Decode(content), UserFile.IsWhole);

    /// <summary>All files of a game. Only the running one needs the file that says so.</summary>
    private static IEnumerable<string> FilesOf(string home)
    {
        var name = Path.GetFileName(Folders.PlayerData);
        return [.. Files.List(home, name + PlayerData.playerDataFileName + "*"), .. Files.List(Path.Combine(home, name), "*").Where(static file => Path.GetFileName(file) != "in-use")];
    }

    private static string Moved(string file, string folder) => Path.Combine(folder, Path.GetRelativePath(Home, file));

    private static string NewFolder()
    {
        for (var number = 1; ; number++)
        {
            var folder = Path.Combine(Home, string.Create(CultureInfo.InvariantCulture, $"other-game-{TimeUtil.GetNow():yyyy-MM-dd}-{number}"));
            if (!Directory.Exists(folder)) return folder;
        }
    }

    private sealed record Record(bool IsPurse, long Save, int Level)
    {
        public bool IsIn(Record next) => SaveNumber.IsBehind(Save, next.Save) && (IsPurse != next.IsPurse || Level <= next.Level);
    }
}
