using System.IO;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Velvet.Assets;

namespace Velvet.Players;

/// <summary>Other games that have lain in the place of the one in play. Each lies in a folder beside the saves as it lay there: put back, it goes on.</summary>
public static class KeptGames
{
    /// <summary>Lies in such a folder, and holds its level until the player has been told of it.</summary>
    private const string News = "news.txt";

    /// <summary>What does not come along with a record: the others, which are kept one by one, and what only the running program needs.</summary>
    private static readonly Regex LeftOut = new("playerdata.txt|user.db|pending.json|in-use|[.]new$");

    /// <summary>The player has been told of all.</summary>
    private static bool isTold;

    static KeptGames() => World.OnReset(static () => isTold = false);

    [ModuleInitializer]
    internal static void Listen() => KnownFiles.Keep = Keep;

    /// <summary>Lets somebody tell the player of one, by its level and folder, and say when the player knows; false when nothing is told.</summary>
    public static bool Tell(Func<string, string, Action, bool> tell)
    {
        if (isTold) return false;
        foreach (var folder in Files.ListFolders(Folders.Saves, "other-game-*"))
        {
            var news = Path.Combine(folder, News);
            if (Files.ReadText(news) is { Length: > 0 } level) return tell(level, folder, () => isTold = !Files.WriteText(news, ""));
        }
        isTold = true;
        return false;
    }

    /// <summary>
    /// Where else a record may lie that belongs to these files: in the folder that an earlier run has made for their game, if the record was there before them.
    /// </summary>
    internal static IEnumerable<string> PlacesOf(string path, FoundFile[] partners) =>
        from folder in FoldersOf(partners)
        from place in SavedFiles.PlacesOf(path)
        select PlaceIn(folder, place);

    /// <summary>The game goes on with these files. Whoever has put them there knows of them, so there is nothing left to tell.</summary>
    internal static void GoOn(IEnumerable<FoundFile> files)
    {
        foreach (var news in FoldersOf(files).Select(static folder => Path.Combine(folder, News)).Where(Files.Exists)) Files.WriteText(news, "");
    }

    /// <summary>Copies the records of another game before they are written over; false when they have to stay.</summary>
    private static bool Keep(IReadOnlyDictionary<string, byte[]> contents)
    {
        FoundFile[] files = [.. contents.Select(static file => Look(file.Key, file.Value))];
        // A game in its first level has reached nothing yet. When files of one that has come farther turn up, from a disk that was late or carried over one by
        // one, the first is not saved, and the next start goes on with the other.
        SavedFiles.SavesNothing = Model.Instance.playerData is { match3Data.level: 1 } && Array.Exists(files, static file => LevelOf(file) > 1);
        if (SavedFiles.SavesNothing || !Array.TrueForAll(files, Keep)) return false;
        // Until the next save, the other game lies where this one belongs: whatever is played before that could be lost.
        MainThread.Post(static () => PlayerFiles.Save());
        isTold = false;
        return true;
    }

    private static bool Keep(FoundFile file)
    {
        var (folder, level) = (FolderOf(file), LevelOf(file));
        var (place, news) = (PlaceIn(folder, file.Path), Path.Combine(folder, News));
        if (Files.ReadBytes(place) is { } kept && Look(file.Path, kept).Save > file.Save) return true;
        // Of the first level there is nothing to tell.
        if (level > 1 && !Files.Exists(news) && !Files.WriteText(news, $"{level}")) return false;
        // Settings, neighbours and the like are copied, too: they have come with the record, or are better than none. The game does not wait until the disk has
        // them.
        foreach (var other in Files.List(Folders.PlayerData, "*").Where(other => !LeftOut.IsMatch(Path.GetFileName(other)) && !Files.Exists(PlaceIn(folder, other))))
            if (Files.ReadBytes(other) is { } content) Files.WriteBytes(PlaceIn(folder, other), content, waits: false);
        return Files.WriteBytes(place, file.Content!);
    }

    private static IEnumerable<string> FoldersOf(IEnumerable<FoundFile> files) => files.Where(static file => file.IsSound).Select(FolderOf).Distinct();

    /// <summary>One for the latest of all that one run of the program has saved. Files of older games tell no run: their level stands for it.</summary>
    private static string FolderOf(FoundFile file) => Path.Combine(Folders.Saves, $"other-game-{(file.Save > 0 ? SavedText.StartOf(file.Save) : LevelOf(file))}");

    private static string PlaceIn(string folder, string path) => Path.Combine(folder, Path.GetRelativePath(Folders.Saves, path));

    private static FoundFile Look(string path, byte[] content) =>
        new(path, content, IsPurse(path) ? Checksum.Take(Files.Decode(content), Model.IsWhole) : Checksum.Take(UserFile.Decode(content), UserFile.IsWhole));

    /// <summary>0 when it is no record.</summary>
    private static int LevelOf(FoundFile file) => (IsPurse(file.Path) ? Model.LevelOf(file.Text!.Value.Record) : UserFile.LevelOf(file.Text!.Value.Record)) ?? 0;

    private static bool IsPurse(string path) => path.Contains(PlayerData.playerDataFileName);
}
