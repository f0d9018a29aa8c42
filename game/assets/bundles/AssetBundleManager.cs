/*
 * Turns the two JSON indexes of an asset policy into tables of bundles, scenes and resource paths.
 * Init stores the settings and starts InitRoutine, which needs the assets index before it goes on
 * to the dependency index and hands the outcome to Report. ReadIndex offers the candidate files to
 * TryUse until BuildAssets or BuildPaths has accepted one. BuildAssets parts the bundles on the
 * device from those still to be downloaded, then clears leftovers from the folder. The tables are
 * filled step by step, so they are complete only once the callback has reported 0.
 */
using System.Collections;
using System.IO;
using JxCore;

namespace Velvet.Assets;

/// <summary>
/// Knows which bundles exist for the device's asset policy, where their files lie, what they depend on and what they hold.
/// A bundle stays open while any tag holds it.
/// </summary>
public sealed partial class AssetBundleManager : Singleton_N<AssetBundleManager>
{
    public const string BUNDLE_RESOURCES_FOLDER = "/AbResources/";
    public const string ASSETS_JSON_FILE_NAME = "assets.json.txt";
    public const string DEPENDENCIES_JSON_FILE_NAME = "dependencies.json.txt";

    private string serverUrl = "";
    private string localPath = Path.Combine(Folders.PlayerData, "Assets");
    private string? currentAssetsPath;
    private Action<int>? onInited;
    /// <summary>
    /// By bundle name; replaced as a whole when an assets index is accepted.
    /// </summary>
    private Dictionary<string, AssetInfo> assets = [];
    private readonly HashSet<string> packAssets = [];
    private JxJSONObject dependencies = JxJSONObject.CreateDict();
    private readonly Dictionary<string, string> scenePaths = [];
    /// <summary>
    /// From the path below BUNDLE_RESOURCES_FOLDER, without its ending, to the full path in the
    /// dependency index.
    /// </summary>
    private readonly Dictionary<string, string> abResPaths = [];

    public string defaultPolicyName { get; private set; } = "d";

    /// <summary>"s" on small devices, else "d".</summary>
    public string policyName { get; private set; } = "d";

    /// <summary>Base address of downloads, ending in "/"; an empty value changes nothing.</summary>
    [Fresh]
    public string serverAssetsUrl
    {
        get => serverUrl;
        set
        {
            if (!string.IsNullOrEmpty(value)) serverUrl = value.EndsWith('/') ? value : value + "/";
        }
    }

    /// <summary>Root folder of bundles on the device; an empty value changes nothing.</summary>
    [Fresh]
    public string localAssetsPath
    {
        get => localPath;
        set
        {
            if (string.IsNullOrEmpty(value)) return;
            localPath = value;
            currentAssetsPath = null;
        }
    }

    /// <summary>Reads the index files of a policy and reports once: 0 ready, 1 no assets index, 2 no dependency index.</summary>
    public void Init(string defaultPolicyName, string policyName, string serverAssetsUrl, string localAssetsPath, Action<int>? onInited)
    {
        (this.defaultPolicyName, this.policyName) = (defaultPolicyName, policyName);
        (this.serverAssetsUrl, this.localAssetsPath) = (serverAssetsUrl, localAssetsPath);
        this.onInited = onInited;
        StartRoutine(InitRoutine());
    }

    /// <summary>Reads a file of the device as JSON; none when it is missing or damaged.</summary>
    public static IEnumerator LoadLocalJsonFile(string file, Action<JxJSONObject?> callback)
    {
        yield return LoadLocalFile(file, bytes => callback(bytes is null ? null : JxJSON.Deserialize(FileUtil.ByteArrToString(bytes), true)));
    }

    /// <summary>
    /// Yields once before it reads, so the callback runs no sooner than the routine's second step.
    /// A missing file is told as null.
    /// </summary>
    public static IEnumerator LoadLocalFile(string file, Action<byte[]?> callback)
    {
        yield return null;
        callback(File.Exists(file) ? FileUtil.ReadAllBytes(file) : null);
    }

    private IEnumerator InitRoutine()
    {
        var hasAssets = false;
        yield return ReadIndex(ASSETS_JSON_FILE_NAME, json =>
        {
            // An exception from here ends in TryUse and leaves the flag false, which leads to code
            // 1 if no other file can be used.
            BuildAssets(BundleIndex.ReadAssets(json));
            hasAssets = true;
        });
        if (!hasAssets)
        {
            Report(1);
            yield break;
        }
        var hasDependencies = false;
        yield return ReadIndex(DEPENDENCIES_JSON_FILE_NAME, json =>
        {
            BuildPaths(BundleIndex.CheckDependencies(json));
            hasDependencies = true;
        });
        Report(hasDependencies ? 0 : 2);
    }

