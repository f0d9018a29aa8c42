/*
 * Treats each folder directly below the picture root as one atlas and gathers its faults. The
 * first Check opens the folder, the second compares the names in its settings with its files, and
 * FaultOf tests each picture by itself. Faults are returned directly and not gathered from the
 * log.
 */
using System.IO;
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using Velvet.Tools.Pictures;

namespace Velvet.Tools.Checks;

/// <summary>Pictures must be readable, have plain names of their own, and be known to the settings that speak of them.</summary>
public sealed partial class PictureCheck : ICheck
{
    /// <summary>Atlases share drawings of skeletons.</summary>
    public IReadOnlyList<string> Inputs => ["content/pictures", "content/skeletons"];

    public IReadOnlyList<Assembly> Code => [];

    public IEnumerable<Fault> Run() => Directory.EnumerateDirectories(PictureFolder.Root).SelectMany(Check);

    private static IEnumerable<Fault> Check(string path)
    {
        PictureFolder folder;
        try
        {
            // A JsonException becomes a single fault at the settings file, and the pictures of
            // that folder are then not looked at.
            folder = new PictureFolder(Path.GetFileName(path));
        }
        catch (JsonException e)
        {
            return [new Fault(Repository.Relative(Path.Combine(path, AtlasSettings.FileName)), e.Message)];
        }
        return Check(folder, Repository.Relative(Path.Combine(path, AtlasSettings.FileName)));
    }

    private static IEnumerable<Fault> Check(PictureFolder folder, string settingsFile)
    {
        // A lookup keeps all files of one name together, where a dictionary would throw on the
        // second. Two files that NameOf calls alike form one group and give one fault, placed at
        // the first.
        var files = folder.Files.ToLookup(folder.NameOf);
        return
        [
            .. from name in folder.Settings.Pictures.Keys
               where !files.Contains(name)
               select new Fault(settingsFile, $"speaks of a picture \"{name}\" that does not exist"),
            .. from same in files
               where same.Count() > 1
               select new Fault(Repository.Relative(same.First()), "another file has the same name with another ending"),
            .. from drawing in folder.Shared
               where files.Contains(drawing.Key) || !drawing.All(File.Exists)
               select new Fault(settingsFile, $"shares a drawing \"{drawing.Key}\" that does not exist, or has a file here too"),
            .. from file in folder.Files.AsParallel()
               let fault = FaultOf(folder, file)
               where fault is not null
               select new Fault(Repository.Relative(file), fault),
        ];
    }

    private static string? FaultOf(PictureFolder folder, string file)
    {
        // The name is tested before loading, so a badly named picture gives this fault alone.
        if (!PlainName().IsMatch(folder.NameOf(file))) return "names have only small letters, digits and dashes";
        try
        {
            // Loading is itself the test, so the pixels are released at once. Only the two kinds
            // of exception named below become faults.
            folder.Load(file).Pixels.Dispose();
            return null;
        }
        catch (Exception e) when (e is InvalidDataException or System.Xml.XmlException)
        {
            return e.Message;
        }
    }

    /// <summary>
    /// The whole name must match: "ui/button-2" passes, "ui/Button_2" fails for its capital and its
    /// underscore.
    /// </summary>
    [GeneratedRegex("^[a-z0-9/-]+$")]
    private static partial Regex PlainName();
}
