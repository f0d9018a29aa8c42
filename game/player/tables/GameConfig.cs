using JxCore;

namespace Velvet.Players;

/// <summary>The tables of the home map and its levels, by name.</summary>
public sealed partial class GameConfig : Singleton_N<GameConfig>
{
    public const string AB_DEFAULT_POLICY = "d";
    public const string AB_SMALL_POLICY = "s";
    public const int CONF_DATA_VERSION = 2;

    private const int SmallGraphicsMemory = 1024;

    /// <summary>Told once, when all tables have been read.</summary>
    public Handlers LoadComplete { get; } = [];

    /// <summary>The numbers of the extra levels, in the order of their table.</summary>
    public partial IReadOnlyList<int> BonusLevelIds { get; }

    /// <summary>Devices with little memory get smaller pictures.</summary>
    public static bool IsLowMemoryDevice() => Device.GraphicsMemory < SmallGraphicsMemory;

    public static string CurrABPolicy() => IsLowMemoryDevice() ? AB_SMALL_POLICY : AB_DEFAULT_POLICY;

    /// <summary>A table, read afresh by each call: whoever needs it again keeps it. None when there is no such table.</summary>
    public JxJSONObject? GetConfig(string name)
    {
        if ((packs is not null || OpenPacks()) && packs!.Find(pack => pack.Has(name)) is { } pack) return StartSteps.Count(pack.Read(name));
        JxDebug.LogErrorFormat("[GameConfig.GetConfig] Config {0} not exist!", name);
        return null;
    }

    /// <summary>Where whoever works on a table keeps it before it is built.</summary>
    public static string GetEditorConfigPath(string name) => $"{Folders.PlayerData}/ConfCreator/Config/{name}.conf";

    /// <summary>The members of a table.</summary>
    public static JxJSONDict? GetConfigCompeleteScene(string name) => Instance?.GetConfig(name)?.dict;
}