    /// <summary>A downloaded index goes before the game's own, which is read as well when that one is damaged.</summary>
    private IEnumerator ReadIndex(string name, Action<JxJSONObject> use)
    {
        var isRead = false;
        // The set drops the second path when both are the same, so a damaged file is not read and
        // logged twice.
        foreach (var file in new HashSet<string> { GetLocalAssetFile($"{policyName}-{name}"), GetPackAssetFile($"{policyName}-{name}") })
        {
            if (!isRead) yield return LoadLocalJsonFile(file, json => isRead = TryUse(file, json, use));
        }
    }

    /// <summary>
    /// Runs the consumer inside the try, so an index that BundleIndex refuses counts as damaged
    /// just like one that could not be parsed, and ReadIndex goes on to the next file. Other kinds
    /// of exception pass through.
    /// </summary>
    private static bool TryUse(string file, JxJSONObject? json, Action<JxJSONObject> use)
    {
        try
        {
            use(json ?? throw new InvalidDataException("it is missing or damaged"));
            return true;
        }
        catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            JxDebug.LogError($"The asset index {file} cannot be read: {error.Message}");
            return false;
        }
    }

    private void Report(int code)
    {
        // Cleared before the call, so that a callback which calls Init again does not lose the one
        // it has just handed over.
        var callback = onInited;
        onInited = null;
        callback?.Invoke(code);
    }

    private void BuildAssets(List<BundleIndex.Entry> entries)
    {
        // ReadAssets has checked the whole list by now, so a refused index leaves the former
        // tables as they were, and the names are unique, as Add below requires.
        assets = new(entries.Count);
        packAssets.Clear();
        ForgetDownloads();
        var spared = new HashSet<string>();
        foreach (var (name, size, hash, isPacked) in entries)
        {
            if (isPacked) packAssets.Add(name);
            var info = new AssetInfo { name = name, size = size, hash = hash, exists = LocalAssetExists(name, hash) };
            if (info.exists)
            {
                info.localFile = GetLocalAssetFile(name);
            }
            else
            {
                info.localFile = GetCurrentAssetFile(name);
                info.serverFile = GetServerAssetFile(name, hash);
                // The last segment of the server's address names the unfinished file: "x/y/ui_0A"
                // gives "ui_0A".
                var download = info.serverFile[(info.serverFile.LastIndexOf('/') + 1)..];
                info.downloadFile = GetCurrentAssetFile(download);
                spared.Add(download);
                missingAssets.Add(info);
            }
            // Needs exists, size and downloadFile, so it comes after both branches.
            info.EnsureBytesDownloaded();
            assets.Add(name, info);
        }
        // Only after the loop: a bundle not yet in the table would look unknown, and its file
        // would be deleted.
        TidyCurrentFolder(spared);
    }

    /// <summary>Keeps verified bundles and downloads that are still wanted.</summary>
    private void TidyCurrentFolder(HashSet<string> spared)
    {
        var folder = GetCurrentAssetFile("");
        if (!Directory.Exists(folder)) return;
        // Caught in this method because TryUse would take the same exceptions for a damaged index.
        try
        {
            foreach (var file in Directory.GetFiles(folder))
            {
                var name = Path.GetFileName(file);
                if (spared.Contains(name)) continue;
                // Goes when the index marks the bundle as packed, does not know the name, or knows
                // it but found no usable copy.
                if (packAssets.Contains(name) || !assets.TryGetValue(name, out var info) || !info.exists) File.Delete(file);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // What could not be deleted now is tried again at the next start.
            JxDebug.LogError($"The folder of downloads cannot be tidied: {error.Message}");
        }
    }

    private void BuildPaths(JxJSONObject dependencies)
    {
        // Set first, because Table reads the field.
        this.dependencies = dependencies;
        scenePaths.Clear();
        abResPaths.Clear();
        // The key is the last segment with its ending; of two scenes with the same one, the later
        // wins.
        foreach (var path in Table("scenes")?.Keys ?? []) scenePaths[path[(path.LastIndexOf('/') + 1)..]] = path;
        foreach (var path in Table("assets")?.Keys ?? [])
        {
            var start = path.LastIndexOf(BUNDLE_RESOURCES_FOLDER, StringComparison.Ordinal);
            if (start < 0) continue;
            var key = path[(start + BUNDLE_RESOURCES_FOLDER.Length)..];
            // Looks for the dot only behind the last slash, so a dot in a folder's name cuts
            // nothing off: "Game/AbResources/v1.2/icon.png" is found as "v1.2/icon".
            var ending = key.IndexOf('.', key.LastIndexOf('/') + 1);
            abResPaths[ending < 0 ? key : key[..ending]] = path;
        }
    }

    private JxJSONDict? Table(string name) => dependencies.Get(name)?.dict;
}
