/*
 * Queues tables as encrypted JSON items, whose contents are later fetched by bare name, without
 * the folder.
 */
namespace Velvet.Extras;

/// <summary>Tables as single encrypted files, a folder for each group of players.</summary>
public sealed partial class ResourceManagerSingletonN
{
    public void LoadConfigs(IEnumerable<string> names)
    {
        // Group 3 reads from "config3"; group 0, or no GameConfig, reads from "config".
        var folder = GameConfig.Instance is { groupID: > 0 and var group } ? $"config{group}" : "config";
        LoadResources(names.Select(name => new ResourceItem(name, ResourceType.Json, $"{streamingAssetsURL}{folder}/{name}.conf", isEncrypted: true)));
    }

    /// <summary>
    /// Also false after a failed load or once the table was taken with remove.
    /// </summary>
    public bool IsConfigLoaded(string name) => IsResourceLoaded(name, ResourceType.Json);
    public JxJSONObject? GetConfig(string name, bool remove) => GetJson(name, remove);
}
