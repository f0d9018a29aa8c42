using System.Globalization;
using System.IO;

namespace Velvet.Players;

/// <summary>The files with the tables: what stands in an earlier one counts before the later ones.</summary>
public sealed partial class GameConfig
{
    /// <summary>The version of the tables for each group of players.</summary>
    public static readonly int[] CONF_VERSIONS = [400000, 400001, 400002, 400003];

    private const int SharedPack = 0;
    private const int SectionPack = 3;

    private List<IConfigPack>? packs;
    private int? chosenGroup;
    private int? knownVersion;

    /// <summary>Whose tables the player gets: those of everybody unless a file says otherwise.</summary>
    public int groupID => chosenGroup ??= StoredGroup() is { } group && (uint)group < (uint)CONF_VERSIONS.Length ? group : 0;

    public int confVersion => knownVersion ??= FindDownload()?.Version ?? CONF_VERSIONS[groupID];

    private static string Downloads => Path.Combine(Folders.PlayerData, "Config");

    private static string ShippedPack(int number) => Path.Combine(Folders.RawFiles, $"config{number}.dat");

    private static int? StoredGroup() =>
        int.TryParse(FileUtil.ReadAllText(Folders.PlayerData + "/group.db"), CultureInfo.InvariantCulture, out var group) ? group : null;

    /// <summary>False, and a line in the log, when what everybody needs is missing or damaged.</summary>
    private bool OpenPacks()
    {
        if (Open(static () => new ConfigPack(ShippedPack(SharedPack))) is not { } shared
            || Open(static () => new ConfigSections(ShippedPack(SectionPack))) is not { } sections) return false;
        packs = [shared, sections];
        if (OwnPack() is { } own) packs.Insert(0, own);
        return true;
    }

    /// <summary>What was downloaded or, when that is damaged, what was shipped for the player's group.</summary>
    private IConfigPack? OwnPack()
    {
        if (FindDownload() is { } download)
        {
            if (Open(() => new ConfigPack(download.Path)) is { } pack) return pack;
            Files.Delete(download.Path);
            knownVersion = null;
        }
        return groupID is SharedPack or SectionPack ? null : Open(() => new ConfigPack(ShippedPack(groupID)));
    }

    /// <summary>The newest downloaded pack, if it is of use. All others are deleted. Players with a group of their own have none.</summary>
    private (int Version, string Path)? FindDownload()
    {
        if (StoredGroup() is not null || !Directory.Exists(Downloads)) return null;
        var found = Directory.GetFiles(Downloads, "*.dat")
            .Select(static path => (Version: VersionOf(path), Path: path)).OrderByDescending(static pack => pack.Version).ToList();
        var shipped = CONF_VERSIONS[groupID];
        var isOfUse = found.Count > 0 && found[0].Version != shipped && (found[0].Version > shipped || CONF_VERSIONS.Contains(found[0].Version));
        foreach (var (_, path) in found.Skip(isOfUse ? 1 : 0)) Files.Delete(path);
        return isOfUse ? found[0] : null;
    }

    private static int VersionOf(string path) =>
        int.TryParse(Path.GetFileNameWithoutExtension(path), NumberStyles.None, CultureInfo.InvariantCulture, out var version) ? version : -1;

    private static IConfigPack? Open(Func<IConfigPack> open)
    {
        try
        {
            return open();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException or FormatException)
        {
            JxDebug.LogError($"There are tables that cannot be read: {error.Message}");
            return null;
        }
    }
}
