using System.IO;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Velvet.Assets;

namespace Velvet.Players;

/// <summary>Other games that have lain in the place of the one in play. Each lies in a folder beside the saves as it lay there: put back, it goes on.</summary>
public static class KeptGames
{
    /// <summary>Lies in such a folder until the player has been told of it, and holds its level.</summary>
    private const string Untold = "untold";

    /// <summary>The player's records, with their copies, and what only the running program needs.</summary>
    private static readonly Regex Records = new("playerdata.txt|user.db|pending.json|in-use");

    /// <summary>The player has been told of all.</summary>
    private static bool isTold;

    static KeptGames() => World.OnReset(static () => isTold = false);

    private static string Home => Path.GetDirectoryName(Folders.PlayerData)!;

    [ModuleInitializer]
    internal static void Listen() => KnownFiles.Keep = Keep;

    /// <summary>Lets somebody tell the player of one, by its level and folder; true when that was done.</summary>
    public static bool Tell(Func<string, string, bool> tell)
    {
        if (isTold) return false;
        var note = Files.ListFolders(Home, "other-game-*").Select(static folder => Path.Combine(folder, Untold)).FirstOrDefault(Files.Exists);
        isTold = note is null;
        if (note is null || !tell(Files.ReadText(note)!, Path.GetDirectoryName(note)!)) return false;
        isTold = !Files.Delete(note);
        return true;
    }

    /// <summary>Where a record may lie that belongs to these: the program has ended while another game came, and had kept a part of it by then.</summary>
    internal static IEnumerable<string> PlacesOf(string path, FoundFile[] partners) =>
        partners.Where(static file => file.IsSound).Select(file => new Part(file.Path, file.Text!.Value).PlaceOf(path)).Distinct();

    /// <summary>Copies the files of another game before they are written over; false when they have to stay.</summary>
    private static bool Keep(IReadOnlyDictionary<string, byte[]> files)
    {
        Part[] parts = [.. files.Select(static file => Part.Read(file.Key, file.Value))];
        // Nothing has been reached in the first level: a disk has come late, and the next start goes on with what lies on it.
        SavedFiles.GivesWay = Model.Instance.playerData is { match3Data.level: 1 }
            && Array.Exists(parts, static part => part is { IsPurse: true, Level: > 1 }) && Array.Exists(parts, static part => !part.IsPurse);
        if (SavedFiles.GivesWay || !parts.Zip(files.Values).All(static part => Keep(part.First, part.Second))) return false;
        // Until the player's records are to be saved much may have been played in vain.
        MainThread.Post(static () => PlayerFiles.Save());
        isTold = false;
        return true;
    }

    private static bool Keep(Part part, byte[] content)
    {
        var place = part.PlaceOf(part.Path);
        if (Files.ReadBytes(place) is { } kept && Part.Read(part.Path, kept).Text.Save > part.Text.Save) return true;
        // Of the first level there is nothing to tell.
        if (part.Level > 1 && !Directory.Exists(part.Folder) && !Files.WriteText(Path.Combine(part.Folder, Untold), $"{part.Level}")) return false;
        foreach (var file in Files.List(Folders.PlayerData, "*").Where(file => !Records.IsMatch(Path.GetFileName(file)) && !Files.Exists(part.PlaceOf(file))))
            if (Files.ReadBytes(file) is { } beside) Files.WriteBytes(part.PlaceOf(file), beside);
        return Files.WriteBytes(place, content);
    }

    /// <summary>A record of another game.</summary>
    private sealed record Part(string Path, SavedText Text)
    {
        public bool IsPurse => IsOfPurse(Path);
        public int Level => (IsPurse ? Model.LevelOf(Text.Record) : UserFile.LevelOf(Text.Record)) ?? 0;

        /// <summary>What one start of the program has saved lies together, the latest of it. Older games gave no numbers.</summary>
        public string Folder => System.IO.Path.Combine(Home, $"other-game-{(Text.Save > 0 ? SavedText.StartOf(Text.Save) : Level)}");

        public static Part Read(string path, byte[] content) =>
            new(path, IsOfPurse(path) ? Checksum.Take(Files.Decode(content), Model.IsWhole) : Checksum.Take(UserFile.Decode(content), UserFile.IsWhole));

        /// <summary>Where a file of the player's lies in that folder.</summary>
        public string PlaceOf(string file) => System.IO.Path.Combine(Folder, System.IO.Path.GetRelativePath(Home, file));

        private static bool IsOfPurse(string path) => path.Contains(PlayerData.playerDataFileName);
    }
}
